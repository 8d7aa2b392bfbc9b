namespace App.Core.Businesses;

internal sealed class JewelryTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("JewelryPanel", () => new JewelryCard());
        templates.Add("JewelryView", () => new JewelryView());
        templates.Add("JewelryProjectsView", () => new JewelryProjectsView());
        templates.Add("BuyJewelryResourcesView", () => new BuyJewelryResourcesView());
        templates.Add("StartJewelryProjectView", () => new StartJewelryProjectView());
        templates.Add("QuickBuyResourcesPopup", () => new QuickBuyResourcesPopup());
    }
}
