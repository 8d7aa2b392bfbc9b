namespace App.Core.Businesses;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("BusinessesScreen", () => new BusinessesView());
        templates.Add("PurchasePopup",
            () => new ConfirmPopup("gold-heap", Look.DeepGreen, ButtonStyle.Buy, "business", "business/much", null, "business/buy", "business/not_now"));
    }
}
