/*
 * Runs the whole game through GameDriver and checks in which order notices that compete for the
 * player's eye appear. Both tests create the rivals, let game time go by with Pass, and assert
 * that a notice is absent before they assert that it is there, so a change to a delay can break
 * them as easily as a change of order.
 */
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.TopPush;
using Common.EventManager;
using Driver;
using Xunit;

namespace Game.Tests;

/// <summary>A great moment comes first, then a hint, then a banner.</summary>
public class AttentionTests
{
    [Fact]
    public void The_first_house_rises_before_the_next_hint_and_the_banner_comes_last()
    {
        using var game = Possessions.Rich(1_500);
        game.Walk("BusinessesToggle", "Create", "Textile", "small_textile");
        game.Tap("Buy");
        EventManagerWithContextClean.Trigger<ShowTopPushPanelSignal, TopPushPanelConfig>(new("A quest is done", "", null));
        // Neither hint nor banner is there at 1.3; the hint has come by 2.3 and the banner by 3.3.
        game.Pass(1.3);
        Assert.Null(game.Find("Bubble"));
        Assert.False(game.Shows("A quest is done"));
        game.Pass(1);
        Assert.NotNull(game.Find("Bubble"));
        game.Pass(1);
        Assert.True(game.Shows("A quest is done"));
    }

    [Fact]
    public void An_offer_waits_until_the_welcome_is_over()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(1_000_000);
        game.BuyBusiness("small_textile");
        // Nine hours away, 32,400 seconds, with a business owned, lead to the welcome asserted
        // below.
        game.Restart(9 * 3600);
        game.Until(() => game.Game.IsPlayable);
        game.Get<ClickerController>().IncomeScreenAwaitersManager.TryOpen(new(1, "SkipItOfferView", showOnlyOnIncomeScreen: true));
        game.Pass(4);
        Assert.True(game.Shows("While you were away"));
        Assert.Null(game.Find("SkipItOfferView"));
        // Nor does it cover what is best to do with the money, before that is read.
        game.Pass(4);
        Assert.Null(game.Find("SkipItOfferView"));
        game.Pass(25);
        Assert.NotNull(game.Find("SkipItOfferView"));
    }
}
