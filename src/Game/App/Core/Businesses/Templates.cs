namespace App.Core.Businesses;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("BusinessesScreen", () => new BusinessesView());
        templates.Add("BusinessCategoriesWindow", () => new BusinessCategoriesWindow());
        templates.Add("BusinessChooseTypeWindow", () => new BusinessChooseTypeWindow());
        templates.Add("BusinessCreateWindow", () => new BusinessCreateWindow());
        templates.Add("BusinessInfoWindow", () => new BusinessInfoWindow());
        templates.Add("BusinessRenameWindow", () => new BusinessRenameWindow());
        templates.Add("ConfirmPopup", () => new ConfirmPopup());
    }
}
