using App.Core.Alerts;
using App.Core.Currency;
using App.Core.UI;
using Material.Icons;

namespace App.Core.Investments.Estates;

/// <summary>An estate of the player: what it brings and is worth, what can be built, and the way to sell it.</summary>
public sealed class EstateSellWindow : WindowView
{
    /// <summary>Its upper edge stays, and with it the button that sells: above all rows of the list that leads here.</summary>
    private const float Top = 200;
    /// <summary>The head takes the room of what was built.</summary>
    private const float HeadHeight = 900, HighestHead = 1480;
    private const int LongList = 4;

    private readonly Panel m_Head;
    private readonly Text m_Location, m_Income, m_Price;
    private readonly EstateUpgradesRow m_Built = new(140);
    private readonly ShortList<EstateBigUpgradeView> m_Views;
    private readonly Node m_ToBuild;
    private readonly Button m_Close, m_Sell;
    private IEventManager m_EventManager = null!;
    /// <summary>What was still to be built when the window opened.</summary>
    private EstateUpgradeInfo[] m_Upgrades = [];
    private RunningFigure? m_RunningIncome, m_RunningPrice;

    public EstateSellWindow()
    {
        Kit.Window(Node.Named("EstateSellWindow"), out m_Head, HeadHeight, out m_Close,
            Kit.Row(Look.Gap, Kit.Text(out m_Location, Look.Title.At(104)).Named("Location").Grow(), m_Built.Node),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green)),
                Kit.Told(Kit.Text(Look.Label).Says("estates", "estate/worth"), out m_Price)),
            Kit.Column(24,
                Kit.Column(24).Named("Upgrades").As(out var rows),
                // Also keeps what can be built above the button that opens this window from the map.
                Kit.Paragraph(Look.Label).Says("estates", "estate/lasts")).As(out m_ToBuild));
        m_Views = new(rows, () => new EstateBigUpgradeView());
        Frame.At(0.5f, 1, 0, -Top);
        m_Head.Node.Add(Kit.OverPicture(
            Kit.GiveAway(out m_Sell, MaterialIconKind.TagOutline).Named("Sell").Says("estates", "estate/sell"),
            Kit.Space(),
            new BalancePill().Node));
    }

    public EstateInfo? Estate { get; private set; }

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        m_Close.OnClick.ReplaceAll(() =>
        {
            // Money may have come in the meantime, and with it more that can be built.
            eventManager.TriggerEvent<Alerts.UpdateEstateAvailableAlertSignal>();
            Close();
        });
        m_Sell.OnClick.ReplaceAll(() => eventManager.TriggerEvent<EstateSellSignal, string>(Estate!.Estate.Id));
    }

    public void UpdateInterface(EstateInfo estate)
    {
        // What is built before the player's eyes keeps its row: the others stay where he has read them, and a quick second tap does not buy the next one.
        if (!IsActive || Estate != estate)
        {
            m_Upgrades = [.. estate.Upgrades.Where(upgrade => !upgrade.IsPurchased)];
            m_ToBuild.SetActive(m_Upgrades.Length > 0);
            m_Head.Node.High(Math.Clamp(HeadHeight + (LongList - m_Upgrades.Length) * (EstateBigUpgradeView.Height + 24), HeadHeight, HighestHead));
        }
        if (Estate != estate)
        {
            m_RunningIncome = new RunningFigure(this, sum => m_Income.Content = Money.Format(sum));
            m_RunningPrice = new RunningFigure(this, sum => m_Price.Content = Money.Format(sum));
        }
        Estate = estate;
        m_Head.Picture = new EstatePortrait(estate.Picture, above: Look.SmallestTap);
        m_Location.Content = estate.Location;
        m_RunningIncome!.Set(estate.IncomePerHour, smallest: 1);
        m_RunningPrice!.Set(estate.Price, smallest: 1);
        m_Built.Show([.. estate.Upgrades.Where(upgrade => upgrade.IsPurchased)]);
        m_Views.Show(m_Upgrades, (view, upgrade) => view.UpdateInterface(
            upgrade,
            () => m_EventManager.TriggerEvent<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(new(estate.Estate.Id, upgrade.Upgrade.Id, upgrade.Price))));
    }

    /// <summary>Light runs over the income after something was built.</summary>
    public void Celebrate() => Celebration.Middle(m_Income.Node.Parent!);

    public void SetAvailableAlertStatuses(IReadOnlySet<string> upgradeIds)
    {
        foreach (var view in m_Views.Shown) view.SetAvailableAlertStatus(upgradeIds.Contains(view.Node.Name));
    }
}

/// <summary>Something that can be built, with its price as the button. Once it is built, a quiet row with a tick.</summary>
public sealed class EstateBigUpgradeView : Component
{
    public const float Height = 270;

    private readonly Panel m_Card;
    private readonly Image m_Icon;
    private readonly Text m_Description;
    private readonly Node m_Check;
    private readonly PriceButton m_Buy = new(ButtonStyle.Buy with { Height = Look.SmallestTap }, tellsMissing: false);
    private readonly AlertBadge m_AlertBadge = new(showsNew: false);

    public EstateBigUpgradeView()
    {
        Kit.Frame(Look.PlainFill, Look.CardRadius, 16).High(Height).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(26, 0, 40, 0), Spacing = 34, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Icon, null, Height - 52),
            Kit.Column(16,
                Kit.Text(out m_Description, Look.Value),
                m_Buy.Node).Wide(0).Grow(),
            Kit.Check(80).As(out m_Check),
            m_AlertBadge.Node.Free().At(1, 1, 10, 14));
        m_Card = Node.Get<Panel>()!;
    }

    public void UpdateInterface(EstateUpgradeInfo upgrade, Action buy)
    {
        var isBuilt = upgrade.IsPurchased;
        Node.Name = m_Buy.Button.Node.Name = upgrade.Upgrade.Id;
        m_Icon.Sprite = new StageSprite(upgrade.Upgrade.IconSprite, isBuilt ? Look.DeepGreen : Look.Blue);
        m_Description.Content = LocalizeStub.Localize(upgrade.Upgrade.Description);
        (m_Description.Color, m_Description.Overflow) = isBuilt ? (Look.Dim, Overflow.Wrap) : (Look.Text, Overflow.Shrink);
        m_Buy.Button.Subject = upgrade;
        m_Buy.Price = upgrade.Price;
        m_Buy.Button.OnClick.ReplaceAll(buy);
        m_Buy.Node.SetActive(!isBuilt);
        m_Check.SetActive(isBuilt);
        (m_Card.Fill, m_Card.Shadow, m_Card.Rim) = isBuilt ? (Look.FactFill, default, 0) : (Look.PlainFill, Shadow.Soft(16), Look.CardRim);
    }

    public void SetAvailableAlertStatus(bool isAvailable) => m_AlertBadge.TrySetAvailableAlertStatus(isAvailable, 0);
}
