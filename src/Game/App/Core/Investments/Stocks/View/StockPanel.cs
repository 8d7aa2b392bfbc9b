using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>A company in the list.</summary>
public sealed class StockPanel() : TradedPanel("stock/company_sold", 146)
{
    /// <summary>`sorted`: what the list is sorted by, where the row does not show it anyway.</summary>
    public void UpdateInterface(StockInfo info, StockFilterMode filterMode, string? sorted) =>
        Show(info, filterMode == StockFilterMode.My, sorted, TranslationManager.Format("stock/pays", "investments", StockTexts.Dividend(info)));
}
