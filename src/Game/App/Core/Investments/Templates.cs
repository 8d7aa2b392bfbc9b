using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.View;
using App.Core.Investments.Stocks;
using App.Core.Investments.Stocks.View;

namespace App.Core.Investments;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add(InvestmentsController.ViewKey, () => new InvestmentsView());

        templates.Add(StocksController.ViewKey, () => new StocksView());
        templates.Add("StockInfoWindow", () => new StockInfoWindow());
        templates.Add("StockBuyWindow", () => new StockBuyWindow());
        templates.Add("StockSellWindow", () => new StockSellWindow());

        templates.Add(CryptoController.ViewKey, () => new CryptoView());
        templates.Add("CryptoInfoWindow", () => new CryptoInfoWindow());
        templates.Add("CryptoBuyWindow", () => new CryptoBuyWindow());
        templates.Add("CryptoSellWindow", () => new CryptoSellWindow());
    }
}
