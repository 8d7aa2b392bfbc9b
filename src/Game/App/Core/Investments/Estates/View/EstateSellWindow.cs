using App.Core.Currency;
using App.Core.UI;

namespace App.Core.Investments.Estates;

/// <summary>An estate of the player: what it brings and is worth, what can be built, and the way to sell it.</summary>
public sealed class EstateSellWindow : WindowView
{
    /// <summary>Beside a long list of what can be built the house has less room.</summary>
    private const float HeadHeight = 1080, LowHeadHeight = 820;
    private const int LongList = 4;

    private readonly Panel m_Head;
    private readonly Text m_Location, m_Income, m_Price, m_YouGet;
    private readonly EstateUpgradesRow m_Built = new(140);
    private readonly List<EstateBigUpgradeView> m_Views = [];
    private readonly Node m_ViewsParent;
    private readonly Button m_Close, m_Sell;
    private IEventManager m_EventManager = null!;
    private RunningFigure? m_RunningIncome, m_RunningPrice;

    public EstateSellWindow() =>
        Kit.Window(Node.Named("EstateSellWindow"), out m_Head, HeadHeight, out m_Close,
            Kit.Row(Look.Gap, Kit.Text(out m_Location, Look.Title.At(104)).Named("Location").Grow(), m_Built.Node),
            Kit.Row(24,
                Kit.Told(Kit.Text(Look.Label).Says("general", "income_per_hour"), out m_Income, Look.Value.In(Look.Green)),
                Kit.Told(Kit.Text(Look.Label).Says("estates", "estate/worth"), out m_Price)),
            Kit.Column(24).Named("Upgrades").As(out m_ViewsParent),
            Kit.Column(16, new Edges(0, 16, 0, 0),
                // Between what is built and the button that sells it all.
                Kit.Text(out m_YouGet, Look.Label.At(44), align: TextAlign.Center),
                Kit.Button(out m_Sell, ButtonStyle.Danger).Named("Sell").Says("estates", "estate/sell")));

    public EstateInfo? Estate { get; private set; }

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        m_Close.OnClick.Set(Close);
        m_Sell.OnClick.Set(() => eventManager.TriggerEvent<EstateSellSignal, string>(Estate!.Estate.Id));
    }

    public void UpdateInterface(EstateInfo estate)
    {
        if (Estate != estate)
        {
            m_RunningIncome = new RunningFigure(this, sum => m_Income.Content = Money.FormatWithSign(sum));
            m_RunningPrice = new RunningFigure(this, sum => m_Price.Content = Money.Format(sum));
        }
        Estate = estate;
        m_Head.Picture = new EstatePortrait(estate.Picture);
        m_Location.Content = estate.Location;
        m_RunningIncome!.Set(estate.IncomePerHour, smallest: 1);
        m_RunningPrice!.Set(estate.Price, smallest: 1);
        m_YouGet.Content = YouGet(estate);
        m_Built.Show([.. estate.Upgrades.Where(upgrade => upgrade.IsPurchased)]);
        // Each upgrade keeps its own view: a second click never meets the next one.
        while (m_Views.Count < estate.Upgrades.Count) m_Views.Add(m_ViewsParent.Add(new EstateBigUpgradeView()));
        for (var i = 0; i < estate.Upgrades.Count; i++)
        {
            var upgrade = estate.Upgrades[i];
            m_Views[i].UpdateInterface(estate, upgrade, () => m_EventManager.TriggerEvent<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(
                new EstateBuyUpgradeInfo(estate.Estate.Id, upgrade.Upgrade.Id, upgrade.Price)));
        }
        // What is built while the player looks on keeps its place, so that nothing moves under a second click.
        if (!IsActive) Arrange(estate);
    }

    private void Arrange(EstateInfo estate)
    {
        for (var i = 0; i < m_Views.Count; i++) m_Views[i].Node.SetActive(i < estate.Upgrades.Count && !estate.Upgrades[i].IsPurchased);
        m_ViewsParent.SetActive(!estate.IsFullUpgrade);
        m_Head.Node.High(estate.Upgrades.Count - estate.CountPurchasedUpgrades < LongList ? HeadHeight : LowHeadHeight);
    }

    private string YouGet(EstateInfo estate) => TranslationManager.Format("estate/you_get", "estates", Money.Format(estate.SellPrice));

    /// <summary>Something was built.</summary>
    public void Celebrate() => Celebration.Middle(m_Income.Node.Parent!);

    public void SetAvailableAlertStatuses(IReadOnlySet<string> upgradeIds)
    {
        foreach (var view in m_Views) view.SetAvailableAlertStatus(upgradeIds.Contains(view.Node.Name));
    }
}

/// <summary>Something that can be built, with its price as the button; once it is built, with a tick in place of that.</summary>
public sealed class EstateBigUpgradeView : Component
{
    private const float Height = 270;

    private readonly Image m_Icon;
    private readonly Text m_Description, m_Gain;
    private readonly PriceButton m_Buy = new(ButtonStyle.Buy with { Height = Look.SmallestTap }, tellsMissing: false);
    private readonly Node m_Done;

    public EstateBigUpgradeView()
    {
        Kit.Frame(Look.PlainFill, Look.CardRadius, 16).High(Height).Attach(this);
        Node.Attach(new Line(Axis.Horizontal) { Padding = new Edges(26, 0, 40, 0), Spacing = 34, AlignAcross = Align.Center });
        Node.Holding(
            Kit.Picture(out m_Icon, null, Height - 52),
            Kit.Column(16,
                Kit.Row(20,
                    Kit.Text(out m_Description, Look.Value).Grow(),
                    Kit.Text(out m_Gain, Look.Label.In(Look.Green))),
                m_Buy.Node,
                Kit.Row(24,
                    Kit.Check(),
                    Kit.Text(Look.Label.In(Look.Green)).Says("estates", "estate/built")).High(Look.SmallestTap).As(out m_Done)).Wide(0).Grow());
    }

    public void UpdateInterface(EstateInfo estate, EstateUpgradeInfo upgrade, Action buy)
    {
        Node.Name = m_Buy.Button.Node.Name = upgrade.Upgrade.Id;
        m_Icon.Sprite = new StageSprite(upgrade.Upgrade.IconSprite, Look.Blue);
        m_Description.Content = LocalizeStub.Localize(upgrade.Upgrade.Description);
        m_Gain.ShowGain(upgrade.IncomePerHour);
        m_Buy.Price = upgrade.Price;
        m_Buy.Button.OnClick.Set(buy);
        m_Buy.Node.SetActive(!upgrade.IsPurchased);
        m_Done.SetActive(upgrade.IsPurchased);
    }

    /// <summary>What the player can pay lies in the light.</summary>
    public void SetAvailableAlertStatus(bool isAvailable) => Node.Filled(isAvailable ? Look.PlainFill : Look.CardFill);
}
