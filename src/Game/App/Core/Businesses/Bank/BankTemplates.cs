namespace App.Core.Businesses;

internal sealed class BankTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("BankBusinessPanel", () => new BusinessCard(new Fill(Look.Green, Look.Teal, 0)));
        templates.Add("BankView", () => new BankView());
        templates.Add("BankRatesPanel", () => new BankRatesPanel());
        templates.Add("BankVaultPanel", () => new BankVaultPanel());
        templates.Add("BankLastInfoPanel", () => new BankLastInfoPanel());
    }
}
