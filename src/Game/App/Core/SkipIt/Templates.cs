namespace App.Core.SkipIt;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("SkipItFreeWindow", () => new SkipItFreeWindow());
        templates.Add("SkipItOfferView", () => new SkipItOfferView());
    }
}
