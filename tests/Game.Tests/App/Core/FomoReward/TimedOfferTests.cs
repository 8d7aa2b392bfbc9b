using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class TimedOfferTests(OffersInOrder offers) : IClassFixture<OffersInOrder>
{
    private static string? Offered(GameDriver game) => game.Shown.Select(node => node.Get<ClickerRewardButton>()).FirstOrDefault(button => button != null)?.Key;

    /// <summary>Starts a game at the second level, from which on offers come.</summary>
    private GameDriver WithOffers()
    {
        var game = offers.Play();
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
    public void A_question_about_an_offer_is_gone_when_the_player_comes_back_to_another()
    {
        using var game = WithOffers();
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Pass(1);
        game.Tap("income");
        game.Pass(1);
        Assert.NotNull(game.Find("Yes"));
        game.Away(60 + 45);
        game.Pass(1);
        Assert.Equal("autoclicker", Offered(game));
        Assert.Null(game.Find("Yes"));
    }

    [Fact]
    public void Its_time_passes_also_while_the_player_looks_at_something_else()
    {
        using var game = WithOffers();
        game.Tap("BusinessesToggle");
        game.Pass(30);
        game.Tap("ClickerToggle");
        game.Pass(1);
        Assert.InRange(game.Find("income")!.GetInChildren<Slider>()!.Value, 0.35f, 0.5f);
        game.Tap("BusinessesToggle");
        game.Pass(40);
        game.Tap("ClickerToggle");
        Assert.Null(Offered(game));
    }

    [Fact]
    public void Instant_income_is_offered_as_soon_as_something_earns()
    {
        using var game = WithOffers();
        game.Get<SoftCurrencyController>().Add(1_000_00);
        game.BuyBusiness("small_textile");
        game.Pass(2 * (60 + 45));
        Assert.Equal("instant_income", Offered(game));
        Assert.True(game.Shows("Income of 5 min"));
        var before = game.Money();
        game.Tap("instant_income");
        game.Pass(6);
        var earned = game.Get<BusinessesController>().GetIncomePerHour() * 300 / 3600;
        Assert.InRange(game.Money() - before, earned, earned + earned / 10);
    }

    [Fact]
    public void Instant_income_takes_neither_money_nor_a_ticket_for_nothing()
    {
        using var game = WithOffers();
        game.Get<SoftCurrencyController>().Add(10_000_000_00);
        game.BuyBusiness("small_textile");
        game.BuyBusiness("city_bank");
        // A bank that pays its savers more than it earns.
        var bank = game.Businesses<Bank>()[0];
        EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(bank, bank.Dto.Rates.MaxDepositRate, bank.Dto.Rates.MinCreditRate));
        Assert.True(game.Until(() => bank.GetIncome().Sign < 0 && Offered(game) == "instant_income", 3600));
        game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
        game.Pass(2);
        var before = game.Money();
        game.Walk("instant_income", "Yes");
        Assert.True(game.Money() > before);

        Assert.True(game.Until(() => Offered(game) == "instant_income", 600));
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new(50, game.Businesses<LevelledBusiness>()[0], false));
        game.Pass(1);
        Assert.Null(Offered(game));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_question_on_its_way_out_takes_no_ticket(bool isPutAway)
    {
        using var game = WithOffers();
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Pass(2);
        game.Walk("income");
        var (yes, close) = (game.Find("Yes")!, game.Shown.Last(node => node.Name == "Close"));
        if (isPutAway) game.Tap(close);
        else Assert.True(game.Until(() => !game.Get<SkipItUsePanel>().IsShown, 70));
        game.Tap(yes);
        game.Pass(1);
        Assert.Equal(1, game.Get<SkipItCurrencyController>().Value);
    }

    [Fact]
    public void The_next_offer_waits_for_the_end_of_the_one_that_was_taken()
    {
        using var game = WithOffers();
        game.Tap("income");
        game.Pass(6);
        Assert.True(game.Get<ClickerController>().IsClickerBoostActive);
        Assert.Null(Offered(game));
        game.Pass(31 + 40);
        Assert.Null(Offered(game));
        game.Pass(7);
        Assert.Equal("autoclicker", Offered(game));
        // A restart begins with the first one.
        game.Restart();
        game.Play();
        Assert.Equal("income", Offered(game));
    }

    [Fact]
    public void An_offer_whose_time_ends_during_the_break_still_counts_as_taken()
    {
        using var game = WithOffers();
        game.Pass(55);
        game.Tap("income");
        game.Pass(6);
        Assert.True(game.Get<ClickerController>().IsClickerBoostActive);
        // The pause begins when the boost ends.
        game.Pass(29 + 43);
        Assert.Null(Offered(game));
        game.Pass(4);
        Assert.Equal("autoclicker", Offered(game));
    }

    [Fact]
    public void An_offer_that_nobody_knows_ends_the_turns()
    {
        using var content = new ChangedContent(
            ("FomoRewardConfig.json", """{ "enabled": true, "interval": 5, "duration": 10, "order": ["income", "moonlight"] }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<SoftCurrencyController>().Add(2500);
        game.Tap("Upgrade");
        game.Pass(2);
        Assert.Equal("income", Offered(game));
        game.Pass(60);
        Assert.Null(Offered(game));
        Assert.Contains("moonlight", Assert.Single(game.Errors));
    }

    [Fact]
    public void Without_timed_offers_both_boosts_are_always_there()
    {
        using var content = new ChangedContent(("FomoRewardConfig.json", """{ "enabled": false }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        Assert.Null(Offered(game));
        game.Get<SoftCurrencyController>().Add(2500);
        game.Tap("Upgrade");
        game.Pass(200);
        Assert.NotNull(game.Find("autoclicker"));
        Assert.NotNull(game.Find("income"));
    }
}
