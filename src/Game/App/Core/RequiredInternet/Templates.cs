namespace App.Core.RequiredInternet;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("RequiredInternetWindow", () => new RequiredInternetWindow());
}
