using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>A company. Opened from the player's own shares, it tells what they are worth, and sells them.</summary>
public sealed class StockInfoWindow : TradedInfoWindow
{
    private readonly Text m_Capitalization, m_Available, m_Dividend, m_OwnDividend, m_Held, m_HeldHere, m_Value, m_Gain, m_Share;
    private readonly Node m_CompanyPanel, m_ProgressPanel;
    private readonly Slider m_Progress;

    public StockInfoWindow() => Facts.Holding(
        Kit.Column(20,
            Pair(Fact("stock/dividend", out m_Dividend, Look.Gold), Fact("investments/free", out m_Available)),
            Pair(Fact("investments/capitalization", out m_Capitalization), Fact("investments/held", out m_HeldHere))).As(out m_CompanyPanel),
        Kit.Column(20,
            Pair(Fact("investments/held", out m_Held), Fact("investments/value", out m_Value)),
            Pair(Fact("investments/gain", out m_Gain), Fact("stock/dividend", out m_OwnDividend, Look.Gold)),
            Kit.Column(4, new Edges(20, 12, 20, 0),
                Kit.Row(30,
                    Kit.Text(Look.Label).Says("investments", "stock/part").Wide(0).Grow(),
                    Kit.Text(out m_Share, Look.Label.In(Look.Text))),
                Kit.Bar(out m_Progress, Look.ProgressFill, 36))).As(out m_ProgressPanel));

    public StockInfo? StockInfo { get; private set; }
    public string CompanyName => StockInfo?.Name ?? "";

    public void Init(IEventManager eventManager) => Init(
        () => eventManager.TriggerEvent<StartBuyStockSignal, string>(CompanyName),
        () => eventManager.TriggerEvent<StartSellStockSignal, string>(CompanyName));

    public void UpdateInterface(StockInfo info, StockFilterMode filterMode)
    {
        StockInfo = info;
        var isMine = filterMode == StockFilterMode.My;
        Show(info, LocalizeStub.Localize("trade/" + info.Name), isMine, info.LastMove, info.LastMove.Signed(2, isPercentSigned: true));
        m_CompanyPanel.SetActive(!isMine);
        m_ProgressPanel.SetActive(isMine);

        m_Dividend.Content = m_OwnDividend.Content = StockTexts.Dividend(info);
        m_Available.Content = StockTexts.Pieces(info.Available);
        m_Capitalization.Content = Money.Format(info.TotalValue);
        m_Held.Content = m_HeldHere.Content = StockTexts.Held(info.Held);
        m_Value.Content = Money.Format(info.Portfolio);
        (m_Gain.Content, m_Gain.Color) = (info.Gain.Signed(2, isPercentSigned: true), info.Gain.Color);
        m_Progress.Value = (float)((double)info.Held / info.StockDto.Count);
        m_Share.Content = $"{(int)(m_Progress.Value * 100)}%";
    }
}
