using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Data;
using App.Core.Currency;
using App.Core.Currency.External;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;
using static App.Core.Currency.SoftCurrencyFormatter;

namespace Game.Tests;

public class CounterTests
{
    [Theory]
    [InlineData(2, 3, 4, 4, CalculationErrors.BiggerThanMax)]
    [InlineData(2, 2, 4, 4, CalculationErrors.Success)]
    [InlineData(5, -1, 10, 5, CalculationErrors.ValueBelowZero)]
    [InlineData(long.MaxValue - 7, 100, long.MaxValue, long.MaxValue, CalculationErrors.Overflow)]
    public void Sums_stop_at_their_limit(long value, long added, long max, long sum, CalculationErrors result) =>
        Assert.Equal(new CalculationResult(sum, result), new CurrencyCalculator().Add(value, added, max));

    [Theory]
    [InlineData(2, 3, 2, CalculationErrors.CurrencyNotEnough)]
    [InlineData(2, 2, 0, CalculationErrors.Success)]
    [InlineData(2, -1, 2, CalculationErrors.ValueBelowZero)]
    [InlineData(long.MinValue, 1, long.MinValue, CalculationErrors.Overflow)]
    public void Nothing_falls_below_zero(long value, long taken, long rest, CalculationErrors result) =>
        Assert.Equal(new CalculationResult(rest, result), new CurrencyCalculator().Subtract(value, taken));

    [Theory]
    [InlineData(0, "$ 0,00", "$ 0", "+  $ 0,00")]
    [InlineData(5, "$ 0,05", "$ 0,05", "+  $ 0,05")]
    [InlineData(700, "$ 7,00", "$ 7", "+  $ 7,00")]
    [InlineData(-150, "$ -1,50", "$ -1,50", "-  $ 1,50")]
    [InlineData(123456789, "$ 1 234 567,89", "$ 1 234 567,89", "+  $ 1 234 567,89")]
    public void Sums_are_written_alike_in_every_language(long cents, string plain, string stripped, string signed) =>
        Assert.Equal((plain, stripped, signed), (Money.Format(cents), Money.FormatWithStrip(cents), Money.FormatWithSign(cents)));

    [Fact]
    public void The_regular_income_is_there_at_once_each_quarter_of_a_minute()
    {
        using var game = Possessions.Rich(1_000);
        game.BuyBusiness("small_textile");
        game.Pass(1);
        var payment = game.Get<BusinessesController>().GetIncomePerHour() / 240;
        var told = new List<BigInteger>();
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(told, told.Add);
        game.Pass(60);
        Assert.Equal(Enumerable.Range(1, 4).Select(time => game.Money() - (4 - time) * payment), told);
    }

    [Fact]
    public void A_counter_that_comes_up_shows_the_sum_at_once_and_runs_only_while_it_is_seen()
    {
        using var game = Possessions.Rich(1_000);
        game.Walk("ItemsToggle", "ClickerToggle");
        game.Get<SoftCurrencyController>().Add(5_000_000_00);
        game.Frame();
        Assert.False(game.Shows("$ 5 001 000,00"));
        game.Tap("ItemsToggle");
        Assert.True(game.Shows("$ 5 001 000,00"));
        game.Get<SoftCurrencyController>().Add(1_000_000_00);
        game.Frame();
        Assert.False(game.Shows("$ 6 001 000,00"));
        game.Pass(1);
        Assert.True(game.Shows("$ 6 001 000,00"));
    }

    private static string Shown(GameDriver game) => game.Shown.Last(node => node.Name == "Money").GetInChildren<Text>()!.Content;
    private static bool IsRunning(GameDriver game) => game.Find("Missed income") != null;

    private static GameDriver WithWorkshop()
    {
        var game = Possessions.Rich(1_100);
        game.BuyBusiness("small_textile");
        // The banners pass.
        game.Pass(60);
        return game;
    }

    /// <summary>Closed or minimised. A finger that taps on earns all the same.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void What_came_in_while_the_player_was_away_runs_into_the_counter(bool wasClosed)
    {
        using var game = WithWorkshop();
        var left = game.Money();
        if (wasClosed) game.Restart(3600);
        else game.Away(3600);
        game.Until(() => game.Game.IsPlayable);
        var missed = game.Money() - left;
        Assert.True(missed > 500_00);
        Assert.Equal(Money.Format(left), Shown(game));
        Assert.True(game.Until(() => IsRunning(game), 2));
        Assert.True(game.Shows("+" + Money.Format(missed)));
        var (sum, level) = (game.Find("Missed income")!, game.Find("Progress")!);
        Assert.True(sum.ToWorld(new(0, sum.Rect.YMin)).Y > level.ToWorld(new(0, level.Rect.YMax)).Y);

        var (balance, pay) = (game.Money(), game.Get<ClickerData>().Levels[0].Payments.At(0));
        for (var taps = 1; taps <= 5; taps++)
        {
            var before = Shown(game);
            game.Tap("Tap");
            Assert.True(game.Money() >= balance + taps * pay);
            Assert.NotEqual(before, Shown(game));
            Assert.NotEqual(Money.Format(game.Money()), Shown(game));
        }
        Assert.True(game.Until(() => !IsRunning(game), 6));
        Assert.Equal(Money.Format(game.Money()), Shown(game));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_counter_waits_for_what_lies_over_it_and_is_right_once_money_is_spent()
    {
        using var game = WithWorkshop();
        game.Tap("ShopButton");
        game.Pass(1);
        var left = game.Money();
        game.Away(3600);
        game.Pass(5);
        Assert.Equal((false, Money.Format(left)), (IsRunning(game), Shown(game)));
        game.Press(Key.Escape);
        Assert.True(game.Until(() => IsRunning(game), 3));

        game.Get<SoftCurrencyController>().Spend(300_00);
        game.Pass(0.6);
        Assert.Equal(Money.Format(game.Money()), Shown(game));
    }

    /// <summary>The morning's gift opens by itself.</summary>
    [Fact]
    public void Behind_a_window_the_counter_runs_on_and_the_sum_waits()
    {
        using var game = WithWorkshop();
        var left = game.Money();
        game.Away(3600);
        var missed = game.Money() - left;
        Assert.True(game.Until(() => IsRunning(game), 2));
        game.Tap("ShopButton");
        game.Pass(4);
        Assert.Equal(Money.Format(game.Money()), Shown(game));

        game.Press(Key.Escape);
        Assert.True(game.Until(() => game.Shows("+" + Money.Format(missed)), 1));
    }

    [Fact]
    public void What_was_spent_before_the_counter_was_seen_is_not_counted_again()
    {
        using var game = WithWorkshop();
        game.Tap("ShopButton");
        game.Pass(1);
        game.Away(3600);
        game.Pass(1);
        game.Get<SoftCurrencyController>().Spend(game.Money());
        game.Pass(1);
        game.Away(120);
        game.Press(Key.Escape);
        Assert.True(game.Until(() => IsRunning(game), 3));
        Assert.True(game.Shows("+" + Money.Format(game.Money())));
    }

    [Fact]
    public void Who_only_looked_away_is_told_nothing()
    {
        using var game = WithWorkshop();
        game.Away(30);
        Assert.False(game.Until(() => IsRunning(game), 2));
        Assert.Equal(Money.Format(game.Money()), Shown(game));
    }

    /// <summary>The window closes with the sale, and another one shows the balance.</summary>
    [Theory]
    [InlineData(255_000, "ItemsToggle", "ships", "Dinghy Dot", "Buy/Button", "Dinghy Dot")]
    [InlineData(1_800_000, "BusinessesToggle", "River Foxes", "players", "Nikos Galanis")]
    public void The_sum_grows_when_the_coins_of_a_sale_arrive(int price, params string[] way)
    {
        using var game = Possessions.Rich(1_000_000_000);
        game.BuyBusiness("basketball_club", "River Foxes");
        game.Pass(60);
        game.Walk(way);
        var before = game.Money();
        game.Tap("Sell");
        Assert.Equal(before + 100 * (BigInteger)price, game.Money());
        game.Pass(0.7);
        Assert.Equal(Money.Format(before), game.Find("Balance")!.GetInChildren<Text>()!.Content);
        game.Pass(1.25);
        Assert.Equal(Money.Format(game.Money()), game.Find("Balance")!.GetInChildren<Text>()!.Content);
    }

    [Fact]
    public void A_day_of_endless_insurance_ends_also_while_the_game_is_away()
    {
        using var game = new GameDriver();
        game.Play();
        var insurance = game.Get<InsuranceCurrencyController>();
        Assert.Equal((2, true, false), (insurance.Value, insurance.CanBuyInfinity, insurance.IsInfinity));
        Assert.True(insurance.Add(9));
        Assert.Equal(5, insurance.Value);
        Assert.False(insurance.Spend(6));

        insurance.StartInfinity(86400, canBuyInfinity: false, setToMaxValue: false);
        game.Pass(5);
        Assert.True(insurance.IsInfinity);
        game.Away(86400);
        game.Pass(1.5);
        Assert.Equal((false, true, true), (insurance.IsInfinity, insurance.ReadyShowOffer, insurance.CanBuyInfinity));
    }

    [Fact]
    public void Money_beyond_any_number_type_is_there_tomorrow_to_the_cent()
    {
        using var game = new GameDriver();
        game.Play();
        var sum = BigInteger.Parse("123456789012345678901234567890123456789012345678901234567890");
        game.Get<SoftCurrencyController>().Add(sum);
        game.Pass(1);
        Assert.Contains("$ 1 234 567 890 123 456 789 012 345 678 901 234 567 890 123 456 789 012 345 678,90",
            game.Texts.Select(text => text.Replace('\n', ' ')));
        game.Restart(60);
        Assert.Equal("0go/zpbxz4yctDeMN6SHPxdiHrzkBPWqEw==", (string?)game.Saved("SoftCurrencyData")?["m_Value"]);
        game.Play();
        Assert.Equal(sum, game.Money());
    }

    [Fact]
    public void Gold_and_diamonds_are_there_tomorrow()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<GoldCurrencyController>().Add(12);
        game.Get<DiamondCurrencyController>().Add(5);
        Assert.False(game.Get<DiamondCurrencyController>().Spend(6));
        game.Restart(86400);
        game.Play();
        Assert.Equal((12, 5), (game.Get<GoldCurrencyController>().GetValue(), game.Get<DiamondCurrencyController>().GetValue()));
    }
}
