using System.Numerics;
using App.Core.Businesses;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public class JewelryTests
{
    private static GameDriver WithHouses(params string[] names)
    {
        var game = Possessions.Rich(1_000_000);
        foreach (var name in names) game.BuyBusiness("jewelry_house", name);
        return game;
    }

    private static Jewelry House(GameDriver game, int number = 0) => game.Businesses<Jewelry>()[number];
    private static ProjectDto Jewel(Jewelry house, string name) => house.Dto.Projects.First(project => project.Name == name);
    private static void Start(Jewelry house, string name) =>
        EventManagerWithContextClean.Trigger<TryStartJewelryProjectSignal, StartJewelryProjectInfo>(new(house, Jewel(house, name)));
    private static void Sell(Jewelry house, int id) => EventManagerWithContextClean.Trigger<SellJewelrySignal, SellJewelryProjectInfo>(new(house, id));
    private static void Boost(Jewelry house, int id) =>
        EventManagerWithContextClean.Trigger<BoostJewelryProjectClickSignal, BoostJewelryProjectInfo>(new(house, id));

    [Fact]
    public void A_ring_is_made_while_the_game_is_closed_and_sold_once()
    {
        using var game = WithHouses("Bright Stone");
        game.Walk("BusinessesToggle", "Bright Stone", "CloseButton", "Make", "silver ring");
        var before = game.Money();
        game.Tap("Replenish/Button");
        if (game.Find("Replenish/Button") is { } again) game.Tap(again); // an impatient finger
        game.Pass(1);
        Assert.Equal(before - 25_500_00, game.Money());
        Assert.Equal(1, House(game).ProjectsInProgress);
        Assert.Equal(0, House(game).Data.GetResource("silver"));

        game.Restart(500);
        game.Play();
        before = game.Money();
        game.Walk("BusinessesToggle", "Bright Stone", "Projects", "Sell");
        Assert.Equal(before + 31_500_00, game.Money());
        Assert.Empty(House(game).Projects);
        Assert.Equal(31_500_00, House(game).GetTotalIncome());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void All_that_is_ready_is_sold_with_one_tap_and_the_best_that_can_be_paid_is_made()
    {
        using var game = WithHouses("Bright Stone");
        var house = House(game);
        house.Data.AddResource("silver", 900);
        house.Data.AddResource("topaz", 450);
        for (var i = 0; i < 2; i++) Start(house, "silver ring");
        game.Away(3700);
        var before = game.Money();
        game.Walk("BusinessesToggle", "Bright Stone", "CloseButton", "Sell all");
        Assert.Equal((before + 2 * 31_500_00, 0), (game.Money(), house.Projects.Count));
        game.Walk("Make", "Replenish/Button");
        Assert.Equal("gold chain", Assert.Single(house.Projects).ProjectName);
        // That one takes more than half of the money.
        game.Walk("Make", "ruby brooch", "Replenish/Button", "QuickBuyResourcesPopup/Frame/Buy/Button");
        Assert.Equal("ruby brooch", house.Projects[1].ProjectName);
    }

    [Fact]
    public void A_new_house_shows_at_once_what_it_is_for()
    {
        using var game = Possessions.Rich(40_000);
        game.Walk("BusinessesToggle", "Create", "Tiers/Segment 1", "Jewelry", "Buy");
        // The player stands before it.
        game.Walk("CloseButton");
        game.Pass(500);
        var before = game.Money();
        game.Walk("Sell all");
        Assert.Equal(before + 54_000_00, game.Money());
        game.Restart(60);
        game.Play();
        Assert.Empty(House(game).Projects);
    }

    [Fact]
    public void Each_house_has_its_own_gems_and_jewels()
    {
        using var game = WithHouses("Left", "Right");
        var (left, right) = (House(game), House(game, 1));
        EventManagerWithContextClean.Trigger<TryBuyJewelryResourcesSignal, BuyJewelryResourcesInfo>(
            new(new Dictionary<string, BigInteger> { ["silver"] = 599, ["topaz"] = 300 }, right));
        Start(left, "silver ring");
        Start(right, "silver ring");
        Start(right, "silver ring"); // one gram of silver is missing
        Assert.Empty(left.Projects);
        Assert.Equal(299, Assert.Single(right.Projects) is { } ? (int)right.Data.GetResource("silver") : 0);
        Assert.Equal(35_400_00 + 299 * 20_00 + 150 * 130_00, right.GetCapitalization());
    }

    [Fact]
    public void One_ticket_leaves_a_third_of_the_time_to_all_that_is_made_and_only_once()
    {
        using var game = WithHouses("Bright Stone");
        var house = House(game);
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        house.Data.AddResource("silver", 600);
        house.Data.AddResource("topaz", 300);
        for (var i = 0; i < 2; i++) Start(house, "silver ring");
        Sell(house, 0); // not yet
        Boost(house, 0);
        Boost(house, 0);
        Assert.Equal(4, game.Get<SkipItCurrencyController>().Value);
        game.Away(158);
        Assert.Equal(0, house.ProjectsCompleted);
        game.Pass(3);
        Boost(house, 0); // ready: no ticket is taken any more
        Assert.Equal((2, 4), (house.ProjectsCompleted, (int)game.Get<SkipItCurrencyController>().Value));
    }

    /// <summary>The third ring is ready half a minute later.</summary>
    [Fact]
    public void The_sum_to_come_names_the_pieces_that_it_counts()
    {
        using var game = WithHouses("Bright Stone");
        var house = House(game);
        foreach (var ago in new[] { 150, 148, 120 }) house.Data.AddProject(Jewel(house, "silver ring"), TimeMaster.UnixNow - ago);
        game.Walk("BusinessesToggle", "Bright Stone", "CloseButton");
        Assert.True(game.Shows("2 × Silver ring, ready in") && game.Shows("$ 63 000"));
    }

    [Fact]
    public void Nobody_is_paid_for_buying_less_than_nothing()
    {
        using var game = WithHouses("Bright Stone");
        var before = game.Money();
        EventManagerWithContextClean.Trigger<TryBuyJewelryResourcesSignal, BuyJewelryResourcesInfo>(
            new(new Dictionary<string, BigInteger> { ["ruby"] = 1, ["silver"] = -700 }, House(game)));
        Assert.Equal(before, game.Money());
        Assert.Equal(0, House(game).Data.GetResource("ruby"));
    }

    [Fact]
    public void A_long_list_stays_where_it_is_when_a_jewel_is_sold()
    {
        using var game = WithHouses("Bright Stone");
        var house = House(game);
        house.Data.AddResource("silver", 9_000);
        house.Data.AddResource("topaz", 4_500);
        for (var i = 0; i < 30; i++) Start(house, "silver ring");
        game.Away(3700);
        game.Walk("BusinessesToggle", "Bright Stone", "CloseButton", "Projects");
        var list = game.Find("Jewels")!.GetInChildren<Engine.ScrollView>()!;
        list.VerticalPosition = 0.5f;
        game.Pass(1);
        Sell(house, 15);
        game.Pass(1);
        Assert.Equal(29, house.Projects.Count);
        Assert.InRange(list.VerticalPosition, 0.4f, 0.6f);
    }

    /// <summary>It pays more than a house costs.</summary>
    [Fact]
    public void Whoever_sells_a_house_and_buys_another_finds_no_second_piece_on_the_bench()
    {
        using var game = Possessions.Rich(100_000);
        for (var pieces = 1; pieces >= 0; pieces--)
        {
            game.Walk("BusinessesToggle", "Create", "Tiers/Segment 1", "Jewelry");
            Assert.Equal(pieces == 1, game.Shows("$ 54 000 for the first piece"));
            game.Walk("Buy");
            Assert.Equal(pieces, House(game).Projects.Count);
            EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new(50, House(game), WithAds: false));
            game.Pass(1);
            game.Restart();
            game.Play();
        }
    }

    [Fact]
    public void An_empty_list_leads_to_its_first_jewel()
    {
        using var game = WithHouses("Bright Stone");
        foreach (var gem in new[] { "silver", "topaz" }) House(game).Data.AddResource(gem, 300);
        game.Walk("BusinessesToggle", "Bright Stone", "CloseButton", "Projects", "Nothing/Make", "silver ring", "Start");
        Assert.NotNull(game.Find("Jewels")!.GetInChildren<SellProjectPanel>());
        Assert.False(game.Shows("Your first piece"));
        Assert.Empty(game.Errors);
    }
}
