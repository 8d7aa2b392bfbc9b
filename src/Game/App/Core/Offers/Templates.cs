namespace App.Core.Offers;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("SpecialOfferPopup", () => new SpecialOfferView());
        templates.Add("ChoiceOfThreePopup", () => new ChoiceOfThreeOfferView());
        templates.Add("NoAdsWindow", () => new NoAds.NoAdsWindow());
        templates.Add("ExpansionWindow", () => new ExpansionWindow());
    }
}
