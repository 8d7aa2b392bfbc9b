using App.Core.Clicker.Awaiters;
using App.Core.Clicker.Controller;
using App.Core.Windows;
using Core.Canvases;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// <summary>Popups that features show when the income screen is free.</summary>
public class PopupQueueTests
{
    private sealed class Offer : WindowView
    {
        public Offer(string name) => Kit.Popup(Node.Named(name), Kit.Text(Look.Title, name));
    }

    private static GameDriver Start(params string[] popups)
    {
        var game = new GameDriver();
        game.Play();
        foreach (var popup in popups) Add(game, popup);
        return game;
    }

    private static void Add(GameDriver game, string popup) =>
        game.Get<IWindowsManager>().Declare(popup).SetIsPopup(true).Submit(game.Get<PopupCanvas>().GetTransform().Add(new Offer(popup)));

    private static IncomeScreenAwaitersManager Queue(GameDriver game) => game.Get<ClickerController>().IncomeScreenAwaitersManager;
    private static void Ask(GameDriver game, int priority, string popup, bool onlyOnIncomeScreen = false) =>
        Queue(game).TryOpen(new IncomeScreenAwaiterConfig(priority, popup, onlyOnIncomeScreen));

    /// <summary>What the player sees, one after another, closing each.</summary>
    private static string Seen(GameDriver game)
    {
        var seen = new List<string>();
        while (true)
        {
            game.Pass(31);
            var top = game.Get<IWindowsManager>().Peek().TopWindowKey;
            if (top == "") return string.Join(" ", seen);
            seen.Add(game.Find(top) != null ? top : $"({top} is hidden)");
            game.Get<IWindowsManager>().PopWindow();
        }
    }

    [Fact]
    public void The_most_important_comes_first_whoever_asked_first()
    {
        using var game = Start("Quests", "Tickets", "Palette", "Choice");
        Ask(game, 4, "Choice", onlyOnIncomeScreen: true);
        Ask(game, 3, "Palette", onlyOnIncomeScreen: true);
        Ask(game, 1, "Tickets");
        Ask(game, 0, "Quests");
        Assert.False(Queue(game).IsReady);
        // Nobody tells the queue that they were closed.
        Assert.Equal("Quests Tickets Palette Choice", Seen(game));
        Assert.True(Queue(game).IsReady);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void One_that_cannot_be_opened_lets_the_next_one_through_and_comes_when_it_can()
    {
        using var game = Start("Tickets", "Palette");
        Ask(game, 0, "Quests");
        Ask(game, 1, "Tickets");
        Ask(game, 2, "Palette", onlyOnIncomeScreen: true);
        Assert.Equal("Tickets Palette", Seen(game));
        Add(game, "Quests");
        Assert.Equal("Quests", Seen(game));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Popups_wait_for_the_shop_and_some_for_the_income_screen()
    {
        using var game = Start("Quests", "Palette");
        if (!game.Get<IWindowsManager>().HasWindow("ShopWindow")) Add(game, "ShopWindow");
        Ask(game, 0, "Quests");
        Assert.Equal("Quests", Seen(game)); // a shop that is there, but closed
        game.Tap("BusinessesToggle");
        game.Get<IWindowsManager>().Open("ShopWindow");
        Ask(game, 0, "Quests");
        Ask(game, 3, "Palette", onlyOnIncomeScreen: true);
        Assert.Equal("ShopWindow Quests", Seen(game));
        game.Tap("ClickerToggle");
        Assert.Equal("Palette", Seen(game));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void One_for_the_income_screen_waits_for_the_end_of_a_boost_and_comes_a_second_later()
    {
        using var game = Start("Palette");
        game.Get<ClickerController>().Boost();
        Ask(game, 3, "Palette", onlyOnIncomeScreen: true);
        game.Until(() => !game.Get<ClickerController>().IsClickerBoostActive);
        Assert.Equal("", game.Get<IWindowsManager>().Peek().TopWindowKey);
        game.Pass(1.1);
        Assert.Equal("Palette", game.Get<IWindowsManager>().Peek().TopWindowKey);
    }
}
