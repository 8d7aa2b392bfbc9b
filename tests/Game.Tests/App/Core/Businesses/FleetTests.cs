using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Engine;
using Utils.Timer;
using Xunit;
using static App.Core.Currency.SoftCurrencyFormatter;
using static Driver.Possessions;

namespace Game.Tests;

/// <summary>Cars and ships for rent.</summary>
public class FleetTests
{
    private const long Hour = 3600;

    private static T Found<T>(GameDriver game, string type, string name = "Test") where T : Fleet
    {
        game.BuyBusiness(type, name);
        return game.Businesses<T>()[^1];
    }

    private static void Buy(CarRentalBusiness rental, string model, int count = 1) =>
        EventManagerWithContextClean.Trigger<RentalCarBuySignal, RentalCarBuyInfo>(new(rental, rental.Models.First(car => car.Name == model), count));

    private static void Buy(Boating line, string model, int count = 1) =>
        EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(line, line.Models.First(boat => boat.Name == model), count));

    [Fact]
    public void Cars_are_bought_and_used_up_by_tapping()
    {
        using var game = Rich(10_000);
        game.Walk("BusinessesToggle", "Create", "CarRental", "Buy");
        var rental = Assert.Single(game.Businesses<CarRentalBusiness>());
        Assert.Equal((game.PriceOf("car_hire"), 0), (rental.GetCapitalization(), rental.GetIncome()));
        var (first, left) = (rental.Models[0], game.Money());

        // A window opens with nothing chosen.
        game.Walk(rental.GetDisplayName(), "Buy");
        Assert.Null(game.Find("Bar/Row/Buy"));
        game.Walk("Pip", "PlusButton");
        Assert.True(game.Shows(Money.Format(2 * first.Price)));
        // Impatient.
        game.Tap("Bar/Row/Buy");
        if (game.Find("Bar/Row/Buy") is { } button) game.Tap(button);
        game.Pass(1);
        Assert.Equal((2, left - 2 * first.Price, 2 * first.Income), (rental.Vehicles.Count, game.Money(), rental.GetIncome()));
        Assert.Equal(2, game.Shown.Count(node => node.Name == "Vehicle"));
        Assert.True(game.Shows(Money.Format(2 * first.Income)));

        game.Pass(2 * Hour - 60);
        game.Walk("Park");
        Assert.Equal(2, game.Texts.Count(text => text == "Pip"));
        game.Pass(70);
        Assert.Equal((0, 0), (rental.Vehicles.Count, rental.GetIncome()));
        Assert.True(game.Shows("No cars yet"));
        Assert.DoesNotContain(game.Texts, text => text.Contains("not found"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_bar_follows_the_money_and_the_free_places()
    {
        using var game = Rich(1_035_000);
        game.Get<SoftCurrencyController>().Add(game.PriceOf("car_hire"));
        var rental = Found<CarRentalBusiness>(game, "car_hire", "Nimble Keys");
        game.Walk("BusinessesToggle", "Nimble Keys", "Buy");
        string Count() => game.Find("Count")!.Get<Text>()!.Content;
        bool CanTap(string button) => game.Find(button)!.Get<Button>()!.Interactable;
        game.Walk("Heron");
        Assert.Equal("1", Count());
        game.Walk("Max");
        Assert.Equal(("2", false), (Count(), CanTap("PlusButton")));
        Assert.True(game.Shows("$ 1 000 000,00"));
        game.Get<SoftCurrencyController>().Spend(100_000_00);
        Assert.Equal("1", Count());
        game.Get<SoftCurrencyController>().Spend(500_000_00);
        game.Pass(1);
        Assert.Null(game.Find("Bar/Row/Buy"));

        game.Walk("Pip", "Max");
        Assert.Equal("5", Count());
        Buy(rental, "Pip", 5);
        game.Pass(1);
        game.Walk("Buy", "Pip");
        Assert.Equal(("0", false, false, false), (Count(), CanTap("Bar/Row/Buy"), CanTap("PlusButton"), CanTap("Max")));
        game.Walk("More");
        Assert.Null(game.Find("Bar/Row/Buy"));
    }

    [Theory]
    [InlineData(24, -1, 2)] // seconds in hours: lives on, no boost
    [InlineData(24, 1, 3)] // a boost that ended an hour ago
    [InlineData(-0.5, -1, 1.5)] // ended half an hour ago
    [InlineData(-0.5, 1, 2)] // the boosted time is counted back from now
    [InlineData(-3, 0, 0)] // was over before
    [InlineData(24, 0, 4)] // boosted all the time
    public void Two_hours_away_pay_for_what_lived(double carEndsIn, double boostEndedAgo, double hoursPaid)
    {
        using var game = Rich(1_000_000);
        var rental = Found<CarRentalBusiness>(game, "car_hire");
        Buy(rental, "Marten");
        var now = TimeMaster.UnixNow;
        rental.Data.Boosts!.Clear();
        if (boostEndedAgo >= 0) rental.Data.Boosts.Add(new BusinessBoost { StartDate = 0, EndDate = now - (long)(boostEndedAgo * Hour), Percent = 100 });
        rental.Vehicles[0].DestroyDate = now + (long)(carEndsIn * Hour);
        Assert.Equal(new BigInteger(hoursPaid * 25_920_00), rental.GetOfflineIncome(now, now - 2 * Hour));
    }

    [Fact]
    public void In_a_night_each_car_earns_until_its_own_end()
    {
        using var game = Rich(2_000_000);
        var rental = Found<CarRentalBusiness>(game, "car_hire");
        Buy(rental, "Pip", 2);
        Buy(rental, "Marten");
        Buy(rental, "Heron");
        game.Away(0);
        var before = game.Money();
        game.Restart(10 * Hour);
        game.Play();
        rental = Assert.Single(game.Businesses<CarRentalBusiness>());
        Assert.Equal(["Heron"], rental.Vehicles.Select(car => car.Name));
        Assert.Equal(39_600_00, rental.GetIncome());
        // Two hours, eight hours, the whole night.
        BigInteger expected = 2 * 2 * 2_160_00 + 8 * 25_920_00 + 10 * 39_600_00;
        Assert.InRange(game.Money() - before, expected - 20_00, expected + 39_600_00 * 20 / Hour);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void More_places_are_paid_once_and_come_once()
    {
        using var game = Rich(20_000_000);
        var rental = Found<CarRentalBusiness>(game, "car_hire", "Nimble Keys");
        game.Walk("BusinessesToggle", "Nimble Keys");
        var before = game.Money();
        var signal = new CarRentalUpgradeClickInfo(rental, rental.Upgrades[0]);
        game.Tap("Upgrade");
        EventManagerWithContextClean.Trigger<CarRentalUpgradeClickSignal, CarRentalUpgradeClickInfo>(signal);
        var price = rental.Upgrades[0].Price;
        Assert.Equal((price, game.PriceOf("car_hire") + price), (before - game.Money(), rental.GetCapitalization()));

        // It ends by itself while the player takes a break for it.
        game.Pass(4 * Hour - 5);
        EventManagerWithContextClean.Trigger<CarRentalSkipUpgradeSignal, IBusiness>(rental);
        game.Pass(11);
        Assert.Equal((6, false), (rental.Capacity, rental.IsUpgrading));
        // The next one costs the same.
        Assert.True(game.Shows(Money.FormatWithStrip(price)));

        EventManagerWithContextClean.Trigger<CarRentalUpgradeClickSignal, CarRentalUpgradeClickInfo>(signal);
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Pass(1);
        game.Tap("Skip");
        Assert.Equal((7, false, game.PriceOf("car_hire") + 2 * price), (rental.Capacity, rental.IsUpgrading, rental.GetCapitalization()));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Quick_taps_on_a_new_place_cost_no_ticket()
    {
        using var game = Rich(100_000_000);
        var line = Found<Boating>(game, "shipping_line", "Grey Cargo");
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Grey Cargo", "CloseButton");
        var place = game.Find("Upgrade")!.ToWorld(game.Find("Upgrade")!.Rect.Center);
        for (var i = 0; i < 20; i++)
        {
            game.Tap(place);
            game.Pass(0.15);
        }
        Assert.Equal((true, false), (line.IsUpgrading, game.Shows("Leave without the reward")));
        game.Walk("Skip");
        Assert.Equal((4, 6), ((int)game.Get<SkipItCurrencyController>().Value, (int)line.Capacity));
    }

    [Fact]
    public void Two_fleets_of_a_kind_never_mix()
    {
        using var game = Rich(1_000_000);
        var (one, other) = (Found<CarRentalBusiness>(game, "car_hire", "Nimble Keys"), Found<CarRentalBusiness>(game, "car_hire", "Sunny Mile"));
        game.Walk("BusinessesToggle", "Nimble Keys", "Buy", "Pip", "Bar/Row/Buy", "Close", "Sunny Mile");
        Assert.Equal((1, 0), (one.Vehicles.Count, other.Vehicles.Count));
        Assert.DoesNotContain(game.Shown, node => node.Name == "Vehicle");
        game.Walk("Buy", "Otter", "Max", "Bar/Row/Buy");
        Assert.Equal((1, 5), (one.Vehicles.Count, other.Vehicles.Count));
        // More than there is room for, from a window that is late.
        Buy(other, "Pip");
        Buy(one, "Pip", 5);
        Buy(one, "Pip", -1);
        Assert.Equal((1, 5), (one.Vehicles.Count, other.Vehicles.Count));
        one.AddBoost(new BusinessBoost { EndDate = TimeMaster.UnixNow + Hour, Percent = 100 });
        Assert.Equal((4_320_00, 54_000_00), (one.GetIncome(), other.GetIncome()));
    }

    [Fact]
    public void Ships_are_counted_by_their_types()
    {
        using var game = Rich(100_000_000);
        var line = Found<Boating>(game, "shipping_line", "Gull Lines");
        var changes = 0;
        line.AddActiveBoatsChangedListener(() => changes++);
        Buy(line, "Pelican", 3);
        Buy(line, "Leviathan");
        Assert.Equal((4, 3, 1, 0), (changes, Count("shipping/tip1"), Count("shipping/tip5"), Count("shipping/tip2")));
        foreach (var boat in line.Vehicles.Take(2)) (boat.CreateDate, boat.DestroyDate) = (boat.CreateDate - Hour, boat.CreateDate);
        Assert.Equal((4, 1), (changes, Count("shipping/tip1")));
        game.Pass(3);
        Assert.Equal((5, 2), (changes, line.Vehicles.Count));

        game.Walk("BusinessesToggle", "Gull Lines", "Park", "Income ↓");
        Assert.True(game.Shows("Container ship"));
        Assert.Equal(["Leviathan", "Pelican"], game.Shown.Where(node => node.Name == "Name").Select(node => node.Get<Text>()!.Content).TakeLast(2));
        Assert.DoesNotContain(game.Texts, text => text.Contains("not found"));
        Assert.Empty(game.Errors);

        int Count(string type) => line.CountActiveBoats(boat => boat.Type == type);
    }

    [Fact]
    public void A_model_that_is_gone_stops_nothing()
    {
        using var game = Rich(1_000_000);
        var rental = Found<CarRentalBusiness>(game, "car_hire", "Nimble Keys");
        Buy(rental, "Pip");
        Buy(rental, "Otter");
        rental.Vehicles[0].Name = "Dodo";
        game.Restart(60);
        game.Play();
        rental = game.Businesses<CarRentalBusiness>()[0];
        Assert.Equal((2, 10_800_00), (rental.Vehicles.Count, rental.GetIncome()));
        game.Walk("BusinessesToggle", "Nimble Keys", "Park");
        Assert.True(game.Shows("Dodo"));
        game.Away(4 * Hour);
        game.Pass(2);
        Assert.Equal("Otter", Assert.Single(rental.Vehicles).Name);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_empty_park_leads_to_its_first_car()
    {
        using var game = Rich(1_000_000);
        Found<CarRentalBusiness>(game, "car_hire", "Nimble Keys");
        game.Walk("BusinessesToggle", "Nimble Keys", "Park", "Nothing/Buy", "Otter", "Bar/Row/Buy");
        Assert.True(game.IsReachable(game.Find("Vehicles")!.GetInChildren<VehicleRow>()!.Node));
        Assert.False(game.Shows("No cars yet"));
        Assert.Empty(game.Errors);
    }
}
