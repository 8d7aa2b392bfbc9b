using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>A company in the list.</summary>
public sealed class StockPanel() : TradedPanel("stock/company_sold", "stock/available", 146)
{
    public void UpdateInterface(StockInfo info, StockFilterMode filterMode)
    {
        var isMine = filterMode == StockFilterMode.My;
        var move = isMine ? info.Gain : info.LastMove ?? default;
        Show(info, isMine, move.Signed(2), move.Color);
    }
}
