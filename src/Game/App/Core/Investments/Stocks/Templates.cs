namespace App.Core.Investments.Stocks;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add(StocksController.ViewKey, () => new StocksView());
}
