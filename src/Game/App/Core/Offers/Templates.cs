/*
 * Registers a popup and a banner under keys built from each special offer's name, and one such
 * pair for the choice of three; each factory call makes a new view.
 */
namespace App.Core.Offers;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        foreach (var name in SpecialOffersController.Names)
        {
            templates.Add($"{name}OfferPopup", () => new SpecialOfferView());
            templates.Add($"{name}OfferBanner", () => new SpecialOfferBanner());
        }
        templates.Add("ChoiceOfThreePopup", () => new ChoiceOfThreeOfferView());
        templates.Add("ChoiceOfThreeBanner", () => new ChoiceOfThreeBanner());
    }
}
