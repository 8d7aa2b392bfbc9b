using System.Numerics;
using App.Core.SkipIt;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// <summary>What costs a ticket or a break.</summary>
public class ShortcutTests
{
    private static GameDriver InTheCoffeeBar(int tickets)
    {
        var game = Possessions.Rich(1_000_000);
        game.Get<SkipItCurrencyController>().Add(tickets, SkipItType.Paid);
        game.BuyBusiness("small_catering", "Tiny Table");
        game.Pass(2);
        game.Walk("Businesses", "Tiny Table");
        // It explains itself once.
        if (game.Find("CloseButton") != null) game.Walk("CloseButton");
        return game;
    }

    [Theory]
    [InlineData(0.12, 0)]
    [InlineData(0.3, 0)]
    [InlineData(0.5, 0)]
    [InlineData(0.12, 300)] // with two thumbs
    public void A_quick_hand_on_the_upgrade_begins_no_break(double gap, float beside)
    {
        using var game = InTheCoffeeBar(tickets: 12);
        var upgrade = game.Find("Price button/Upgrade")!;
        var place = upgrade.ToWorld(upgrade.Rect.Center);
        // First the upgrades take five seconds, then a minute.
        for (var passed = 0.0; passed < 50; passed += gap)
        {
            game.Tap(place + new Vector2(beside, 0));
            game.Pass(gap - 2.0 / 60);
            beside = -beside;
        }
        Assert.False(game.Shows("Leave without the reward"));

        // Whoever pauses means it.
        game.Pass(1);
        for (var i = 0; i < 30 && game.Find("Skip") == null; i++)
        {
            game.Tap(place);
            game.Pass(1);
        }
        game.Tap("Skip");
        game.SkipBreak();
        Assert.Equal(11, game.Get<SkipItCurrencyController>().Value);
    }

    [Fact]
    public void Who_knows_where_a_button_is_need_not_wait_for_it()
    {
        using var game = InTheCoffeeBar(tickets: 12);
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("ClickerToggle");
        game.Tap("BusinessesToggle");
        game.Pass(0.2);
        game.Tap("Head/Column/Boost");
        game.SkipBreak();
        Assert.Equal(11, game.Get<SkipItCurrencyController>().Value);
    }

    [Fact]
    public void Whoever_waits_for_a_break_or_leaves_it_keeps_the_ticket()
    {
        using var game = InTheCoffeeBar(tickets: 1);
        game.Walk("Income/Row/Boost");
        Assert.True(game.Shows("Skip · 1 of 1 ticket"));
        game.Walk("Decline");
        Assert.Null(game.Find("Boosted"));
        game.Walk("Income/Row/Boost");
        game.Pass(5);
        Assert.NotNull(game.Find("Boosted"));
        Assert.Equal(1, game.Get<SkipItCurrencyController>().Value);
    }
}
