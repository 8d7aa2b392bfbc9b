using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.SkipIt;
using Driver;
using Xunit;

namespace Game.Tests;

public class TicketTests
{
    [Fact]
    public void Free_tickets_go_first_and_too_few_change_nothing()
    {
        using var game = new GameDriver();
        game.Play();
        var tickets = game.Get<SkipItCurrencyController>();
        (SkipItType, bool)? told = null;
        void Spend(int count) => tickets.Spend(count, (type, isSpent) => told = (type, isSpent));

        Spend(1);
        Assert.Equal((SkipItType.Paid, false), told);
        tickets.Add(3, SkipItType.Free);
        tickets.Add(5, SkipItType.Paid);
        Spend(2);
        Assert.Equal((SkipItType.Free, true), told);
        Spend(3);
        Assert.Equal((SkipItType.Paid, true), told);
        Assert.Equal(3, tickets.Value);
        Assert.True(game.Shows("3"));

        game.Restart();
        game.Play();
        Assert.Equal(3, game.Get<SkipItCurrencyController>().Value);
    }

    [Fact]
    public void Three_tickets_greet_the_player_at_level_five_once()
    {
        // Where no tasks bring them.
        using var content = new ChangedContent(("QuestsConfig.json", """{ "active": false }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<SoftCurrencyController>().Add(1_000_000);
        var clicker = game.Get<ClickerController>();
        for (var i = 0; i < 4; i++) clicker.Upgrade();
        game.Pass(1.5);
        Assert.True(game.Shows("3 tickets for you"));
        game.Press(Engine.Key.Escape);
        game.Pass(1.5);
        Assert.False(game.Shows("3 tickets for you"));
        clicker.Upgrade();
        game.Pass(1.5);
        Assert.False(game.Shows("3 tickets for you"));
        Assert.Equal(3, game.Get<SkipItCurrencyController>().Value);
    }
}
