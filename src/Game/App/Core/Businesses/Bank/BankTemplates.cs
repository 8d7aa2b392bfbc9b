namespace App.Core.Businesses;

internal sealed class BankTemplates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("BankBusinessPanel", () => new BusinessCard(new Fill(Look.Green, Look.Teal, 0)));
}
