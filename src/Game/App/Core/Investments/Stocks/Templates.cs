namespace App.Core.Investments.Stocks;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add(StocksController.ViewKey, () => new StocksView());
        templates.Add("StockInfoWindow", () => new StockInfoWindow());
        templates.Add("StockBuyWindow", () => new StockBuyWindow());
        templates.Add("StockSellWindow", () => new StockSellWindow());
    }
}
