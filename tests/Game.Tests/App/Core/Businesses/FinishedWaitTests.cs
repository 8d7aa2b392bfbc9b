using System.Numerics;
using App.Core.Businesses;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using TemplateEvents;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public sealed class FinishedWaitTests : IDisposable
{
    private readonly GameDriver m_game = Possessions.Rich(BigInteger.Pow(10, 13));

    public void Dispose() => m_game.Dispose();

    /// <summary>What is over ends by itself within a second: "Finish now" in that second costs nothing.</summary>
    [Fact]
    public void A_ticket_is_not_spent_on_what_is_over()
    {
        m_game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);

        var factory = Open<Textile>("textile");
        Tell<StartUpgradeTextileSignal, Textile>(factory);
        Check(factory.Data.UpgradeEndDate, () => Tell<SkipTextileUpgradeSignal, Textile>(factory), () => factory.CurrentLevel == 1);

        var market = Open<StagedBusiness>("marketplace");
        Tell<StartUpgradeStagedBusinessSignal, StagedBusiness>(market);
        market.Data.UpgradeEndDate = TimeMaster.UnixNow + 10;
        Check(market.Data.UpgradeEndDate, () => Tell<BoostUpgradeStagedBusinessSignal, StagedBusiness>(market), () => market.Stage == 1);

        var club = Open<BasketballClub>("basketball_club");
        var players = club.Data.Players.Count;
        Tell<BasketballClubBuyPlayerSignal, BasketballClubSellPlayerInfo>(new(club, club.Market.First()));
        Check(club.Data.TransferInfo!.EndDate, () => Tell<BasketballClubSkipTransferSignal, BasketballClub>(club), () => club.Data.Players.Count > players);

        Tell<StartBasketballLeagueSignal, BasketballLeagueInfo>(new(club, club.Championship.Leagues[0]));
        Check(club.Championship.Data!.EndDate, () => Tell<SkipBasketballMatchSignal, BasketballClub>(club), () => club.Data.History.Count == 1);
    }

    private void Check(long end, Action skip, Func<bool> isDone)
    {
        m_game.Until(() => TimeMaster.UnixNow >= end, 4000);
        Assert.False(isDone());
        skip();
        Assert.True(m_game.Until(isDone, 3));
        Assert.Equal(1, m_game.Get<SkipItCurrencyController>().Value);
    }

    private T Open<T>(string type) where T : class, IBusiness
    {
        m_game.BuyBusiness(type);
        return m_game.Businesses<T>()[0];
    }

    private static void Tell<TSignal, T>(T what) where TSignal : ISignal<T> => EventManagerWithContextClean.Trigger<TSignal, T>(what);
}
