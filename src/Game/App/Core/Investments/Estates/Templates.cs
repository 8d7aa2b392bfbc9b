namespace App.Core.Investments.Estates;

internal sealed class Templates : ITemplates
{
    private static readonly string[] s_countries = ["portugal", "greece", "spain", "italy", "germany", "japan", "uk", "usa"];

    public void Register(TemplateList templates)
    {
        templates.Add("EstateView", () => new EstateView());
        foreach (var country in s_countries) templates.Add("map_" + country, () => new EstateMapView("land-" + country));
    }
}
