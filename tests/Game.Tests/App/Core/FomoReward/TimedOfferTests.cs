using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.InstantIncome;
using Driver;
using Engine;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public class TimedOfferTests
{
    private static string? Offered(GameDriver game) =>
        game.Shown.Select(node => node.Get<ClickerRewardButton>()).FirstOrDefault(button => button is { IsComing: false })?.Key;

    /// <summary>From the second level on offers come.</summary>
    private static GameDriver WithOffers()
    {
        var game = new GameDriver();
        game.Play();
        Assert.Null(Offered(game));
        game.Get<SoftCurrencyController>().Add(2500);
        game.Tap("Upgrade");
        game.Pass(2);
        return game;
    }

    [Fact]
    public void Offers_take_turns_and_go_on_while_the_game_is_away()
    {
        using var game = WithOffers();
        Assert.Equal("income", Offered(game));
        Assert.Contains(game.Texts, text => text.StartsWith("00:5", StringComparison.Ordinal));

        game.Pass(60);
        Assert.Null(Offered(game));
        game.Pass(45);
        Assert.Equal("autoclicker", Offered(game));

        // Nothing earns yet, so the third offer would be empty: after the pause comes the first again.
        game.Pass(60 + 45);
        Assert.Equal("income", Offered(game));

        // 15 seconds into the pause.
        game.Pass(30);
        game.Away(45);
        Assert.Null(Offered(game));
        game.Pass(33);
        Assert.NotNull(Offered(game));
    }

    [Fact]
    public void An_offer_waits_for_who_looks_at_the_businesses()
    {
        using var game = WithOffers();
        game.Tap("Businesses");
        game.Pass(200);
        game.Tap("Income");
        game.Pass(28);
        Assert.InRange(game.Find("income")!.GetInChildren<Slider>()!.Value, 0.4f, 0.55f);
    }

    [Fact]
    public void An_offer_and_its_bar_wait_while_a_window_covers_them()
    {
        using var game = WithOffers();
        game.Walk("ShopButton");
        game.Pass(100);
        game.Press(Key.Escape);
        game.Pass(1);
        Assert.Equal("income", Offered(game));
        Assert.InRange(game.Find("income")!.GetInChildren<Slider>()!.Value, 0.9f, 0.97f);
    }

    [Fact]
    public void Instant_income_is_offered_with_its_sum_when_it_beats_the_finger()
    {
        using var game = new GameDriver();
        game.Play();
        var money = game.Get<SoftCurrencyController>();
        money.Add(100_000_00);
        game.Tap("Upgrade");
        var business = game.Get<BusinessesController>();
        game.BuyBusiness("small_textile");
        game.Pass(2 * (60 + 45));
        // 270 dollars in five minutes; a tap brings 50 cents.
        Assert.Equal("instant_income", Offered(game));
        game.Pass(1);
        Assert.True(game.Shows("+$ 270"));

        for (var i = 0; i < 3; i++) game.Get<ClickerController>().Upgrade();
        game.Pass(3 * (60 + 45));
        Assert.Equal("income", Offered(game));
    }

    /// <summary>Whatever the player buys meanwhile.</summary>
    [Fact]
    public void What_is_seen_coming_comes_and_what_is_offered_stays()
    {
        using var game = Possessions.Rich(100_000);
        game.Tap("Upgrade");
        game.BuyBusiness("small_textile");
        var clicker = game.Get<ClickerController>();
        for (var i = 0; i < 3; i++) clicker.Upgrade();
        // After the second offer instant income is not worth a turn, and then it is.
        game.Pass(60 + 45 + 62);
        game.Businesses<Textile>()[0].Data.Level = 10;
        game.Businesses<Textile>()[0].AddBoost(new BusinessBoost { EndDate = TimeMaster.UnixNow + 10_000, Percent = 10 });
        game.Pass(45);
        Assert.Equal("income", Offered(game));

        game.Pass(2 * (60 + 45));
        Assert.Equal("instant_income", Offered(game));
        for (var i = 0; i < 9; i++) clicker.Upgrade();
        game.Pass(2);
        Assert.Equal((false, "instant_income"), (game.Get<InstantIncomeController>().IsWorthOffering, Offered(game)));
    }

    [Fact]
    public void The_next_offer_waits_for_the_end_of_the_one_that_was_taken()
    {
        using var game = WithOffers();
        game.Tap("income");
        game.Pass(6);
        Assert.True(game.Get<ClickerController>().IsClickerBoostActive);
        Assert.Null(Offered(game));
        // Also when the game was closed meanwhile.
        game.Restart();
        game.Play();
        Assert.True(game.Get<ClickerController>().IsClickerBoostActive);
        Assert.Null(Offered(game));
        game.Pass(32 + 40);
        Assert.Null(Offered(game));
        game.Pass(10);
        Assert.Equal("autoclicker", Offered(game));
    }

    [Fact]
    public void Opening_the_game_anew_brings_no_offer_earlier_and_none_twice()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(2500);
        game.Tap("Upgrade");
        game.Pass(62 + 10);
        game.Restart();
        game.Play();
        game.Pass(2);
        Assert.Null(Offered(game));
        game.Pass(35);
        Assert.Equal("autoclicker", Offered(game));
    }

    [Fact]
    public void An_offer_does_not_run_out_while_the_player_takes_a_break_for_it()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(2500);
        game.Tap("Upgrade");
        game.Pass(56);
        game.Tap("income");
        game.Pass(7);
        Assert.True(game.Get<ClickerController>().IsClickerBoostActive);
        game.Pass(30 + 40);
        Assert.Null(Offered(game));
        game.Pass(10);
        Assert.Equal("autoclicker", Offered(game));
    }

    [Fact]
    public void An_offer_that_this_version_does_not_know_stops_no_other()
    {
        using var content = new ChangedContent(
            ("FomoRewardConfig.json", """{ "enabled": true, "interval": 5, "duration": 10, "order": ["moonlight", "income", "autoclicker"] }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<SoftCurrencyController>().Add(2500);
        game.Tap("Upgrade");
        game.Pass(2);
        Assert.Equal("income", Offered(game));
        game.Pass(15);
        Assert.Equal("autoclicker", Offered(game));
        game.Pass(15);
        Assert.Equal("income", Offered(game));
        Assert.Contains("moonlight", Assert.Single(game.Errors));
    }

    [Fact]
    public void A_raid_that_holds_all_income_takes_the_offer_of_instant_income_away()
    {
        using var game = Possessions.Rich(100_000);
        game.Tap("Upgrade");
        game.BuyBusiness("small_textile");
        game.Pass(2 * (60 + 45) + 2);
        Assert.Equal("instant_income", Offered(game));
        game.Raid(game.Get<BusinessesController>(), secondsToLock: 0, fine: 1);
        game.Pass(2);
        Assert.Equal("income", Offered(game));
    }
}
