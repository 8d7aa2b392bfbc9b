using App.Core.Businesses;
using App.Core.Currency;
using App.Core.Shop;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Xunit;

namespace Game.Tests;

public class MiningTests
{
    [Fact]
    public void A_mine_is_bought_upgraded_and_stocked_by_tapping()
    {
        using var game = Possessions.Rich(1_000_000);
        game.Tap("BusinessesToggle");
        game.Walk("Create");
        game.Walk("Segment 2");
        game.Walk("Mining");
        game.Walk("Buy");
        var mine = Assert.Single(game.Businesses<Mining>());
        game.Walk(mine.GetDisplayName());
        Assert.Equal(21_600_00, mine.GetIncome());
        game.Walk("Upgrade"); game.Pass(242);
        Assert.Equal(2, mine.Data.Level);
        Assert.Equal(24_624_00, mine.GetIncome());
        game.Walk("Resources");
        game.Tap("Diamonds"); game.Tap("Max"); game.Pass(0.5);
        game.Walk("Buy");
        Assert.True(mine.Data.Diamonds > 1000);
        game.Restart(3600); game.Play();
        mine = Assert.Single(game.Businesses<Mining>());
        Assert.Equal(2, mine.Data.Level);
        Assert.Empty(game.Errors);
    }

    private static GameDriver WithMines(params string[] names)
    {
        var game = Possessions.Rich(10_000_000);
        foreach (var name in names) game.BuyBusiness("mine", name);
        return game;
    }

    private static IReadOnlyList<Mining> Mines(GameDriver game) => game.Businesses<Mining>();

    [Fact]
    public void Stock_goes_to_the_mine_that_was_opened_and_is_never_used_up()
    {
        using var game = WithMines("Left", "Right");
        game.Tap("BusinessesToggle");
        game.Walk("Left");
        game.Walk("Resources");
        Assert.Equal("$ 0", game.Find("Buy/Price")!.Get<Engine.Text>()!.Content);
        game.Tap("Gold");
        game.Find("Count")!.Get<Engine.TextField>()!.Text = "999999999999";
        Assert.True(game.Shows("Max 664"));
        game.Find("Count")!.Get<Engine.TextField>()!.Text = "3";
        var money = game.Money();
        // Two taps in a row buy once.
        game.Tap("Buy"); game.Tap("Buy"); game.Pass(1);
        var (left, right) = (Mines(game)[0], Mines(game)[1]);
        Assert.InRange(money - game.Money(), 44_000_00, 45_000_00);
        Assert.Equal((15_000, 12_000), ((int)left.Data.Gold, (int)right.Data.Gold));
        Assert.Equal(63_000_00, left.GetCapitalization());

        game.Tap("Upgrade"); game.Pass(245);
        Assert.Equal((2, 1, 15_000), (left.Data.Level, right.Data.Level, (int)left.Data.Gold));
        // The first diamonds are enough for two customers.
        for (; left.CanUpgrade; game.Away(3600)) EventManagerWithContextClean.Trigger<StartMiningUpgradeSignal, Mining>(left);
        Assert.Equal(3, left.Data.Level);
        game.Get<SoftCurrencyController>().Spend(game.Money());
        EventManagerWithContextClean.Trigger<StartMiningUpgradeSignal, Mining>(left);
        Assert.False(left.IsUpgrading);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Quick_taps_on_an_upgrade_cost_no_ticket_and_move_nothing()
    {
        using var game = WithMines("Deep Vein");
        game.Get<SkipItCurrencyController>().Add(5, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Deep Vein", "CloseButton");
        var (place, height) = (game.Find("Upgrade")!.ToWorld(game.Find("Upgrade")!.Rect.Center), game.Find("Customers")!.Height);
        for (var i = 0; i < 20; i++)
        {
            game.Tap(place);
            game.Pass(0.15);
            Assert.Equal(height, game.Find("Customers")!.Height);
        }
        Assert.Equal((true, false), (Mines(game)[0].IsUpgrading, game.Shows("Leave without the reward")));
        game.Walk("Skip");
        Assert.Equal((4, 2), ((int)game.Get<SkipItCurrencyController>().Value, Mines(game)[0].Data.Level));
    }

    [Fact]
    public void An_upgrade_waits_for_enough_stock_and_costs_none_of_it()
    {
        using var game = WithMines("Deep Vein");
        var mine = Mines(game)[0];
        mine.Data.Level = 3;
        game.Walk("BusinessesToggle", "Deep Vein", "Upgrade");
        Assert.False(mine.IsUpgrading);
        // A window opens with nothing chosen.
        game.Walk("Resources", "Buy");
        Assert.Equal(1200, mine.Data.Diamonds);
        foreach (var resource in new[] { "Diamonds", "Gold" })
        {
            game.Tap(resource);
            game.Find("Count")!.Get<Engine.TextField>()!.Text = "1";
            game.Walk("Buy", "Resources");
        }
        game.Press(Engine.Key.Escape);
        game.Pass(1);
        var money = game.Money();
        game.Tap("Upgrade");
        Assert.Equal((money, true, 1300), (game.Money(), mine.IsUpgrading, (int)mine.Data.Diamonds));
    }

    [Fact]
    public void A_chosen_pack_stays_chosen_while_another_window_covers_it()
    {
        using var game = WithMines("Deep Vein");
        game.Walk("BusinessesToggle", "Deep Vein", "Resources", "Gold", "Max");
        var price = game.Find("MiningResourcesView")!.GetAllInChildren<PriceButton>(false).Single().Price;
        EventManagerWithContextClean.Trigger<ShopButtonClickSignal>();
        game.Pass(1);
        Assert.Null(game.Find("MiningResourcesView"));
        game.Press(Engine.Key.Escape);
        game.Pass(2);
        Assert.Equal(price, game.Find("MiningResourcesView")!.GetAllInChildren<PriceButton>(false).Single().Price);
    }

    [Theory]
    [InlineData(true, 24_624_00)]
    [InlineData(false, 21_600_00)]
    public void The_time_away_is_paid_at_one_level(bool isClosed, int incomePerHour)
    {
        using var game = WithMines("Deep Vein");
        EventManagerWithContextClean.Trigger<StartMiningUpgradeSignal, Mining>(Mines(game)[0]);
        game.Away(0);
        var before = game.Money();
        if (isClosed)
        {
            game.Restart(3600);
            game.Play();
        }
        else game.Away(3600);
        Assert.InRange(game.Money() - before, incomePerHour - 1000, incomePerHour + 1000);
        Assert.Equal(2, Mines(game)[0].Data.Level);
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(5, "0,05")]
    [InlineData(150, "1,5")]
    [InlineData(123_456_789, "1 234 567,89")]
    public void Stock_is_written_without_empty_digits(int hundredths, string text) => Assert.Equal(text, MiningResourcesFormatter.Format(hundredths));

    [Fact]
    public void Each_level_earns_whole_cents()
    {
        var mine = Newtonsoft.Json.JsonConvert.DeserializeObject<MiningDto>("""
            { "start_profit": 10, "profit_coefficient": 1.15, "resources": { "Gold": { "base_resource_upgrade": 10, "resource_coefficient": 1.5 }, "Diamonds": { "base_resource_upgrade": 1.15, "resource_coefficient": 1 } } }
            """)!;
        Assert.Equal([1000, 1150, 1322, 1520], from level in new[] { 1, 2, 3, 4 } select (int)mine.IncomeAt(level));
        Assert.Equal([1000, 1500, 2250], from level in new[] { 1, 2, 3 } select (int)mine[Mining.Gold].ConditionAt(level));
        Assert.Equal(114, mine[Mining.Diamonds].ConditionAt(1));
    }
}
