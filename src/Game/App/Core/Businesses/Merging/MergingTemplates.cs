namespace App.Core.Businesses;

internal sealed class MergingTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("MergeBusinessView", () => new MergeBusinessesView());
        foreach (var key in new[] { "MergeMarketplaceBusinessesWindow", "MergeMarsColonizationBusinessesWindow", "MergeVentureBusinessesWindow" })
            templates.Add(key, () => new MergeBusinessesWindow());
    }
}
