namespace App.Core.Cards;

internal sealed class Templates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add(nameof(OfferCardView), () => new OfferCardView());
        templates.Add(nameof(AdsCardView), () => new AdsCardView());
        templates.Add(nameof(ProgressCardView), () => new ProgressCardView());
    }
}
