namespace App.Core.RequiredInternet;

public sealed class Templates : ITemplates
{
    public void Register(TemplateList templates) => templates.Add("RequiredInternetWindow", () => new RequiredInternetWindow());
}
