namespace App.Core.Businesses;

internal sealed class BasketballTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("BasketballClubPanel", () => new BusinessCard(Look.GoldFill));
        templates.Add("BasketballContractView", () => new BasketballClubContractView());
    }
}
