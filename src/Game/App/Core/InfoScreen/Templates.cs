namespace App.Core.InfoScreen;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("InfoScreen", () => new InfoScreen(3));
        templates.Add("InfoScreen4", () => new InfoScreen(4));
    }
}
