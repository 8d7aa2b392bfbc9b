using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Newtonsoft.Json.Linq;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public class BankTests
{
    private const int Period = 1200;
    /// <summary>What savers can get at least, and what they get at first.</summary>
    private const decimal Least = 0.06m, First = 0.0704m;

    private static readonly JToken s_levels = ShippedContent.Configuration("BankConfig")!["levels"]!;

    private static decimal Cents(int level, string member) => 100 * (decimal)s_levels[level - 1]![member]!;
    /// <summary>
    /// An hour, with a vault that is full, or holds what that of a lower level does:
    /// 85 % of it is lent at 8.5 %, and savers get their share.
    /// </summary>
    private static BigInteger Income(int level, decimal deposit, int? filled = null) =>
        (BigInteger)(Cents(filled ?? level, "capacity") * (0.85m * 0.085m - deposit) * (decimal)s_levels[level - 1]!["income_multiplier"]!);

    private static GameDriver WithBank()
    {
        var game = Possessions.Rich(600_000_000);
        game.BuyBusiness("city_bank", "Honest Ledger");
        return game;
    }

    private static Bank Only(GameDriver game) => Assert.Single(game.Businesses<Bank>());
    private static void SetRates(Bank bank, decimal deposit, decimal credit) =>
        EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(bank, deposit, credit));

    [Fact]
    public void The_card_of_a_bank_names_what_it_earns_at_first_and_with_the_best_rates_and_fully_built()
    {
        using var game = Possessions.Rich(0);
        var businesses = game.Get<BusinessesController>();
        var promised = businesses.GetPromises(businesses.GetBusinessDto("city_bank")!).Skip(1);
        Assert.Equal([Income(1, Least), Income(1, First), Income(s_levels.Count(), Least)], promised);
    }

    [Fact]
    public void New_rates_count_from_the_next_period_and_pay_in_the_one_after()
    {
        using var game = WithBank();
        var bank = Only(game);
        Assert.Equal(Income(1, First), bank.GetIncome());
        game.Walk("BusinessesToggle");
        game.Walk("Honest Ledger");
        game.Walk("CloseButton");
        game.Walk("rates");
        game.Find("bank/deposit")!.GetInChildren<Engine.Slider>()!.Value = (float)Least;
        game.Tap("Save");
        game.Pass(Period + 2);
        Assert.Equal((Least, Income(1, First)), (bank.Data.CurrentDepositRate, bank.GetIncome()));
        game.Pass(Period);
        Assert.Equal(Income(1, Least), bank.GetIncome());
        Assert.Empty(game.Errors);
    }

    /// <summary>Minimised, and closed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void While_the_player_is_away_they_pay_from_the_next_period_on(bool isClosed)
    {
        using var game = WithBank();
        SetRates(Only(game), Least, 0.085m);
        var money = game.Money();
        if (isClosed)
        {
            game.Restart(3 * Period);
            game.Play();
        }
        else game.Away(3 * Period);
        Assert.Equal((Least, Income(1, Least)), (Only(game).Data.CurrentDepositRate, Only(game).GetIncome()));
        var expected = (double)(Income(1, First) + 2 * Income(1, Least)) * Period / 3600;
        Assert.InRange((double)(game.Money() - money) / expected, 0.97, 1.03);
    }

    [Fact]
    public void The_time_under_a_raid_is_never_paid()
    {
        using var game = WithBank();
        game.Raid(game.Get<BusinessesController>(), -5, 100);
        game.Away(10 * 24 * 3600);
        game.Pass(2);
        game.Get<BusinessesController>().RaidLock.Unlock();
        var money = game.Money();
        game.Away(60);
        Assert.InRange(game.Money() - money, 0, Income(1, First) / 30);
    }

    [Fact]
    public void Quick_taps_on_an_upgrade_cost_no_ticket_and_nothing_moves_under_them()
    {
        using var game = WithBank();
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Honest Ledger", "CloseButton");
        var (card, upgrade) = (game.Find("Next level")!, game.Find("Upgrade/Button")!);
        var (place, height) = (upgrade.ToWorld(upgrade.Rect.Center), card.Height);
        for (var i = 0; i < 40; i++)
        {
            game.Tap(place);
            game.Pass(0.1);
            Assert.Equal(height, card.Height);
        }
        Assert.NotNull(game.Find("Skip"));
        Assert.True(Only(game).IsUpgrading);
        Assert.Equal(9, game.Get<SkipItCurrencyController>().Value);
        Only(game).Data.Level = s_levels.Count() - 1;
        game.Walk("Skip");
        Assert.True(Only(game).IsTopLevel);
        Assert.Equal(height, card.Height);
    }

    [Fact]
    public void A_new_level_earns_from_the_next_period_on_or_with_the_next_boost()
    {
        using var game = WithBank();
        var bank = Only(game);
        EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(bank);
        bank.Data.UpgradeEndDate = TimeMaster.UnixNow;
        game.Pass(2);
        Assert.Equal((2, Income(1, First)), (bank.Level, bank.GetIncome()));
        bank.AddBoost(new BusinessBoost { EndDate = TimeMaster.UnixNow + Period, Percent = 100 });
        Assert.Equal(2 * Income(2, First, filled: 1), bank.GetIncome());
    }

    [Fact]
    public void A_night_away_replays_each_period_with_its_upgrade()
    {
        using var game = WithBank();
        var (bank, before) = (Only(game), game.Money());
        SetRates(bank, 0.08m, 0.085m); // pays savers more than it earns, and fills the vault fast
        EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(bank);
        EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(bank); // an impatient finger
        var (money, next) = (game.Money(), bank.Data.NextUpdateDate);
        Assert.Equal(before - (BigInteger)Cents(1, "upgrade_price"), money);

        game.Restart(30 * Period);
        game.Play();
        bank = Only(game);
        Assert.Equal((2, false), (bank.Level, bank.IsUpgrading));
        Assert.Equal(bank.VaultCapacity, bank.VaultValue);
        Assert.Equal(0, (bank.Data.NextUpdateDate - next) % Period);
        Assert.InRange(bank.Data.NextUpdateDate, TimeMaster.UnixNow, TimeMaster.UnixNow + Period);
        Assert.True(bank.GetIncome() < 0);
        Assert.True(game.Money() < money);
        Assert.Empty(game.Errors);
    }

    /// <summary>A damaged file, or one from a time with another choice, may have such rates.</summary>
    [Fact]
    public void Rates_that_nobody_can_choose_stop_no_income()
    {
        using var game = WithBank();
        (Only(game).Data.CurrentCreditRate, Only(game).Data.NextDepositRate) = (0, 1e27m);
        game.Restart(10 * Period);
        game.Play();
        Assert.Equal((0.085m, 0.08m), (Only(game).Data.CurrentCreditRate, Only(game).Data.CurrentDepositRate));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Looking_in_often_pays_as_much_as_staying_away()
    {
        BigInteger Earned(params int[] absences)
        {
            using var game = WithBank();
            SetRates(Only(game), Least, 0.085m);
            var before = game.Money();
            foreach (var seconds in absences) game.Away(seconds);
            return game.Money() - before;
        }

        var (once, often) = (Earned(36_000), Earned([.. Enumerable.Repeat(3_600, 10)]));
        Assert.InRange((double)often / (double)once, 0.97, 1.03);
    }

    [Fact]
    public void Its_window_says_what_a_larger_vault_adds_with_the_best_rates_whatever_the_rates_are_now()
    {
        using var game = WithBank();
        SetRates(Only(game), 0.08m, 0.1m);
        game.Away(3 * Period);
        Assert.True(Only(game).GetIncome() < 0);
        game.Walk("BusinessesToggle");
        game.Walk("Honest Ledger");
        Assert.True(game.Shows($"earns up to {SoftCurrencyFormatter.Money.FormatWithStrip(Income(2, Least) - Income(1, Least))} more"));
    }

    [Fact]
    public void Its_panels_tell_what_is_while_they_are_open()
    {
        using var game = WithBank();
        var half = (BigInteger)Cents(1, "capacity") / 2;
        Only(game).Data.VaultValue = half;
        game.Walk("BusinessesToggle");
        game.Walk("Honest Ledger");
        game.Walk("CloseButton");
        game.Walk("vault");
        Assert.True(game.Shows(SoftCurrencyFormatter.Money.FormatWithStrip(half)));
        game.Pass(Period);
        Assert.True(game.Shows(SoftCurrencyFormatter.Money.FormatWithStrip(half * 10417 / 10000))); // savers brought 4.17 %
        game.Press(Engine.Key.Escape); game.Pass(1);
        game.Walk("rates");
        Assert.True(game.Shows("7.04 %") && game.Shows("8.50 %"));
        game.Find("bank/deposit")!.GetInChildren<Engine.Slider>()!.Value = 0.0625f;
        Assert.True(game.Shows("6.25 %"));
    }
}
