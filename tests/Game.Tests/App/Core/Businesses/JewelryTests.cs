using System.Numerics;
using App.Core.Businesses;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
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
        game.Walk("BusinessesToggle", "Bright Stone", "Make");
        var before = game.Money();
        // Nothing is chosen yet.
        game.Walk("Start", "Replenish/Button");
        Assert.Equal((before, 0), (game.Money(), House(game).Projects.Count));
        game.Walk("silver ring", "Replenish/Button", "QuickBuyResourcesPopup/Frame/Buy/Button");
        Assert.Equal((before - 11_500_00, 0), (game.Money(), House(game).Projects.Count));
        game.Tap("Start");
        if (game.Find("Start") is { } again) game.Tap(again); // an impatient finger
        game.Pass(1);
        Assert.Equal(1, House(game).ProjectsInProgress);
        Assert.Equal(0, House(game).Data.GetResource("silver"));

        game.Restart(1_300);
        game.Play();
        before = game.Money();
        game.Walk("BusinessesToggle", "Bright Stone", "Ready to sell", "Sell");
        Assert.Equal(before + 15_500_00, game.Money());
        Assert.Empty(House(game).Projects);
        Assert.Equal(15_500_00, House(game).GetTotalIncome());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Each_house_has_its_own_gems_and_jewels()
    {
        using var game = WithHouses("Left", "Right");
        var (left, right) = (House(game), House(game, 1));
        EventManagerWithContextClean.Trigger<TryBuyJewelryResourcesSignal, BuyJewelryResourcesInfo>(
            new(new Dictionary<string, BigInteger> { ["silver"] = 499, ["topaz"] = 100 }, right));
        Start(left, "silver ring");
        Start(right, "silver ring");
        Start(right, "silver ring"); // one gram of silver is missing
        Assert.Empty(left.Projects);
        Assert.Equal(249, Assert.Single(right.Projects) is { } ? (int)right.Data.GetResource("silver") : 0);
        Assert.Equal(35_400_00 + 249 * 20_00 + 50 * 130_00, right.GetCapitalization());
    }

    [Fact]
    public void One_ticket_leaves_a_third_of_the_time_to_one_piece_and_only_once()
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
        game.Away(398);
        Assert.Equal(0, house.ProjectsCompleted);
        game.Pass(3);
        Boost(house, 0); // ready: no ticket is taken any more
        Assert.Equal((1, 4), (house.ProjectsCompleted, (int)game.Get<SkipItCurrencyController>().Value));
    }

    [Fact]
    public void A_jewel_that_is_ready_right_after_another_was_sold_is_counted()
    {
        using var game = WithHouses("Bright Stone");
        var house = House(game);
        house.Data.AddResource("silver", 600);
        house.Data.AddResource("topaz", 300);
        for (var i = 0; i < 2; i++) Start(house, "silver ring");
        house.Projects[1].EndDate++;
        game.Tap("BusinessesToggle");
        Assert.True(game.Until(() => game.Shows("1 ready"), 1_300));
        Sell(house, 0);
        game.Pass(2);
        Assert.True(game.Shows("1 ready") && game.Shows("$ 15 500,00"));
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
        game.Walk("BusinessesToggle", "Bright Stone", "Projects");
        var list = game.Find("Jewels")!.GetInChildren<Engine.ScrollView>()!;
        list.VerticalPosition = 0.5f;
        game.Pass(1);
        Sell(house, 15);
        game.Pass(1);
        Assert.Equal(29, house.Projects.Count);
        Assert.InRange(list.VerticalPosition, 0.4f, 0.6f);
    }

    [Fact]
    public void A_finger_that_stays_where_it_sold_a_jewel_sells_no_other_one()
    {
        using var game = WithHouses("Bright Stone");
        var house = House(game);
        house.Data.AddResource("silver", 900);
        house.Data.AddResource("topaz", 450);
        for (var i = 0; i < 3; i++) Start(house, "silver ring");
        game.Pass(1_300);
        game.Walk("BusinessesToggle", "Bright Stone", "Projects");
        var sell = game.Shown.First(node => node.Name == "Sell");
        var place = sell.ToWorld(sell.Rect.Center);
        game.Tap(place);
        game.Tap(place);
        game.Pass(2);
        game.Tap(place);
        Assert.Equal(2, house.Projects.Count);
    }

    [Fact]
    public void An_empty_list_leads_to_its_first_jewel()
    {
        using var game = WithHouses("Bright Stone");
        foreach (var gem in new[] { "silver", "topaz" }) House(game).Data.AddResource(gem, 300);
        game.Walk("BusinessesToggle", "Bright Stone", "Projects", "Nothing/Make", "silver ring", "Start");
        Assert.NotNull(game.Find("Jewels")!.GetInChildren<SellProjectPanel>());
        Assert.False(game.Shows("Your jewelry will shine"));
        Assert.Empty(game.Errors);
    }
}
