using System.Numerics;
using App.Core.Investments.Market;
using App.Core.Raid;
using Material.Icons;

namespace App.Core.Investments.Stocks;

public enum StockFilterMode { All, My }

/// The share market's screen.
public sealed class StocksView : MarketView
{
    private static readonly Fill s_glow = new(new(0x7A, 0x50, 0xE8), new(0x2E, 0x5E, 0xD8), -25);

    private readonly Dictionary<string, (StockPanel Panel, StockInfo Info)> m_Panels = [];
    private readonly RaidPanel m_RaidPanel = new("fine_stock", "investments");
    private readonly Text m_Dividends;
    private readonly Node m_DividendsContainer;
    private IEventManager m_EventManager = null!;

    public StocksView() : base(s_glow, "stock/yours", "stock/none", 410, ["investments/all", "investments/mine"], ["sort/price", "sort/dividend", "sort/capitalization"])
    {
        Pills.Add(Pill(
            Kit.Icon(MaterialIconKind.HandCoin, 54, Look.Gold),
            Kit.Text(out m_Dividends, Look.Label.In(Look.Gold)).Named("Dividends"),
            Kit.Text(Look.Caption.In(Look.Text)).Says("investments", "investments/an_hour")).As(out m_DividendsContainer));
        Rows.Add(m_RaidPanel.Node).SetFirst();
    }

    public StockFilterMode FilterMode { get; private set; }

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        Init(filter =>
        {
            FilterMode = (StockFilterMode)filter;
            Filter();
        }, Sort);
    }

    public void AfterOpen()
    {
        Reset();
        Sort(0);
    }

    public void UpdateInterface(IReadOnlyCollection<StockInfo> infos)
    {
        foreach (var info in infos)
            if (!m_Panels.ContainsKey(info.Name)) m_Panels[info.Name] = (AddPanel(info), info);
        Filter();

        ShowTotal(infos);
        m_Dividends.Content = StockTexts.PerHour(infos.Aggregate(BigInteger.Zero, (sum, info) => sum + info.DividendPerHour(info.Held)));
    }

    public void UpdateRaidInfo(RaidInfo? raidInfo)
    {
        m_RaidPanel.UpdateRaidInfo(raidInfo);
        m_DividendsContainer.SetActive(!m_RaidPanel.IsIncomeLocked);
    }

    public void UpdateRaidTimer()
    {
        m_RaidPanel.UpdateRaidTimer();
        m_DividendsContainer.SetActive(!m_RaidPanel.IsIncomeLocked);
    }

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
            panel.UpdateInterface(info, FilterMode);
            panel.Node.SetActive(FilterMode == StockFilterMode.All || info.Held > 0);
        }
        ShowNothing(!m_Panels.Values.Any(one => one.Panel.Node.ActiveSelf));
    }

    /// In the order of the toggles: each thing rising, then falling.
    private void Sort(int number)
    {
        Func<StockInfo, BigInteger> by = (number / 2) switch { 0 => info => info.Price, 1 => info => info.Dividend, _ => info => info.TotalValue };
        var sorted = m_Panels.Values.OrderBy(one => by(one.Info));
        var place = 0;
        foreach (var (panel, _) in number % 2 == 0 ? sorted : sorted.Reverse()) panel.Node.SiblingIndex = place++;
    }
}
