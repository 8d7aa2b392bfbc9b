using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>Packs of diamonds or gold: the player chooses one of them, and how many. What he gets lies in the cart.</summary>
public sealed partial class MiningResourcesView : FurtherWindow<Mining>, ISoftCurrencyView
{
    private const string NoResource = "NoResource";

    private MiningDto m_Dto = new();
    private string m_Resource = NoResource;
    private BigInteger m_Money;

    private BigInteger PackPrice => m_Dto[m_Resource].Price;
    private BigInteger Amount => m_Input.Count * m_Dto[m_Resource].Mining * 100;
    private BigInteger Max => PackPrice.IsZero ? 0 : BigInteger.Max(0, m_Money / PackPrice);

    public void Init(MiningDto dto)
    {
        m_Dto = dto;
        m_Close.OnClick.ReplaceAll(Close);
        m_Diamonds.Button.OnClick.ReplaceAll(() => Choose(Mining.Diamonds));
        m_Gold.Button.OnClick.ReplaceAll(() => Choose(Mining.Gold));
        m_Diamonds.SetPack(MiningView.Diamonds(dto[Mining.Diamonds].Mining * 100), Price(Mining.Diamonds));
        m_Gold.SetPack(MiningView.Gold(dto[Mining.Gold].Mining * 100), Price(Mining.Gold));
        m_Input.OnChanged = ShowTotals;
        m_MaxButton.OnClick.ReplaceAll(() => SetCount(Max));
        m_Buy.Button.OnClick.ReplaceAll(Buy);
        this.FollowBalance();
    }

    private string Price(string resource) => Money.FormatWithStrip(m_Dto[resource].Price);

    /// <summary>Begins with nothing chosen.</summary>
    public void Prepare()
    {
        // The window still has the balance of the last visit.
        EventManagerWithContextClean.Trigger<GetSoftCurrencySignal, ISoftCurrencyView>(this);
        m_Resource = NoResource;
        ShowChoice();
    }

    public override void Show()
    {
        m_Name.Content = Business.GetDisplayName();
        m_Diamonds.SetStock(MiningView.Diamonds(Business.Data.Diamonds));
        m_Gold.SetStock(MiningView.Gold(Business.Data.Gold));
    }

    public void SetValue(BigInteger balance)
    {
        m_Money = balance;
        (m_Diamonds.IsEnough, m_Gold.IsEnough) = (balance >= m_Dto[Mining.Diamonds].Price, balance >= m_Dto[Mining.Gold].Price);
        ShowMax();
        m_Input.CheckMost();
        ShowTotals();
    }

    /// <summary>The chosen one again: neither.</summary>
    private void Choose(string resource)
    {
        m_Resource = m_Resource == resource ? NoResource : resource;
        ShowChoice();
    }

    private void ShowChoice()
    {
        var (isDiamonds, isGold) = (m_Resource == Mining.Diamonds, m_Resource == Mining.Gold);
        m_Diamonds.SetChosen(isDiamonds);
        m_Gold.SetChosen(isGold);
        var light = isGold ? Look.Gold : Look.Sky;
        m_Scene.Picture = new SceneSprite()
            .With(new Fill(new(0x5B, 0x3C, 0x94), new(0x2C, 0x2A, 0x66)))
            .Rays(SkiaSharp.SKColors.White.WithAlpha(40), 836, 600, 1100)
            .With(AssetCatalog.Picture("mine-tunnel"))
            .Glow(light.WithAlpha(150), 836, 640, 760)
            .Standing(AssetCatalog.Picture(isGold ? "icon_mine_cart_gold" : isDiamonds ? "icon_mine_cart_diamonds" : "icon_mine_cart_empty"), 836, 1056, 960);
        m_Get.Content = TranslationManager.TranslateRaw(m_Resource == NoResource ? "mining/choose" : "mining/you_get", Mining.Texts);
        ShowMax();
        SetCount(0);
    }

    private void ShowMax() => m_Max.Content = $"{TranslationManager.TranslateRaw("mining/max", Mining.Texts)} {MiningResourcesFormatter.Format(Max * 100)}";

    private void SetCount(BigInteger count)
    {
        m_Input.Show(count);
        ShowTotals();
    }

    private void ShowTotals()
    {
        var amount = MiningResourcesFormatter.Format(Amount);
        var unit = m_Resource == NoResource
            ? "" : TranslationManager.TranslateRaw(m_Resource == Mining.Gold ? "mining/gram_short" : "mining/carat_short", Mining.Texts);
        m_Amount.Content = $"{amount}<size=84>\u00A0{unit}</size>";
        // A long number is written smaller, to fit beside the cart.
        m_Amount.Size = Math.Clamp((720 - 80 * unit.Length) / amount.Length, 90, 210);
        m_Buy.Price = m_Input.Count * PackPrice;
        m_Buy.IsAllowed = m_Input.Count > 0;
    }

    private void Buy()
    {
        if (m_Input.Count <= 0) return;
        EventManagerWithContextClean.Trigger<BuyMiningResourcesSignal, BuyMiningResourcesConfig>(new(Business, m_Input.Count * PackPrice,
            m_Resource == Mining.Diamonds ? Amount : 0, m_Resource == Mining.Gold ? Amount : 0));
    }
}
