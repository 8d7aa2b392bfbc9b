using System.Globalization;
using System.Numerics;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.Currency.External;

namespace App.Core.Businesses;

/// Packs of diamonds or gold: the player chooses one of them, and how many.
public sealed class MiningResourcesView : WindowView, ISoftCurrencyView
{
    private const string Texts = "business_mining_localization";

    private readonly SoftCurrencyFormatter m_Formatter = new(" ");
    private readonly Text m_Balance, m_Max, m_Total, m_Amount;
    private readonly Button m_Close, m_MaxButton, m_Buy;
    private readonly TextField m_Input;
    private readonly SortToggle m_DiamondsToggle, m_GoldToggle;
    private IEventManager m_EventManager = null!;
    private MiningDto m_Dto = new();
    private Mining? m_Business;
    private string m_Resource = "";
    private BigInteger m_Money, m_Count;

    public MiningResourcesView()
    {
        Kit.Window(Node.Named("MiningResourcesView"), Kit.Text(Look.Title).Says(Texts, "mining/resources"), out m_Close,
            Kit.Fact(Kit.Text(Look.Label).Says(Texts, "mining/balance"), out m_Balance),
            Kit.Row(Look.Gap,
                (m_DiamondsToggle = new SortToggle(Kit.Text(Look.Label).Says(Texts, "mining/diamonds"))).Node.Named("Diamonds").Grow(),
                (m_GoldToggle = new SortToggle(Kit.Text(Look.Label).Says(Texts, "mining/gold"))).Node.Named("Gold").Grow()),
            Kit.Row(Look.Gap, Kit.Field(out m_Input, out _).Grow(), Kit.Button(out m_MaxButton, out m_Max, ButtonStyle.Plain).Named("Max").Grow()),
            Kit.Fact(Kit.Text(Look.Label).Says(Texts, "mining/amount"), out m_Amount),
            Kit.Fact(Kit.Text(Look.Label).Says("business", "business/price"), out m_Total),
            Kit.Button(out m_Buy, ButtonStyle.Buy).Named("Buy").Says("business", "business/buy"));
        var group = Node.Attach(new ToggleGroup { AllMayBeOff = true });
        m_DiamondsToggle.Toggle.Group = m_GoldToggle.Toggle.Group = group;
    }

    private BigInteger PackPrice => new BigInteger(m_Dto[m_Resource].Price) * 100;
    private BigInteger Max => m_Resource == "" || PackPrice.IsZero ? 0 : BigInteger.Max(0, m_Money / PackPrice);

    public void Init(IEventManager eventManager, MiningDto dto)
    {
        (m_EventManager, m_Dto) = (eventManager, dto);
        m_Close.OnClick.Set(Close);
        m_DiamondsToggle.Toggle.OnChanged.Add(isOn => Choose(isOn, Mining.Diamonds));
        m_GoldToggle.Toggle.OnChanged.Add(isOn => Choose(isOn, Mining.Gold));
        m_Input.OnChanged.Add(text => SetCount(BigInteger.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0, text != ""));
        m_MaxButton.OnClick.Set(() => SetCount(Max, true));
        m_Buy.OnClick.Set(Buy);
        eventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, SetValue);
    }

    public override void SetActive(bool isActive)
    {
        base.SetActive(isActive);
        if (!isActive) return;
        m_DiamondsToggle.Toggle.SetSilently(false);
        m_GoldToggle.Toggle.SetSilently(false);
        Choose(false, "");
    }

    public void UpdateInterface(Mining business)
    {
        m_Business = business;
        m_EventManager.TriggerEvent<GetSoftCurrencySignal, ISoftCurrencyView>(this);
    }

    public void SetValue(BigInteger balance)
    {
        m_Money = balance;
        m_Balance.Content = m_Formatter.Format(balance);
        m_Max.Content = $"{TranslationManager.TranslateRaw("mining/max", Texts)} {Max}";
        if (m_Count > Max) SetCount(Max, true);
    }

    private void Choose(bool isOn, string resource)
    {
        m_Resource = isOn ? resource : m_DiamondsToggle.Toggle.IsOn ? Mining.Diamonds : m_GoldToggle.Toggle.IsOn ? Mining.Gold : "";
        m_Max.Content = $"{TranslationManager.TranslateRaw("mining/max", Texts)} {Max}";
        SetCount(0, true);
    }

    private void SetCount(BigInteger count, bool doShow)
    {
        m_Count = BigInteger.Clamp(count, 0, Max);
        if (doShow) m_Input.SetSilently(m_Count.ToString(CultureInfo.InvariantCulture));
        m_Total.Content = m_Formatter.FormatWithStrip(m_Count * PackPrice);
        m_Amount.Content = MiningResourcesFormatter.Format(m_Count * m_Dto[m_Resource].Mining * 100);
        m_Buy.Interactable = m_Count > 0;
    }

    private void Buy()
    {
        if (m_Count <= 0 || m_Business == null) return;
        var amount = m_Count * m_Dto[m_Resource].Mining * 100;
        m_EventManager.TriggerEvent<BuyMiningResourcesSignal, BuyMiningResourcesConfig>(new(m_Business, m_Count * PackPrice,
            m_Resource == Mining.Diamonds ? amount : 0, m_Resource == Mining.Gold ? amount : 0));
    }
}
