using System.Numerics;
using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>The window in which shares are sold.</summary>
public sealed class StockSellWindow() : TradeWindow(ButtonStyle.Sell, "investments/sell")
{
    private IEventManager m_EventManager = null!;

    public StockInfo? StockInfo { get; private set; }
    protected override TradedInfo? Traded => StockInfo;
    protected override BigInteger MaxCount => StockInfo?.Held ?? 0;
    protected override string AvailableText => StockTexts.Available(MaxCount);

    public void Init(IEventManager eventManager)
    {
        m_EventManager = eventManager;
        Init();
    }

    public void UpdateInterface(StockInfo stockInfo, bool isOpen)
    {
        StockInfo = stockInfo;
        Show(isOpen);
    }

    protected override void Trade() => m_EventManager.TriggerEvent<SellStockSignal, TransactionStockInfo>(new TransactionStockInfo(StockInfo!.Name, Count));
}
