namespace App.Core.Businesses;

internal sealed class JewelryTemplates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("JewelryPanel", () => new BusinessCard());
}
