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
        templates.Add("TextilePanel", () => new BusinessCard(new Fill(Look.Violet, Look.Sky, 0)));
        templates.Add(Catering.Panel, () => new BusinessCard(new Fill(Look.Orange, Look.Pink, 0)));
        templates.Add("TextileView", () => new TextileView());
        templates.Add("CateringView", () => new CateringView());
    }
}
