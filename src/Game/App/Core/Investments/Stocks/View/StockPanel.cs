using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>A company in the list.</summary>
public sealed class StockPanel() : TradedPanel("stock/available", "stock/company_sold", 146)
{
    public void UpdateInterface(StockInfo info, StockFilterMode filterMode)
    {
        var isMine = filterMode == StockFilterMode.My;
        var move = isMine ? info.Gain : info.LastMove;
        Show(info, isMine, move, move.Signed(2, isPercentSigned: true));
    }
}
