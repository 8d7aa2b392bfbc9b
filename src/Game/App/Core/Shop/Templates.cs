namespace App.Core.Shop;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("ShopWindow", () => new ShopWindow());
        templates.Add("ShopNoInternetWindow", () => new ShopNoInternetWindow());
    }
}
