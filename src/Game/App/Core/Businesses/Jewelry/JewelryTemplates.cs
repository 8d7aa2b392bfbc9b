namespace App.Core.Businesses;

internal sealed class JewelryTemplates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("JewelryPanel", () => new BusinessCard(new Fill(Look.Pink, Look.Violet, 0)));
}
