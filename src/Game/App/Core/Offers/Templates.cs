namespace App.Core.Offers;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("SpecialOfferPopup", () => new SpecialOfferView());
        templates.Add("ChoiceOfThreePopup", () => new ChoiceOfThreeOfferView());
    }
}
