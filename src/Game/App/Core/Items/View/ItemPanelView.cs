using Material.Icons;

namespace App.Core.Items;

/// <summary>A thing in the list of its group.</summary>
public sealed class ItemPanelView : PooledView
{
    private const float StageHeight = 342, PlaceHeight = 440, BelowStage = 200;

    public static float HeightOf(ItemConfig item) => StageHeightOf(item) + BelowStage;
    private static float StageHeightOf(ItemConfig item) => item.IsPlace() ? PlaceHeight : StageHeight;

    private readonly Button m_Button;
    private readonly Image m_Stage, m_Coin;
    private readonly Text m_Name, m_Price;
    private readonly Node m_Check, m_Offer, m_PriceRow;
    private readonly Shadow m_Shadow;
    private readonly Alerts.AlertBadge m_AlertBadge = new();
    private Action<ItemConfig>? m_Select;

    public ItemPanelView()
    {
        Kit.Thing(out m_Button, out m_Stage, StageHeight,
            Kit.Text(out m_Name, Look.Value).Named("Name"),
            Kit.Row(10,
                Kit.Picture(out m_Coin, null, 54),
                Kit.Text(out m_Price, Look.Label).Named("Price").Wide(0).Grow()).As(out m_PriceRow),
            Kit.Row(12,
                Kit.Icon(MaterialIconKind.StarFourPoints, 40, Look.Gold),
                Kit.Text(Look.Label.In(Look.Gold)).Says(ItemsConstants.LocalizationKey, "items/offer")).Named("Offer").Hidden().As(out m_Offer)).Attach(this);
        Node.SetSize(Axis.Vertical, StageHeight + BelowStage);
        Node.Holding(
            Kit.Check().Free().Hidden().As(out m_Check).At(1, 0, -34, 24),
            m_AlertBadge.Node.Free().At(1, 1, 12, 12));
        m_Shadow = Node.Get<Panel>()!.Shadow;
        m_Button.OnClick.Set(() => m_Select?.Invoke(Config));
    }

    public ItemConfig Config { get; private set; } = null!;

    public void Init(Action<ItemConfig> select) => m_Select = select;

    public override void SetData(PooledData data)
    {
        base.SetData(data);
        Config = (ItemConfig)data;
        var (item, canPay) = (Config.Data, Config.Currency.CanPay(Config.Data.Price));
        var isOffered = item.IsOfOffer && !item.IsPurchased;
        Node.Name = item.ItemName;
        m_Name.Content = Config.LocalizedItemName;
        m_Stage.Sprite = Config.OnStage();
        m_Stage.Node.High(StageHeightOf(Config));
        (m_Price.Content, m_Price.Color) = (item.IsPurchased ? Money.FormatWithStrip(Config.Currency.InCents(item.Price)) : Config.Currency.Tell(item.Price),
            item.IsPurchased ? Look.Dim : canPay ? Look.Green : Look.Red);
        m_Coin.Node.SetActive(Config.Currency is ItemCoins && !item.IsPurchased && item.Price <= Config.Currency.Value);
        m_Coin.Sprite = Config.Currency.Icon;
        m_PriceRow.SetActive(!item.IsOfOffer);
        m_Offer.SetActive(isOffered);
        m_Check.SetActive(item.IsPurchased);
        m_AlertBadge.SetNewAlertStatus(Config.IsMarked && (item.IsPurchased || isOffered || canPay));
        var glow = Config.GlowColor ?? Look.Gold;
        Node.Marked(Config.IsCurrentItem ? Look.Green : isOffered ? glow : null);
        var panel = Node.Get<Panel>()!;
        (panel.Picture, panel.Shadow) = (Config.PanelSprite, isOffered ? Shadow.Around(glow) : m_Shadow);
    }
}
