/*
 * Plays the life of an estate, from its price and rent to purchase, building, sale, absence and
 * raid. Rich starts a game with a given sum, and each test disposes of its own game. Buy, Sell and
 * Build send the signals directly where the windows do not matter, while the other tests walk and
 * tap through map, list and panels. Results are read from EstateController, from the money and
 * from the nodes on screen. Amounts are whole cents, and as rent comes in while a game runs, sums
 * of money are mostly checked as ranges.
 */
using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Estates;
using Common.EventManager;
using Driver;
using Newtonsoft.Json;
using OrvexPlugins.Localization;
using ResourceManager;
using SkiaSharp;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public class EstateTests
{
    /// <summary>
    /// Takes dollars and adds cents. The game has to be playing before its controller is asked for,
    /// and the caller must dispose of it.
    /// </summary>
    private static GameDriver Rich(BigInteger dollars)
    {
        var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        return game;
    }

    private static BigInteger Money(GameDriver game) => game.Money();
    /// <summary>
    /// The three helpers go past the windows, so they also work while no estate view is open.
    /// </summary>
    private static void Buy(string id) => EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(id);
    private static void Sell(string id) => EventManagerWithContextClean.Trigger<EstateSellSignal, string>(id);
    private static void Build(string id, string upgrade) =>
        EventManagerWithContextClean.Trigger<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(new(id, upgrade, 0));

    // ---- rules

    private static EstateInfo Estate(long price, params double[] coefficients)
    {
        // Each coefficient becomes one upgrade whose id is its position, and the price is given in
        // dollars. No game is needed for these rules.
        var upgrades =
            coefficients.Select((coefficient, i) => JsonConvert.DeserializeObject<EstateUpgradeDto>($$"""{"id": "{{i}}", "coefficient": {{coefficient}}}""")!);
        var estate = JsonConvert.DeserializeObject<EstateDto>($$"""{"price": {{price}}}""")!;
        return new EstateInfo(estate, new EstateCountryDto(),
            [.. upgrades.Select(upgrade => new EstateUpgradeInfo(upgrade, estate))]);
    }

    /// <summary>
    /// An hour brings price * 100 / 6329 in cents, cut to a whole cent: 63 dollars are 6,300 cents,
    /// 630,000 / 6329 is 99.5, and 99 remain.
    /// </summary>
    [Theory]
    [InlineData(1_000_000, 1_580_028)]
    [InlineData(63, 99)]
    public void Rent_is_a_fixed_share_of_the_price(long price, long cents) => Assert.Equal(cents, Estate(price).IncomePerHour);

    [Fact]
    public void What_was_built_is_part_of_the_price()
    {
        // An upgrade costs the price divided by its coefficient: 10,000 cents / 3 = 3,333 and
        // 10,000 / 10 = 1,000.
        var estate = Estate(100, 3, 10);
        Assert.Equal([3_333, 1_000], estate.Upgrades.Select(upgrade => (int)upgrade.Price));
        estate.Upgrades[0].IsPurchased = true;
        Assert.Equal(13_333, estate.Price);
        // Selling returns 88 percent of the price with what was built, cut to a cent: 13,333 *
        // 0.88 = 11,733.04.
        Assert.Equal(11_733, estate.SellPrice);
        Assert.False(estate.IsFullUpgrade);
        // An estate without upgrades counts as fully built, as there is nothing left to buy.
        Assert.True(Estate(100).IsFullUpgrade);
    }

    [Fact]
    public void Every_shipped_estate_is_complete()
    {
        using var game = Rich(0);
        var estates = game.Get<EstateController>().Estates;
        // Equal counts show that no entry of the configuration got lost on the way to the
        // controller.
        Assert.Equal(ShippedContent.Configuration("EstateDtoJson")!["estates"]!.Count(), estates.Count);
        foreach (var estate in estates)
        {
            Assert.True(
                estate.Estate.IconSprite != null && estate.Country.IconSprite != null && estate.Upgrades.All(upgrade => upgrade.Upgrade.IconSprite != null),
                $"{estate.Location} lacks a picture");
            // The order counts too, since sequences are compared item by item.
            Assert.Equal(estate.Estate.Upgrades, estate.Upgrades.Select(upgrade => upgrade.Upgrade.Id));
            Assert.All(estate.Upgrades, upgrade => Assert.NotEqual("", LocalizeStub.Localize(upgrade.Upgrade.Description)));
            Assert.NotEqual("", LocalizeStub.Localize(estate.Country.LocalizationKey));
            // The city must have the very position of the estate, not one near it, so both have to
            // be changed together in the configuration.
            Assert.Contains(estate.Country.Cities, city => city.Name == estate.Estate.City && city.Position == estate.Estate.Position);
            Assert.NotNull(AssetCatalog.Current.Load<Template>(estate.Country.Map));
        }
    }

    // ---- by tapping

    [Fact]
    public void The_first_flat_is_found_on_the_map_bought_improved_and_sold_by_tapping()
    {
        using var game = Rich(300_000);
        var estates = game.Get<EstateController>();
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal");
        game.Walk("faro");
        Assert.True(game.Shows("Faro, Portugal"));
        // Faro costs 250,000 dollars, and 25,000,000 * 100 / 6329 gives 395,007 cents an hour.
        Assert.True(game.Shows("$ 3 950,07"));
        game.Walk("Buy");
        Assert.Equal(1, estates.GetOwnedEstateCount());
        Assert.Equal(395_007, estates.GetIncomePerHour());
        // Of 30,000,000 cents 5,000,000 are left. The upper end leaves room for the rent that
        // comes in during the walk.
        Assert.InRange(Money(game), 5_000_000, 5_010_000);

        game.Walk("faro", "Inspect", "new_kitchen");
        // The kitchen costs a sixteenth of the price, 1,562,500 cents, and adds as much to the
        // value.
        Assert.Equal(26_562_500, estates.GetOwnedEstateValue());
        game.Walk("Sell");
        Assert.Equal(0, estates.GetOwnedEstateCount());
        // 50,000 were left: 15,625 went into the kitchen, 88 percent of all came back.
        Assert.InRange(Money(game), 3_437_500 + 23_375_000, 3_437_500 + 23_375_000 + 20_000);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_estate_that_was_bought_is_no_longer_for_sale_on_map_and_list()
    {
        using var game = Rich(300_000);
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "nazare");
        // The sign for enough money is searched below the node of the estate, so the signs of its
        // neighbours do not count.
        bool IsAffordable(string id) => game.Shown.Any(node => node.Name == "Enough" && node.Path.Contains($"/{id}/"));
        // The panel of nazare is open after the walk and has to be closed before the map can be
        // tapped again.
        game.Press(Engine.Key.Escape);
        game.Pass(1);
        Assert.True(IsAffordable("nazare") && IsAffordable("aveiro"));
        game.Walk("nazare", "Buy");
        Assert.True(!IsAffordable("nazare") && IsAffordable("aveiro"));

        // The second page is the list, and the third segment of its filter shows what is still for
        // sale. Therefore aveiro has to vanish from it once it is bought.
        game.Walk("Pages/Segment 2", "Filter/Segment 3", "aveiro", "Buy");
        Assert.Null(game.Find("aveiro"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Every_owned_estate_on_which_something_can_be_built_is_counted()
    {
        using var game = Rich(10_000_000);
        int Count() => game.Get<EstateController>().GetAvailableAlertCount(isForceOpen: true);
        Assert.Equal(0, Count());
        foreach (var estate in new[] { "nazare", "faro", "lisbon" }) Buy(estate);
        Assert.Equal(3, Count());
        foreach (var upgrade in new[] { "new_kitchen", "roof_terrace", "garage", "solar_roof" }) Build("nazare", upgrade);
        // Nazare has all four upgrades now and drops out of the count, although it is still owned.
        Assert.Equal(2, Count());
        // Enough for a kitchen in Faro, and for nothing in Lisbon.
        game.Get<SoftCurrencyController>().Spend(Money(game) - 16_000_00);
        // The kitchen in Faro costs 15,625 dollars, within the 16,000 that are left. In Lisbon the
        // new_sign alone would cost 41,875.
        Assert.Equal(1, Count());

        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "Pages/Segment 2");
        Assert.Equal(["faro"], Marked("EstatesWindow"));
        game.Walk("faro");
        Assert.Equal(["new_kitchen"], Marked("EstateSellWindow"));

        // The mark sits two levels below the row it belongs to, so the name of its grandparent is
        // the id of the estate or upgrade. If the row is built differently, this has to change
        // with it.
        string[] Marked(string window) => [.. game.Shown.Where(node => node.Name == "Available" && node.Path.Contains(window)).Select(node => node.Parent!.Parent!.Name)];
    }

    [Fact]
    public void A_tap_beside_an_estate_on_the_map_only_closes_its_panel()
    {
        using var game = Rich(300_000);
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal");
        // Porto is itself an estate, yet a tap on it while Faro's panel is open must only close
        // that panel. The button in the head has to do the same.
        foreach (var beside in new[] { "porto", "Head/Close" })
        {
            game.Walk("faro", beside);
            Assert.Null(game.Find("EstateBuyPanel"));
            Assert.NotNull(game.Find("EstatesWindow"));
        }
        // With no panel in the way the same tap now opens Porto.
        game.Walk("porto");
        Assert.True(game.Shows("Porto, Portugal"));
    }

    [Fact]
    public void Back_leads_from_an_estate_to_its_map_and_then_out()
    {
        using var game = Rich(300_000);
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "faro");
        // One press may close only one level, so the state is checked after each. The time that
        // passes lets the window close.
        void Back()
        {
            game.Press(Engine.Key.Escape);
            game.Pass(1);
        }
        Back();
        Assert.Null(game.Find("EstateBuyPanel"));
        Assert.NotNull(game.Find("EstatesWindow"));
        Back();
        Assert.Null(game.Find("EstatesWindow"));
    }

    [Fact]
    public void Double_clicks_never_buy_twice_or_the_wrong_thing()
    {
        using var game = Rich(10_000_000);
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "faro");
        // No time is passed between the two taps, so the second comes before the purchase has
        // played out on screen.
        game.Tap("Buy");
        game.Tap("Buy");
        game.Pass(1);
        game.Walk("faro", "Inspect");
        // Dividing and multiplying by 10,000 cuts off the little rent that has come in:
        // 975,004,321 would become 975,000,000. A second purchase would have left 950,000,000.
        Assert.Equal(975_000_000, Money(game) / 10_000 * 10_000);

        var kitchen = game.Find("new_kitchen")!;
        // The place is noted once, because the taps have to hit the same spot even if the rows
        // change. A row moving up under the pointer would be built by mistake and raise the value
        // below.
        var place = kitchen.ToWorld(kitchen.Rect.Center);
        for (var i = 0; i < 3; i++) game.Tap(place);
        game.Pass(1);
        Assert.Equal(25_000_000 + 1_562_500, game.Get<EstateController>().GetOwnedEstateValue());

        game.Tap("Sell");
        game.Tap("Sell");
        game.Pass(1);
        Assert.Equal(0, game.Get<EstateController>().GetOwnedEstateCount());
        // Only one sale is paid: 88 percent of 26,562,500 is 23,375,000. The kitchen was paid for
        // before, and the upper end leaves room for rent.
        Assert.InRange(Money(game), 975_000_000 - 1_562_500 + 23_375_000, 975_000_000 - 1_562_500 + 23_375_000 + 20_000);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_builds_one_thing_after_the_other_finds_each_where_he_has_read_it()
    {
        using var game = Rich(10_000_000);
        Buy("faro");
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "faro", "Inspect");
        // All places are read before anything is built, as a player would remember them.
        Vector2[] places = [.. new[] { "new_kitchen", "roof_terrace", "garage" }.Select(game.Find).Select(node => node!.ToWorld(node.Rect.Center))];
        // The second tap falls on the row that was just built and must do nothing. The third finds
        // the garage at its old place only if the rows have not closed up.
        foreach (var place in new[] { places[1], places[1], places[2] })
        {
            game.Tap(place);
            game.Pass(2);
        }
        var built = game.Get<EstateController>().Estates.First(estate => estate.Estate.Id == "faro").Upgrades.Where(upgrade => upgrade.IsPurchased);
        Assert.Equal(["roof_terrace", "garage"], built.Select(upgrade => upgrade.Upgrade.Id));
        game.Press(Engine.Key.Escape);
        game.Pass(1);
        game.Walk("faro", "Inspect");
        // Once the window is opened anew, the built rows are gone and the kitchen stands right
        // above the solar roof. Their distance is then that of two neighbouring rows, as between
        // the first two places.
        Assert.Equal(places[0].Y - places[1].Y, Y("new_kitchen") - Y("solar_roof"), 1f);

        float Y(string name) => game.Find(name)!.ToWorld(game.Find(name)!.Rect.Center).Y;
    }

    [Fact]
    public void Nothing_moves_under_the_second_click_of_the_player_who_completes_an_estate()
    {
        using var game = Rich(10_000_000);
        Buy("faro");
        // Three of four upgrades are built by signal, so that the first tap below completes the
        // estate.
        foreach (var upgrade in new[] { "new_kitchen", "roof_terrace", "garage" }) Build("faro", upgrade);
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "faro", "Inspect");
        var last = game.Find("solar_roof")!;
        var place = last.ToWorld(last.Rect.Center);
        // The first tap builds, and three more hit the same place. If a button to sell moved
        // there, the estate would no longer be owned afterwards.
        for (var i = 0; i < 4; i++)
        {
            game.Tap(place);
            game.Pass(0.5);
        }
        Assert.True(game.Get<EstateController>().Estates.First(estate => estate.Estate.Id == "faro") is { IsOwned: true, IsFullUpgrade: true });
        // The finished row stays until the window is closed and is left out only when it is opened
        // again.
        Assert.NotNull(game.Find("solar_roof"));
        game.Press(Engine.Key.Escape);
        game.Pass(1);
        game.Walk("faro", "Inspect");
        Assert.Null(game.Find("solar_roof"));
    }

    [Fact]
    public void All_that_can_be_built_is_seen_on_the_house()
    {
        using var game = Rich(0);
        foreach (var estate in game.Get<EstateController>().Estates)
        {
            // The set begins with the bare house. Upgrades are then marked as bought in their
            // listed order without being taken back, so each picture shows one more than the last,
            // and Add answers false if it looks like an earlier one.
            var pictures = new HashSet<string> { Drawn(estate.Picture!) };
            foreach (var upgrade in estate.Upgrades)
            {
                upgrade.IsPurchased = true;
                Assert.True(pictures.Add(Drawn(estate.Picture!)), $"{upgrade.Upgrade.Id} in {estate.Estate.Id}");
            }
        }

        // Drawn small into memory and turned into text, two pictures are equal exactly when all
        // their bytes are.
        static string Drawn(Engine.Sprite picture)
        {
            using var small = new SKBitmap(64, 64);
            using (var canvas = new SKCanvas(small)) picture.Draw(canvas, SKRect.Create(64, 64), SKColors.White);
            return Convert.ToBase64String(small.Bytes);
        }
    }

    [Fact]
    public void An_estate_that_is_too_dear_can_be_bought_as_soon_as_the_money_is_there()
    {
        using var game = Rich(100);
        // Faro is tapped twice with only 100 dollars at hand, and no window to buy it may open.
        // The 300,000 dollars added afterwards are enough, without leaving the list.
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "Pages/Segment 2", "faro", "faro");
        Assert.Null(game.Find("EstateBuyWindow"));
        game.Get<SoftCurrencyController>().Add(30_000_000);
        game.Walk("faro", "Buy");
        Assert.Equal(1, game.Get<EstateController>().GetOwnedEstateCount());
    }

    [Fact]
    public void The_list_is_filtered_and_sorted_by_what_the_estates_cost_at_first()
    {
        using var game = Rich(10_000_000);
        Buy("faro");
        Buy("evora");
        foreach (var upgrade in new[] { "new_kitchen", "roof_terrace", "garage", "solar_roof" }) Build("faro", upgrade);
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal", "Pages/Segment 2");
        // Only active panels count, since the filter hides panels that may still be among the
        // children.
        string[] Listed() => [.. game.Get<EstatesWindow>().Node.GetAllInChildren<EstatePanel>(includeInactive: false).Select(panel => panel.Node.Name)];
        // Cheapest first, and evora keeps its place between faro and coimbra though four upgrades
        // have raised its price.
        Assert.Equal(["nazare", "aveiro", "faro", "evora", "coimbra", "braga", "setubal", "porto", "lisbon", "braganca"], Listed());
        game.Walk("Filter/Segment 2", "price ↓");
        // The second segment shows what is owned, now with the dearest first.
        Assert.Equal(["evora", "faro"], Listed());
        Sell("evora");
        // The list follows the signal at once; no frame is run between sale and check.
        Assert.Equal(["faro"], Listed());
        Sell("faro");
        Assert.Empty(Listed());
        game.Walk("Filter/Segment 3");
        // The chosen order outlasts the change of filter, so this is the first list turned round.
        Assert.Equal(["braganca", "lisbon", "porto", "setubal", "braga", "coimbra", "evora", "faro", "aveiro", "nazare"], Listed());
    }

    // ---- time

    [Theory]
    [InlineData(3600)]
    [InlineData(7 * 24 * 3600)]
    public void Rent_comes_in_for_the_whole_time_away(int seconds)
    {
        using var game = Rich(1_000_000);
        Buy("lisbon");
        Build("lisbon", "new_sign");
        // Price and new_sign together give 71,187,500 cents and a rent of 1,124,782 an hour. The
        // long is needed because the product by 100 is beyond the range of an int.
        var rent = (67_000_000 + 4_187_500) * 100L / 6329;
        // The time is spent once with the game left in the background and once between two starts;
        // both have to pay the same.
        foreach (var leave in new Action[] { () => game.Away(seconds), () => { game.Restart(seconds); game.Play(); } })
        {
            var before = Money(game);
            leave();
            // At least the time away is paid, and at most 30 seconds more for the play around it.
            // Unlike the prices of shares, rent has no limit of half an hour.
            Assert.InRange(Money(game) - before, rent * seconds / 3600, rent * (seconds + 30) / 3600);
        }
        Assert.Equal(1, game.Get<EstateController>().GetOwnedEstateCount());
        Assert.True(game.Get<EstateController>().TotalIncome >= 2 * rent * seconds / 3600);
    }

    [Fact]
    public void What_was_built_stays_when_an_estate_is_sold_and_comes_back()
    {
        using var game = Rich(1_000_000);
        Buy("faro");
        Build("faro", "solar_roof");
        Sell("faro");
        game.Restart();
        game.Play();
        var before = Money(game);
        Buy("faro");
        // The solar roof, worth 5,000,000, is still there after sale and restart and is paid again
        // with the house of 25,000,000. No time passes between the two readings, so the sum is
        // exact.
        Assert.Equal(30_000_000, before - Money(game));
        Assert.Equal(30_000_000L * 100 / 6329, game.Get<EstateController>().GetIncomePerHour());
        // Both purchases are counted, 25,000,000 and 30,000,000, but not what was spent on
        // building the roof.
        Assert.Equal(55_000_000, game.Get<EstatesData>().MoneySpent);
    }

    [Fact]
    public void A_raid_stops_the_rent_at_its_moment_until_the_fine_is_paid()
    {
        using var game = Rich(1_000_000);
        var estates = game.Get<EstateController>();
        var changes = 0;
        estates.RaidLock.OnChangeReady += () => changes++;
        // There is nothing to raid while no estate is owned.
        Assert.False(estates.RaidLock.IsReadyToLock);
        Buy("lisbon");
        game.Pass(1);
        Assert.True(estates.RaidLock.IsReadyToLock);
        var rent = estates.GetIncomePerHour();

        // The raid is set for half an hour from now. The moment is noted first, as the offline
        // income below is measured from it.
        var locked = TimeMaster.UnixNow + 1800;
        game.Raid(estates, 1800, 1000);
        // Rent still runs until that moment. The first of the two changes came with the purchase,
        // the second with the raid.
        Assert.Equal((rent, 2), (estates.GetIncomePerHour(), changes));
        // The arguments are the end and the start of the absence. Of these two and a half hours
        // only the half hour before the raid pays, and an absence that starts after it pays
        // nothing.
        Assert.Equal(rent / 2, estates.GetOfflineIncome(locked + 7200, locked - 1800));
        Assert.Equal(0, estates.GetOfflineIncome(locked + 7200, locked + 10));
        // An hour leads past the moment of the raid, and from here on each way of asking for
        // income has to answer zero.
        game.Away(3600);
        game.Pass(2);
        Assert.Equal((0, 0, 0), (estates.GetIncomePerHour(), estates.GetIncome(true), estates.InstantIncome(3600)));
        estates.RaidLock.Unlock();
        Assert.Equal(rent, estates.GetIncomePerHour());
    }

    [Fact]
    public void Without_its_configuration_the_game_goes_on()
    {
        // The file is replaced by broken JSON for this game only, and the game has to be started
        // from that folder.
        using var content = new ChangedContent(("EstateDtoJson.json", "{ broken"));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Walk("InvestmentsToggle", "EstateToggle");
        game.Pass(20);
        Assert.Equal((0, 0, false),
            (game.Get<EstateController>()
                .GetIncomePerHour(), game.Get<EstateController>().GetOwnedEstateCount(), game.Get<EstateController>().RaidLock.IsReadyToLock));
        // The failure is reported, not thrown, and the count below makes sure that running on for
        // a while does not repeat it.
        Assert.Contains("Error parsing config EstateDtoJson", game.Errors[^1]);
        Assert.Equal(2, game.Errors.Count);
    }

    [Fact]
    public void Another_country_opens_after_a_purchase_that_was_not_seen()
    {
        using var game = Rich(50_000_000);
        // The purchase is made before any estate window was opened, so the map of Portugal has to
        // cope with an owned estate that is not on it.
        Buy("naples");
        game.Walk("InvestmentsToggle", "EstateToggle", "portugal");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_sorts_stand_beside_the_filter_in_every_country()
    {
        using var game = Rich(50_000_000);
        game.Walk("InvestmentsToggle", "EstateToggle");
        foreach (var country in new[] { "portugal", "germany" })
        {
            game.Walk(country, "Pages/Segment 2");
            // The heights have to be exactly equal, with no tolerance. The page is closed
            // afterwards because the next country can only be chosen from outside it.
            Assert.Equal(game.Find("Filter")!.WorldPosition.Y, game.Find("price ↓")!.WorldPosition.Y);
            game.Walk("Close");
        }
    }
}
