using System.Numerics;
using App.Core.Currency;
using App.Core.Currency.External;
using App.Core.Investments.Market;
using Material.Icons;

namespace App.Core.Investments.Stocks;

/// <summary>The window in which shares are bought.</summary>
public sealed class StockBuyWindow : TradeWindow
{
    private readonly Node m_LockPanel;
    private IEventManager m_EventManager = null!;
    private SoftCurrencyController m_Money = null!;
    private bool m_IsLocked;

    public StockBuyWindow() : base(ButtonStyle.Buy, "investments/buy") =>
        Frame.Add(Kit.Well(
            Kit.Icon(MaterialIconKind.ShieldAlert, 100, Look.Red),
            Kit.Paragraph(Look.Label.In(Look.Text), align: TextAlign.Left)
                .Says("investments", "stock/locked")
                .Wide(0)
                .Grow()).High(280).Named("Lock").Hidden().As(out m_LockPanel));

    public StockInfo? StockInfo { get; private set; }
    protected override TradedInfo? Traded => StockInfo;
    protected override BigInteger MaxCount => StockInfo is { } info ? BigInteger.Max(0, BigInteger.Min(m_Money.Value / info.Price, info.Available)) : 0;
    protected override string AvailableText => StockTexts.Available(StockInfo!.Available);
    protected override bool IsTradeLocked => m_IsLocked;

    public void Init(IEventManager eventManager, SoftCurrencyController softCurrencyController)
    {
        (m_EventManager, m_Money) = (eventManager, softCurrencyController);
        Init();
        eventManager.Subscribe<ChangeSoftCurrencySignal, BigInteger>(this, _ => { if (IsActive) UpdateMaxCount(); });
    }

    public void UpdateInterface(StockInfo stockInfo, bool isOpen)
    {
        StockInfo = stockInfo;
        Show(isOpen);
    }

    /// <summary>During a raid nothing is bought.</summary>
    public void SetLockStatus(bool isLocked)
    {
        m_IsLocked = isLocked;
        m_LockPanel.SetActive(isLocked);
        SetControlsActive(!isLocked);
    }

    protected override void Trade() => m_EventManager.TriggerEvent<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo(StockInfo!.Name, Count));
}
