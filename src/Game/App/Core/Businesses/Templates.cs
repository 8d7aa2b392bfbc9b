namespace App.Core.Businesses;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("BusinessesScreen", () => new BusinessesView());
    }
}
