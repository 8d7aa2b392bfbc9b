using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using Common.EventManager;
using Driver;
using Xunit;

namespace Game.Tests;

public class MiningTests
{
    [Fact]
    public void A_mine_is_bought_upgraded_and_stocked_by_tapping()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(new BigInteger(1_000_000_00));
        game.Tap("BusinessesToggle");
        game.Tap("Create"); game.Pass(1);
        game.Tap("Section 2"); game.Pass(1);
        game.Tap("Mining"); game.Pass(1);
        game.Tap("Buy"); game.Pass(1);
        var mine = Assert.Single(game.Get<BusinessesController>().GetBusinesses<Mining>(_ => true));
        Assert.Equal(36_000_00, mine.GetIncome());
        game.Tap(mine.GetDisplayName()); game.Pass(1);
        game.Tap("CloseButton"); game.Pass(1);
        game.Tap("Upgrade"); game.Pass(242);
        Assert.Equal(2, mine.Data.Level);
        Assert.Equal(39_600_00, mine.GetIncome());
        game.Tap("Resources"); game.Pass(1);
        game.Tap("Diamonds"); game.Tap("Max"); game.Pass(0.5);
        game.Tap("Buy"); game.Pass(1);
        Assert.True(mine.Data.Diamonds > 1000);
        game.Restart(3600); game.Play();
        mine = Assert.Single(game.Get<BusinessesController>().GetBusinesses<Mining>(_ => true));
        Assert.Equal(2, mine.Data.Level);
        Assert.Empty(game.Errors);
    }
}
