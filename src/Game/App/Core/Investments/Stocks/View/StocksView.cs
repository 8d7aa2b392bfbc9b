using System.Numerics;
using App.Core.Investments.Market;
using App.Core.Raid;
using Material.Icons;

namespace App.Core.Investments.Stocks;

public enum StockFilterMode { All, My }

/// <summary>The share market's screen.</summary>
public sealed class StocksView : MarketView<StockInfo>
{
    private static readonly Fill s_glow = new(new(0x7A, 0x50, 0xE8), new(0x2E, 0x5E, 0xD8), -25);

    private readonly Dictionary<string, (StockPanel Panel, StockInfo Info)> m_Panels = [];
    private readonly RaidPanel m_RaidPanel = new("fine_stock", "investments");
    private readonly Text m_Dividends;
    private readonly Node m_DividendsContainer;
    private readonly LineChart m_Course = new() { MarksLast = true, Ahead = 80 };
    private IEventManager m_EventManager = null!;

    public StocksView() : base(s_glow, "stock/yours", "stock/none", "stock/see_all", "contract", 410, ["investments/all", "investments/mine"], besideTotal: 420)
    {
        Sorts
            .By("sort/price", info => info.Price, written: info => FilterMode == StockFilterMode.My ? Money.Format(info.Price) : null)
            .By("sort/dividend", info => info.Dividend, written: StockTexts.Dividend)
            .By("sort/capitalization", info => info.TotalValue, written: info => Money.FormatWithStrip(info.TotalValue));
        Pills.Add(Pill(
            Kit.Icon(MaterialIconKind.HandCoin, 54, Look.Gold),
            Kit.Text(out m_Dividends, Look.Label.In(Look.Gold)).Named("Dividends"),
            "investments/an_hour").As(out m_DividendsContainer));
        Card.Add(new Node("Course").Fills(900, 56, 0, 150).As(out var course)).SetFirst();
        course.Attach(m_Course);
        Rows.Add(m_RaidPanel.Node).SetFirst();
    }

    public StockFilterMode FilterMode { get; private set; }

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        Init(filter =>
        {
            FilterMode = (StockFilterMode)filter;
            ShowList();
        }, ShowList);
    }

    public void AfterOpen()
    {
        Reset();
        ShowList();
    }

    public void UpdateInterface(IReadOnlyCollection<StockInfo> infos)
    {
        foreach (var info in infos)
            if (!m_Panels.ContainsKey(info.Name)) m_Panels[info.Name] = (AddPanel(info), info);
        Filter();

        ShowTotal(infos);
        ShowCourse([.. infos.Where(info => info.Held > 0)]);
        m_Dividends.Content = StockTexts.PerHour(infos.Aggregate(BigInteger.Zero, (sum, info) => sum + info.DividendPerHour(info.Held)));
    }

    /// <summary>What all shares of the player were worth of late.</summary>
    private void ShowCourse(StockInfo[] held)
    {
        m_Course.Node.SetActive(held.Length > 0);
        if (held.Length == 0) return;
        var steps = held.Min(info => info.PriceHistory.Count);
        m_Course.Show([
            .. Enumerable.Range(1, steps).Reverse().Select(ago => held.Sum(info => (float)info.PriceForPlayer(ago) * info.Held)),
            held.Sum(info => (float)info.Price * info.Held)
        ]);
    }

    public void UpdateRaidInfo(RaidInfo? raidInfo) => m_RaidPanel.UpdateRaidInfo(raidInfo);
    public void SetLockStatus(bool isIncomeLocked) => m_DividendsContainer.SetActive(!isIncomeLocked);

    private StockPanel AddPanel(StockInfo info)
    {
        var panel = Panels.Add(new StockPanel());
        panel.Button.OnClick.Set(() => m_EventManager.TriggerEvent<StockClickSignal, StockInfo>(info));
        return panel;
    }

    private void Filter()
    {
        foreach (var (panel, info) in m_Panels.Values)
        {
            panel.UpdateInterface(info, FilterMode, Sorts.Tell(info));
            panel.Node.SetActive(FilterMode == StockFilterMode.All || info.Held > 0);
        }
        ShowNothing(!m_Panels.Values.Any(one => one.Panel.Node.ActiveSelf));
    }

    /// <summary>
    /// Until the player chooses, from the cheapest; those of which nothing is left to buy stand last. While the list is seen, they stay where they are.
    /// </summary>
    private void ShowList()
    {
        Filter();
        var place = 0;
        var infos = m_Panels.Values.Select(one => one.Info).OrderBy(info => FilterMode == StockFilterMode.All && info.IsSoldOut).ThenBy(info => info.Price);
        foreach (var info in Sorts.Sort(infos))
            m_Panels[info.Name].Panel.Node.SiblingIndex = place++;
    }
}
