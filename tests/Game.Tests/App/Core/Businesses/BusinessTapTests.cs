/*
 * Drives a whole game through its screen to check what single, repeated and late taps on the
 * business list and the income screen buy, open or leave alone. A test starts its own game with
 * Rich, buys businesses, brings money and levels to the edge it wants to try, and then taps. Time
 * moves on by Pass, and its length tells an impatient hand from one that has come back with a new
 * wish. The outcome is read from the businesses' data and the money as well as from the nodes on
 * the screen. Amounts such as 200_00 are in cents, while Rich takes dollars.
 */
using App.Core.Alerts;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using App.Core.Windows;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;
using static Driver.Possessions;

namespace Game.Tests;

/// <summary>Few taps for what is wanted, none for what is not.</summary>
public class BusinessTapTests
{
    [Fact]
    public void One_tap_in_the_list_upgrades_and_an_impatient_second_one_does_nothing()
    {
        // The spot is worked out once and then tapped as bare coordinates, so a later tap hits
        // whatever stands there by then; looking the button up again would hide a swap.
        using var game = Rich(2_000);
        game.BuyBusiness("small_textile", "Loom");
        var loom = Assert.Single(game.Businesses<Textile>());
        game.Tap("BusinessesToggle");
        game.Pass(1);
        var (money, step) = (game.Money(), game.Find("Step")!);
        var place = step.ToWorld(step.Rect.Center);
        game.Tap(place);
        game.Tap(place);
        game.Pass(1);
        // Two taps without any time between them, yet the money has fallen by one price only.
        Assert.Equal((money - 200_00, true), (game.Money(), loom.IsUpgrading));
        // However slow the second tap: nothing else comes up in the place of the button.
        game.Tap(place);
        // With an empty purse the last tap cannot pay for another step, so it would show if the
        // place now opened something instead. A new business starts at level 0, so level 1
        // afterwards means exactly one upgrade was finished.
        game.Get<SoftCurrencyController>().Spend(game.Money());
        game.Pass(7);
        game.Tap(place);
        Assert.Null(game.Find("TextileView"));
        Assert.Equal(1, loom.Data.Level);
    }

    /// <summary>
    /// The loop lasts 8 seconds of game time: a gap of 0.3 gives 27 taps, one of 1.3 gives 7. The
    /// slower hand matters because its gap is long enough for the card to be redrawn between two
    /// taps.
    /// </summary>
    [Theory, InlineData(0.3), InlineData(1.3)]
    public void One_tap_on_the_income_screen_upgrades_and_a_hand_that_taps_on_buys_nothing_else(double secondsBetweenTaps)
    {
        using var game = Rich(10_000);
        game.BuyBusiness("small_textile");
        game.BuyBusiness("small_catering");
        game.Pass(2);
        var (loom, bar) = (game.Businesses<Textile>()[0], game.Businesses<Catering>()[0]);
        var (money, step) = (game.Money(), game.Find("Next business/Step")!);
        var place = step.ToWorld(step.Rect.Center);
        game.Tap(place);
        Assert.Equal((money - 430_00, true), (game.Money(), bar.IsUpgrading));

        // The bar grows no more: something else stands there now.
        bar.Data.Level = bar.Dto.Levels.Count - 2;
        // The level set above is one below the last index, so the upgrade already under way
        // carries the bar to the top and leaves it nothing more to offer.
        for (var seconds = 0.0; seconds < 8; seconds += secondsBetweenTaps)
        {
            game.Tap(place);
            game.Pass(secondsBetweenTaps);
            // Money comes in once the bar is at the top, so that the loom stays untouched because
            // of the tapping hand and not for want of money.
            if (bar.IsTopLevel) game.Get<SoftCurrencyController>().Add(100_000_00);
        }
        // The loom at level 0 and the empty window stack show that none of the taps reached what
        // took the bar's place.
        Assert.Equal((true, 0, false, 0), (bar.IsTopLevel, loom.Data.Level, loom.IsUpgrading, game.Get<IWindowsManager>().WindowsInStackCount));
        // After four seconds of rest the same spot has to answer again, or the guard would have
        // locked the card for good. Either outcome will do: an upgrade of the loom or a window.
        game.Pass(4);
        game.Tap(place);
        game.Pass(1);
        Assert.True(loom.IsUpgrading || game.Get<IWindowsManager>().WindowsInStackCount > 0);
    }

    /// <summary>
    /// The card may not swap its content while a hand has just arrived on it. The film is done 0.1
    /// seconds after the pointer came; 1.2 seconds later the old name still stands, and two seconds
    /// after that the studio has taken its place, though the pointer never left.
    /// </summary>
    [Fact]
    public void A_hand_that_has_come_to_the_income_screen_s_card_finds_what_it_came_for()
    {
        using var game = Rich(10_000_000);
        game.BuyBusiness("film_studio", "Sunset");
        CinemaTests.StartFilm(game.Businesses<Cinema>()[0]);
        game.Pass(2);
        var card = game.Find("Next business")!;
        Assert.DoesNotContain("Sunset", Name());
        game.Host.Send(new HostEvent.PointerMoved(card.ToWorld(card.Rect.Center)));
        game.Pass(0.1);
        // The flag is set straight on the data, so the only change made through a controller is
        // the single cent added next.
        game.Businesses<Cinema>()[0].Data.Projects[0].IsCompleted = true;
        game.Get<SoftCurrencyController>().Add(1);
        game.Pass(1.2);
        Assert.DoesNotContain("Sunset", Name());
        game.Pass(2);
        Assert.Contains("Sunset", Name());

        // Reads the text anew at each call, from the card node found once at the start.
        string Name() => card.GetAllInChildren<Text>().First().Content;
    }

    [Fact]
    public void What_takes_most_of_the_money_for_one_more_is_asked_about()
    {
        using var game = Rich(100_000);
        game.BuyBusiness("small_catering");
        var second = game.Get<BusinessesController>().GetBusinessDto("small_catering")!.Price;
        // Adding the difference brings the money to one and a half prices: at a price of 100 there
        // are 150, and the purchase would take two thirds of it.
        game.Get<SoftCurrencyController>().Add(second * 3 / 2 - game.Money());
        game.Walk("BusinessesToggle", "Create", "Tiers/Segment 1", "Catering", "small_catering", "Buy");
        Assert.True(game.Shows("Spend that much?"));
        game.Walk("No");
        Assert.Single(game.Businesses<Catering>());
        // After the refusal the same window is still open, so Buy can be tapped again without
        // walking the whole way.
        game.Walk("Buy", "Yes");
        Assert.Equal(2, game.Businesses<Catering>().Count);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The first case starts without green and may only gain it on return; the second starts green
    /// and has to keep it, even though the bar has dropped to level 0 meanwhile. That is why both
    /// end with the same check for green.
    /// </summary>
    [Theory, InlineData(0, 17), InlineData(17, 0)]
    public void No_upgrade_changes_its_colour_under_the_player_s_eyes_because_of_another_business(int level, int laterLevel)
    {
        using var game = Rich(10_000_000);
        game.BuyBusiness("small_textile", "Loom");
        game.BuyBusiness("small_catering", "Bar");
        var (loom, bar) = (game.Businesses<Textile>()[0], game.Businesses<Catering>()[0]);
        game.Tap("ClickerToggle");
        // Slow, but no slower than the other one in the end.
        (loom.Data.Level, bar.Data.Level) = (16, level);
        game.Pass(2);
        game.Tap("BusinessesToggle");
        game.Pass(2);
        var before = Colour();
        bar.Data.Level = laterLevel;
        game.Get<SoftCurrencyController>().Add(1);
        game.Pass(3);
        // The second pair checks the starting point: green just when the bar began above level 0.
        // Without it a colour that never changes at all would pass.
        Assert.Equal((before, before == Look.GreenFill), (Colour(), level > 0));
        // Who comes back finds what has become worth it.
        game.Tap("ClickerToggle");
        game.Pass(2);
        game.Tap("BusinessesToggle");
        game.Pass(2);
        Assert.Equal(Look.GreenFill, Colour());

        Fill Colour() => ColourOfStep(game, loom);
    }

    /// <summary>
    /// Needs the list to be built. Each child of the panel has to carry a BusinessCard, and Single
    /// throws unless exactly one card belongs to the business and holds exactly one step button.
    /// The business is compared by reference, so two of the same kind are not mixed up.
    /// </summary>
    private static Fill ColourOfStep(GameDriver game, IBusiness business) => game.Get<BusinessesController>().GetPanelsTransform().Children
        .Single(card => card.Get<BusinessCard>()!.Business == business).GetAllInChildren<StepButton>().Single().Node.Get<Panel>()!.Fill;

    /// <summary>The list was open all night.</summary>
    [Fact]
    public void Who_comes_back_to_a_minimised_game_finds_the_list_as_if_it_had_just_been_opened()
    {
        using var game = Rich(10_000_000);
        game.BuyBusiness("small_textile");
        game.BuyBusiness("small_catering");
        game.BuyBusiness("car_hire");
        var (loom, bar, rental) = (game.Businesses<Textile>()[0], game.Businesses<Catering>()[0], game.Businesses<CarRentalBusiness>()[0]);
        loom.Data.Level = 16;
        var (money, car) = (game.Get<SoftCurrencyController>(), rental.Models[0]);
        // Leaves two and a half car prices, which keeps the rental's quick step at a single car.
        money.Spend(game.Money() - car.Price * 5 / 2);
        game.Walk("BusinessesToggle", "Step");
        Assert.Equal((Look.FactFill, car.Price), (ColourOfStep(game, loom), rental.QuickStep!.Sum));

        bar.Data.Level = 17;
        money.Add(10_000_000_00);
        // The list is not closed and reopened here; only the absence can bring the new colour and
        // the larger sum, which was one car price before and has to exceed ten now.
        game.Away(36_000);
        game.Pass(3);
        Assert.Equal(Look.GreenFill, ColourOfStep(game, loom));
        Assert.True(rental.QuickStep!.Sum > 10 * car.Price);
    }

    /// <summary>
    /// The two amounts lie on either side of the sum at which the button turns green.
    /// </summary>
    [Theory, InlineData(900, false), InlineData(1_100, true)]
    public void The_way_to_a_new_business_shines_when_a_new_one_can_be_paid(int dollars, bool shines)
    {
        using var game = Rich(dollars);
        game.Walk("BusinessesToggle");
        Assert.Equal(shines ? Look.GreenFill : Look.PlainFill, game.Find("Create")!.Get<Panel>()!.Fill);
    }

    [Fact]
    public void The_way_to_a_new_business_begins_where_the_hand_left_it()
    {
        using var game = Rich(3_000);
        game.Walk("BusinessesToggle", "Create");
        Assert.NotNull(game.Find("Categories/Textile"));
        // Only not where nothing can be paid.
        game.Walk("Tiers/Segment 3");
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("Create");
        Assert.NotNull(game.Find("Categories/Textile"));
        game.Press(Key.Escape);
        game.Pass(1);
        // By now the dearest that can be paid stands elsewhere.
        game.Get<SoftCurrencyController>().Add(100_000_000_00);
        // The place left a moment ago wins over the dearest affordable one, although the money
        // would now pay for far more.
        game.Walk("Create");
        Assert.NotNull(game.Find("Categories/Textile"));
        game.Press(Key.Escape);
        game.Pass(1);
        // After this long the remembered place is forgotten, and the window opens where the new
        // money points, away from the textiles.
        game.Pass(700);
        game.Walk("Create");
        Assert.Null(game.Find("Categories/Textile"));
    }

    [Fact]
    public void A_car_dearer_than_the_best_that_takes_most_of_the_money_is_asked_about()
    {
        using var game = Rich(104_000);
        game.BuyBusiness("car_hire");
        var rental = Assert.Single(game.Businesses<CarRentalBusiness>());
        Assert.Equal("Otter", rental.BestModel!.Name);
        game.Walk("BusinessesToggle", "Test", "Buy", "Marten", "Bar/Buy");
        Assert.Empty(rental.Vehicles);
        // Max stands at five here, so one step down leaves four. They are bought without a
        // question, unlike the single dearer car before.
        game.Walk("No", "Otter", "Max", "MinusButton", "Bar/Buy");
        Assert.Equal(4, rental.Vehicles.Count);
    }

    [Fact]
    public void A_ship_for_most_of_the_money_is_asked_about_in_the_list_among_small_prices()
    {
        using var game = Rich(20_000_000);
        game.BuyBusiness("shipping_line");
        var line = Assert.Single(game.Businesses<Boating>());
        // Leaves one and a half ship prices, so one ship takes two thirds of the money. The line
        // already owns one ship, hence one vehicle before the answer and two after it.
        game.Get<SoftCurrencyController>().Spend(game.Money() - line.Models[0].Price * 3 / 2);
        game.Walk("BusinessesToggle", "Step");
        Assert.True(game.Shows("1 × Pelican"));
        Assert.Single(line.Vehicles);
        game.Walk("Yes");
        Assert.Equal(2, line.Vehicles.Count);
    }

    [Fact]
    public void A_quick_second_tap_buys_no_more_cars_for_the_places_that_are_left()
    {
        using var game = Rich(104_000);
        game.BuyBusiness("car_hire");
        game.Walk("BusinessesToggle");
        var step = game.Find("Step")!;
        // No time passes between these two taps, so the second has to be swallowed: three cars,
        // not five. A second later the same button buys the two that fill the remaining places.
        game.Tap(step);
        game.Tap(step);
        Assert.Equal(3, game.Businesses<CarRentalBusiness>()[0].Vehicles.Count);
        game.Pass(1);
        game.Tap(step);
        Assert.Equal(5, game.Businesses<CarRentalBusiness>()[0].Vehicles.Count);
    }

    [Fact]
    public void The_price_of_a_ship_in_the_list_does_not_grow_with_the_money()
    {
        using var game = Rich(20_000_000);
        game.BuyBusiness("shipping_line");
        var line = Assert.Single(game.Businesses<Boating>());
        game.Get<SoftCurrencyController>().Spend(game.Money() - line.Models[0].Price * 5 / 2);
        game.Walk("BusinessesToggle");
        // The money goes from 2.5 to 7.5 ship prices while the list is open. The step still buys
        // one ship, as it offered when the list was opened.
        game.Get<SoftCurrencyController>().Add(line.Models[0].Price * 5);
        game.Pass(7);
        game.Walk("Step");
        Assert.Equal(2, line.Vehicles.Count);
    }

    [Fact]
    public void A_tap_in_the_list_buys_no_more_ships_than_the_one_before_it_and_says_how_many()
    {
        using var game = Rich(20_000_000);
        game.BuyBusiness("shipping_line");
        var line = Assert.Single(game.Businesses<Boating>());
        var (money, ship) = (game.Get<SoftCurrencyController>(), line.Models[0].Price);
        money.Spend(game.Money() - ship * 5 / 2);
        game.Walk("BusinessesToggle");
        Assert.DoesNotContain("×", About());
        money.Add(ship * 10);
        game.Walk("Step");
        // However slow the next tap, and however rich the player is by then.
        money.Add(ship * 1000);
        game.Pass(70);
        Assert.DoesNotContain("×", About());
        var before = game.Money();
        game.Walk("Step");
        Assert.Equal(3, line.Vehicles.Count);
        // Income earned during the walk may hide part of the price, so the range has room below;
        // its upper end rules out a second ship.
        Assert.InRange(before - game.Money(), 1, ship);

        // Who comes back later finds what fills the places.
        money.Spend(game.Money() - ship * 10);
        game.Walk("ClickerToggle");
        game.Pass(70);
        game.Walk("BusinessesToggle");
        // The label contains non-breaking spaces, which are turned into plain ones to match the
        // literal. Two more ships on top of three make the five checked below.
        Assert.StartsWith("×2 · + $", About().Replace((char)0xA0, ' '));
        game.Walk("Step");
        Assert.Equal(5, line.Vehicles.Count);

        string About() => game.Find("Step")!.GetAllInChildren<Text>().Last().Content;
    }

    [Fact]
    public void A_film_is_collected_and_the_next_one_begun_without_opening_the_studio()
    {
        using var game = Rich(100_000_000);
        game.BuyBusiness("film_studio");
        var studio = Assert.Single(game.Businesses<Cinema>());
        game.Walk("BusinessesToggle", "Step", "Start");
        var film = Assert.Single(studio.Data.Projects);
        film.IsCompleted = true;
        game.Pass(2);
        var before = game.Money();
        game.Walk("Step");
        // The gain may fall short of the price by up to 100_00 but not exceed it, so the film
        // cannot have been paid out twice.
        Assert.InRange(game.Money() - before, film.Price - 100_00, film.Price);
        game.Pass(1);
        game.Walk("Accept", "Step", "Start");
        // Single together with NotSame shows that the collected film has left the list and a new
        // one has replaced it.
        Assert.NotSame(film, Assert.Single(studio.Data.Projects));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_upgrade_that_takes_far_longer_to_earn_its_price_does_not_shine()
    {
        using var game = Rich(10_000);
        game.BuyBusiness("small_textile");
        game.Pass(1);
        var businesses = game.Get<BusinessesController>();
        // With the same last argument, the first offer stands at 400 / 100 = 4 and the second at
        // 4_000 / 100 = 40, ten times as long to earn back.
        Assert.True(businesses.IsWorthIt(new(400, () => "", 100)));
        Assert.False(businesses.IsWorthIt(new(4_000, () => "", 100)));
        // Nor while the good one is under way.
        EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>(game.Businesses<Textile>()[0]);
        EventManagerWithContextClean.Trigger<UpdateBusinessesAlertsSignal>();
        Assert.False(businesses.IsWorthIt(new(4_000, () => "", 100)));
    }

    [Fact]
    public void One_more_of_a_kind_that_was_bought_elsewhere_shows_itself()
    {
        using var game = Rich(1_000_000);
        // The first one gets its own name, so the name looked for at the end tells which of the
        // two looms has been opened.
        game.BuyBusiness("small_textile", "First");
        EventManagerWithContextClean.Trigger<CreateBusinessSignal, BusinessDto>(game.Get<BusinessesController>().GetBusinessDto("small_textile")!);
        game.Pass(1);
        game.Walk("Buy");
        Assert.NotNull(game.Find("TextileView"));
        Assert.True(game.Shows(game.Businesses<Textile>()[1].GetDisplayName()));
    }

    [Fact]
    public void What_cannot_grow_is_boosted_from_the_list_and_not_by_a_hand_that_taps_on()
    {
        using var game = Rich(1_000_000);
        game.BuyBusiness("small_textile");
        var loom = Assert.Single(game.Businesses<Textile>());
        var tickets = game.Get<SkipItCurrencyController>();
        tickets.Add(3, SkipItType.Paid);
        // One upgrade short of the top, so the first tap starts the last one. The loop's bound of
        // 2000 taps, or 600 seconds, only keeps a stuck upgrade from running forever; the check
        // after it would then fail.
        loom.Data.Level = loom.Dto.Levels.Count - 2;
        game.Tap("BusinessesToggle");
        game.Pass(2);
        var place = game.Find("Step")!.ToWorld(game.Find("Step")!.Rect.Center);
        // Impatient until the last level is there.
        for (var taps = 0; taps < 2000 && !loom.IsTopLevel; taps++)
        {
            game.Tap(place);
            game.Pass(0.3);
        }
        game.Tap(place);
        // All three tickets are left: the tap that came right after the last level did not start a
        // boost. Only the one after four seconds of rest spends a ticket.
        Assert.Equal((true, 3), (loom.IsTopLevel, (int)tickets.Value));
        game.Pass(4);
        game.Walk("Step");
        game.SkipBreak();
        Assert.Equal((true, 2), (loom.Boost != null, (int)tickets.Value));
    }

    [Fact]
    public void Work_is_finished_from_the_list_and_not_by_a_hand_that_taps_on()
    {
        using var game = Rich(1_000_000);
        game.BuyBusiness("textile");
        var mill = Assert.Single(game.Businesses<Textile>());
        game.Walk("BusinessesToggle");
        // Three seconds of tapping: the first tap starts the upgrade, and the others may not fall
        // through to the offer to finish it.
        for (var taps = 0; taps < 10; taps++)
        {
            game.Tap("Step");
            game.Pass(0.3);
        }
        Assert.Equal((true, false), (mill.IsUpgrading, game.Shows("Leave without the reward")));
        game.Pass(1);
        var tickets = game.Get<SkipItCurrencyController>();
        tickets.Add(3, SkipItType.Paid);
        game.Tap("Step");
        game.Pass(0.4);
        // The hand is on its way down the list.
        game.Tap("Accept");
        game.Pass(5.6);
        // Levels count from zero, so one finished upgrade reads as 2 here. The tickets are still
        // three, so the finish did not cost one.
        Assert.Equal((false, 2, 3), (mill.IsUpgrading, mill.Data.Level + 1, (int)tickets.Value));
    }
}
