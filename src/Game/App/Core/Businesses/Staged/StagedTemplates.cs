namespace App.Core.Businesses;

internal sealed class StagedTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        foreach (var category in new[] { VentureInvestorConstants.Name, MarketplaceConstants.Name, MarsColonizationConstants.Name })
        {
            var color = MergeBusinessUtility.GetColor(category);
            templates.Add(category + "Panel", () => new BusinessCard(new Fill(color, color.Mix(Look.Violet, 0.5), 0)));
            templates.Add(category + "Window", () => new StagedBusinessView(category));
        }
    }
}
