namespace App.Core.Businesses;

internal sealed class BasketballTemplates : ITemplates
{
    public void Register(TemplateList templates)
    {
        templates.Add("BasketballClubPanel", () => new BusinessCard(Look.GoldFill));
        templates.Add("BasketballMainView", () => new BasketballMainView());
        templates.Add("BasketballClubPlayersView", () => new BasketballClubPlayersView());
        templates.Add("BasketballClubPlayerInfoView", () => new BasketballClubPlayerInfoView());
        templates.Add("BasketballClubTransferPlayerInfoView", () => new BasketballClubTransferPlayerInfoView());
        templates.Add("BasketballContractsInProgressView", () => new BasketballContractsInProgressView());
        templates.Add("BasketballContractsView", () => new BasketballContractsView());
        templates.Add("BasketballContractView", () => new BasketballClubContractView());
        templates.Add("BasketballMatchHistoryView", () => new BasketballMatchHistoryView());
        templates.Add("BasketballTrophiesView", () => new BasketballTrophiesView());
        templates.Add("BasketballChampionshipLeagueInfoView", () => new BasketballChampionshipLeagueInfoView());
    }
}
