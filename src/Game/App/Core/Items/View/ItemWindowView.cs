using System.Numerics;
using App.Core.Currency;
using Material.Icons;

namespace App.Core.Items;

/// <summary>A thing in its whole size, with its price and what can be done. Two pictures are shown in turn.</summary>
public abstract class ItemWindowView : WindowView
{
    private const float HallHeight = 2230;
    private const int MostPictures = 2;

    private readonly Panel[] m_ItemIcons;
    private readonly Text m_ItemName;
    private readonly ItemBalance m_Balance = new();
    private readonly Image m_CurrencyIcon;
    private readonly Button m_CloseButton;
    private readonly PositionImageCarousel m_ImageCarousel;
    private readonly SwipeIcons m_SwipeIcons = new(MostPictures);
    private readonly Text m_DescriptionText;
    protected readonly Text ItemPrice;
    /// <summary>The pictures, the row over them, the price, and what can be done.</summary>
    protected readonly Node Pictures, Header, PriceWell, Actions;

    protected ItemWindowView(string name, string priceKey)
    {
        var pages = new Node[MostPictures];
        m_ItemIcons = new Panel[MostPictures];
        for (var i = 0; i < MostPictures; i++)
        {
            pages[i] = new Node($"Picture {i + 1}");
            m_ItemIcons[i] = pages[i].Attach(new Panel { Fill = Look.Night });
        }
        m_ImageCarousel = new PositionImageCarousel(pages);
        Kit.Screen(Node.Named(name)).Holding(
            m_ImageCarousel.Node.Fills().As(out Pictures),
            m_SwipeIcons.Node.AtTop(24, 250),
            Kit.Row(28,
                Kit.Space(),
                m_Balance.Node,
                Kit.RoundButton(out m_CloseButton, MaterialIconKind.Close, Look.PlainFill, Look.Text)).Named("Header").AtTop(150, 67, Look.Margin).As(out Header),
            Kit.Footer(
                Kit.Text(out m_ItemName, Look.Figure.At(140), align: TextAlign.Center).Named("Name"),
                Kit.Paragraph(out m_DescriptionText, Look.Body).Named("Description"),
                Kit.Well(
                    Kit.Text(Look.Label).Says(ItemsConstants.LocalizationKey, priceKey).Wide(0).Grow(),
                    Kit.Picture(out m_CurrencyIcon, null, 70),
                    Kit.Text(out ItemPrice, Look.Title).Named("Price")).High(190).As(out PriceWell),
                Kit.Column(Look.Gap).Named("Actions").As(out Actions).Apart(28)));
        Node.Attach(new SwipeInputReader()).AddSwipeListener(m_ImageCarousel.UserSwipe);
        m_ImageCarousel.AddPageChangeListener(m_SwipeIcons.UpdateInterface);
    }

    public ItemConfig? Config { get; private set; }
    protected abstract BigInteger GetPrice(ItemConfig item);

    protected override void OnEnabled() => SetCurrencyValue();

    protected void Init() => m_CloseButton.OnClick.ReplaceAll(Close);

    public virtual void ConfigureView(ItemConfig item)
    {
        m_ImageCarousel.Init(item.Data.ItemSprites.Count);
        Config = item;
        m_SwipeIcons.Node.SetActive(item.Data.ItemSprites.Count > 1);
        for (var i = 0; i < item.Data.ItemSprites.Count && i < m_ItemIcons.Length; i++)
            m_ItemIcons[i].Picture = item.InHall(item.Data.ItemSprites[i], Canvas.Units.X, HallHeight);
        m_ItemName.Content = item.LocalizedItemName;
        ConfigureDescription(item);
        SetItemPrice(item);
        SetCurrencyValue();
    }

    private void ConfigureDescription(ItemConfig item)
    {
        m_DescriptionText.Content = item.LocalizedDescription;
        m_DescriptionText.Node.SetActive(item.LocalizedDescription.Length > 0);
    }

    private void SetItemPrice(ItemConfig item)
    {
        ItemPrice.Content = item.Currency.Format(GetPrice(item));
        m_CurrencyIcon.Node.SetActive(item.Currency is ItemCoins);
        m_CurrencyIcon.Sprite = item.Currency.Icon;
    }

    public virtual void SetCurrencyValue()
    {
        if (Config != null) m_Balance.Show(Config.Currency);
    }
}

public sealed class BuyItemWindowView : ItemWindowView
{
    private readonly PriceButton m_BuyButton;

    public BuyItemWindowView(string name) : base(name, "items/purchase_price")
    {
        ItemPrice.Color = ItemsConstants.GetDefaultTextColor();
        m_BuyButton = new PriceButton(ButtonStyle.Buy with { Height = 230 }, "business", "business/buy", price: ItemPrice)
        {
            MissingColor = ItemsConstants.GetAttentionTextColor()
        };
        Actions.Add(m_BuyButton.Node.Named("Buy"));
    }

    protected override BigInteger GetPrice(ItemConfig item) => item.Data.Price;

    public void Init(Action<ItemConfig> buy)
    {
        Init();
        m_BuyButton.Button.OnClick.ReplaceAll(OnBuyButtonClicked);

        void OnBuyButtonClicked() => RunOnce(() => buy(Config!));
    }

    public override void ConfigureView(ItemConfig item)
    {
        (m_BuyButton.Currency, m_BuyButton.Price) = (item.Currency, item.Data.Price);
        base.ConfigureView(item);
    }

    public override void SetCurrencyValue()
    {
        base.SetCurrencyValue();
        m_BuyButton.Refresh();
    }
}

public sealed class SellItemWindowView : ItemWindowView
{
    private readonly Button m_SellButton, m_SetAsCurrentButton;
    private readonly Text m_SetAsCurrentText, m_TaxInfoText;
    private readonly Twinkle m_Particles = new();

    public SellItemWindowView(string name) : base(name, "items/sell_price")
    {
        Header.Add(Kit.GiveAway(out m_SellButton, MaterialIconKind.TagOutline).Named("Sell").Says("investments", "investments/sell")).SetFirst();
        Actions.Holding(
            Kit.Paragraph(out m_TaxInfoText, Look.Label).Named("Tax"),
            Kit.Button(out m_SetAsCurrentButton, out m_SetAsCurrentText, ButtonStyle.Buy with { Height = 230 }).Named("Show it"));
        Pictures.Add(m_Particles.Node.Fills());
    }

    protected override BigInteger GetPrice(ItemConfig item) => item.PriceWithAppliedTax;

    public void Init(Action<ItemConfig> sell, Action<ItemConfig> setAsCurrent)
    {
        Init();
        m_SetAsCurrentButton.OnClick.ReplaceAll(OnSetItemAsCurrentClicked);
        m_SellButton.OnClick.ReplaceAll(OnSellButtonClicked);

        void OnSetItemAsCurrentClicked() => setAsCurrent(Config!);
        void OnSellButtonClicked() => RunOnce(() => sell(Config!));
    }

    public override void ConfigureView(ItemConfig item)
    {
        base.ConfigureView(item);
        m_SetAsCurrentText.Content = ItemsConstants.LocalizeGroupText(item.TypeName, item.GroupName, "basic");
        // What an offer brought is not for sale: it sparkles instead.
        var isForSale = !item.Data.IsOfOffer;
        m_Particles.Node.SetActive(!isForSale);
        PriceWell.SetActive(isForSale);
        m_SellButton.Node.SetActive(isForSale);
        m_TaxInfoText.Node.SetActive(isForSale && item.TaxPercentage > 0);
        m_TaxInfoText.Content = $"{TranslationManager.TranslateRaw("items/sell_tax", ItemsConstants.LocalizationKey)}: {item.TaxPercentage}%";
        m_SetAsCurrentButton.Node.SetActive(!item.IsCurrentItem);
    }
}
