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
    private static readonly (float X, float Y, float Side)[] s_places = [(1116, 96, 240), (1248, 152, 150), (972, 164, 150)];

    private readonly Dictionary<string, (StockPanel Panel, StockInfo Info)> m_Panels = [];
    private readonly RaidPanel m_RaidPanel = new("fine_stock", "investments", TellSeizure);
    private readonly Text m_Dividends;
    private readonly Node m_DividendsContainer;
    private IEventManager m_EventManager = null!;

    public StocksView() : base(s_glow, "stock/yours", "stock/none", "contract", 410, ["investments/all", "investments/mine"], besideTotal: 420)
    {
        Sorts
            .By("sort/price", info => info.Price, startsAscending: true)
            .By("sort/dividend", info => info.Dividend, startsAscending: true)
            .By("sort/capitalization", info => info.TotalValue, startsAscending: true);
        Pills.Add(Pill(
            Kit.Icon(MaterialIconKind.HandCoin, 54, Look.Gold),
            Kit.Text(out m_Dividends, Look.Label.In(Look.Gold)).Named("Dividends"),
            "investments/an_hour").As(out m_DividendsContainer));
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
        Sort();
    }

    public void UpdateInterface(IReadOnlyCollection<StockInfo> infos)
    {
        foreach (var info in infos)
            if (!m_Panels.ContainsKey(info.Name)) m_Panels[info.Name] = (AddPanel(info), info);
        Filter();

        ShowTotal(infos);
        ShowBest(infos, s_places);
        var dividends = infos.Aggregate(BigInteger.Zero, (sum, info) => sum + info.DividendPerHour(info.Held));
        m_Dividends.Content = $"+ {Money.Format(dividends)}";
    }

    public void UpdateRaidInfo(RaidInfo? raidInfo) => m_RaidPanel.UpdateRaidInfo(raidInfo);
    public void SetLockStatus(bool isIncomeLocked) => m_DividendsContainer.SetActive(!isIncomeLocked);

    private static string TellSeizure(RaidInfo raid) =>
        $"{TranslationManager.TranslateRaw("raid/seizure_assets", "raid")}\n{TranslationManager.Format("raid/fine_1", "raid", Money.Format(raid.Fine))}";

    private StockPanel AddPanel(StockInfo info)
    {
        var panel = Panels.Add(new StockPanel());
        panel.Button.OnClick.ReplaceAll(() => m_EventManager.TriggerEvent<StockClickSignal, StockInfo>(info));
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

    /// <summary>The cheapest first, until the player chooses. While he looks on, each stays where it is, however its price moves.</summary>
    private void Sort()
    {
        foreach (var (i, info) in Sorts.Sort(m_Panels.Values.Select(one => one.Info).OrderBy(info => info.Price)).Index())
            m_Panels[info.Name].Panel.Node.SiblingIndex = i;
    }
}
