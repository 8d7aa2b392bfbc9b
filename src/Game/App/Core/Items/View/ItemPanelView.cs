using App.Core.Cards;
using Material.Icons;

namespace App.Core.Items;

/// <summary>A thing in the list of its group.</summary>
public sealed class ItemPanelView : PooledView
{
    private const float StageHeight = 342, PlaceHeight = 440, BelowStage = 200;
    private const float CardWidth = 150, CardHeight = CardWidth * CardView.Height / CardView.Width;

    public static float HeightOf(ItemConfig item) => StageHeightOf(item) + BelowStage;
    private static float StageHeightOf(ItemConfig item) => item.IsPlace() ? PlaceHeight : StageHeight;

    private readonly Button m_Button;
    private readonly Image m_Stage, m_CurrencyIcon;
    private readonly Text m_ItemName, m_ItemPrice;
    private readonly Node m_PurchasedIcon, m_Offer, m_PriceRow, m_LockedState, m_Card;
    private readonly Panel m_CardImage;
    private readonly Text m_CardName;
    private readonly Twinkle m_Particles = new(0.5f);
    private readonly Shadow m_Shadow;
    private readonly Alerts.AlertBadge m_AlertBadge = new();
    private Action<ItemConfig>? m_Select;

    public ItemPanelView()
    {
        Kit.Thing(out m_Button, out m_Stage, StageHeight,
            Kit.Text(out m_ItemName, Look.Value).Named("Name"),
            Kit.Row(10,
                Kit.Picture(out m_CurrencyIcon, null, 54),
                Kit.Text(out m_ItemPrice, Look.Label).Named("Price").Wide(0).Grow()).As(out m_PriceRow),
            Kit.Row(12,
                Kit.Icon(MaterialIconKind.StarFourPoints, 40, Look.Gold),
                Kit.Text(Look.Label.In(Look.Gold)).Says(ItemsConstants.LocalizationKey, "items/offer")).Named("Offer").Hidden().As(out m_Offer)).Attach(this);
        Node.SetSize(Axis.Vertical, StageHeight + BelowStage);
        m_Stage.Node.Add(m_Particles.Node.Fills());
        Node.Holding(
            // The bank card of an offer, so small that its name stands above it.
            new Node("Card").Free().Sized(260, CardHeight + 46).At(1, 0, -30, 26).As(out m_Card).Holding(
                Kit.Frame(Look.CardFill, 0.06f * CardWidth, 16).Named("Picture").Sized(CardWidth, CardHeight).At(1, 0).As(out var picture),
                Kit.Text(out m_CardName, Look.Caption.At(32), align: TextAlign.Right).Named("Card name").AtTop(40)),
            Kit.Check().Free().Hidden().As(out m_PurchasedIcon).At(1, 0, -34, 24),
            // The lock goes for good once the player has had the money for the thing.
            Kit.Frame(new Fill(new(0x0B, 0x10, 0x26, 190), new(0x0B, 0x10, 0x26, 90)), Look.CardRadius).Free().Named("Locked").Hidden().As(out m_LockedState)
                .Fills()
                .Holding(Kit.Frame(Look.PlainFill, 64, 12).Square(128).At(0.5f, 1, up: -130).As(out var padlock)
                    .Holding(Kit.Icon(MaterialIconKind.Lock, 64, Look.Text).At(0.5f, 0.5f))),
            m_AlertBadge.Node.Free().At(1, 1, 12, 12));
        Padlock = padlock;
        m_CardImage = picture.Get<Panel>()!;
        m_Shadow = Node.Get<Panel>()!.Shadow;
        m_Button.GoesPale = false;
        m_Button.OnClick.ReplaceAll(OnButtonClicked);
    }

    public ItemConfig Config { get; private set; } = null!;
    public Node Padlock { get; }

    public void Init(Action<ItemConfig> select) => m_Select = select;

    public override void SetData(PooledData data)
    {
        base.SetData(data);
        Config = (ItemConfig)data;
        var (item, currency) = (Config.Data, Config.Currency);
        var isOffered = item.IsOfOffer && !item.IsPurchased;
        Node.Name = item.ItemName;
        m_ItemName.Content = Config.LocalizedItemName;
        SetupDisplay();
        (m_ItemPrice.Content, m_ItemPrice.Color) = (currency.Format(item.Price),
            item.IsPurchased ? Look.Dim : currency.Missing(item.Price) <= 0 ? Look.Green : Look.Red);
        SetCurrencyIcon(currency);
        m_PriceRow.SetActive(!item.IsOfOffer);
        m_PurchasedIcon.SetActive(item.IsPurchased);
        m_AlertBadge.SetNewAlertStatus(item.NewAlertStatus);
        SetLockState(Config.IsLocked);
        ConfigureDefaultOffer(isOffered);
        ConfigureCardOffer(isOffered ? Config.OfferCard : null);
    }

    private void OnButtonClicked() => m_Select?.Invoke(Config);

    /// <summary>A place takes more room than other things.</summary>
    private void SetupDisplay()
    {
        m_Stage.Sprite = Config.OnStage();
        m_Stage.Node.High(StageHeightOf(Config));
    }

    private void SetCurrencyIcon(IItemCurrency currency)
    {
        m_CurrencyIcon.Node.SetActive(currency is ItemCoins);
        m_CurrencyIcon.Sprite = currency.Icon;
    }

    /// <summary>A thing shines until its offer is taken.</summary>
    private void ConfigureDefaultOffer(bool isOffered)
    {
        m_Offer.SetActive(isOffered);
        m_Particles.Node.SetActive(isOffered);
        var glow = Config.GlowColor ?? Look.Gold;
        Node.Marked(Config.IsCurrentItem ? Look.Green : isOffered ? glow : null);
        var panel = Node.Get<Panel>()!;
        (panel.Picture, panel.Shadow) = (Config.PanelSprite, isOffered ? Shadow.Around(glow) : m_Shadow);
    }

    /// <summary>Its offer may bring a bank card as well.</summary>
    private void ConfigureCardOffer(ICard? card)
    {
        m_Card.SetActive(card != null);
        if (card != null) ConfigureCard(card);
    }

    private void ConfigureCard(ICard card)
    {
        m_CardImage.Picture = card.GetSprite();
        (m_CardName.Content, m_CardName.Color) = (card.GetCardType(), card.GetTextColor());
    }

    private void SetLockState(bool isLocked)
    {
        m_LockedState.SetActive(isLocked);
        m_Button.Interactable = !isLocked;
    }
}
