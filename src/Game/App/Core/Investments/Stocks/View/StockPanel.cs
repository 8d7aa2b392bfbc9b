using App.Core.Currency;
using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks.View;

/// A company in the list. Among the player's own it shows what he holds, instead of the price of one share.
public sealed class StockPanel : TradedPanel
{
    private readonly SoftCurrencyFormatter m_Money = new(" ");

    public void UpdateInterface(StockInfo info, StockFilterMode filterMode)
    {
        var isMine = filterMode == StockFilterMode.My;
        var move = isMine ? info.Gain : info.LastMove ?? default;
        Show(info, info.IsSoldOut, m_Money.Format(isMine ? info.Value : info.Price), move.Signed(2), move.Color);
        ShowAvailable(info.IsSoldOut, info.Held, "stock/company_sold", "stock/available");
    }
}
