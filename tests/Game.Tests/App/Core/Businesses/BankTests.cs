using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.Income;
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
    /// <summary>What savers can get at least, and what somebody may have chosen.</summary>
    private const decimal Least = 0.06m, Chosen = 0.0704m;

    private static readonly JToken s_levels = ShippedContent.Configuration("BankConfig")!["levels"]!;
    private static readonly int s_work = (int)s_levels[0]!["upgrade_time"]!;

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
        var bank = Only(game);
        Assert.Equal(Income(1, Least), bank.GetIncome());
        SetRates(bank, Chosen, 0.085m);
        game.Away(2 * Period + 2);
        return game;
    }

    private static Bank Only(GameDriver game) => Assert.Single(game.Businesses<Bank>());
    private static void SetRates(Bank bank, decimal deposit, decimal credit) =>
        EventManagerWithContextClean.Trigger<ApplyBankRatesSignal, BankRatesConfig>(new(bank, deposit, credit));

    [Fact]
    public void New_rates_count_from_the_next_period_and_pay_in_the_one_after()
    {
        using var game = WithBank();
        var bank = Only(game);
        Assert.Equal(Income(1, Chosen), bank.GetIncome());
        game.Walk("BusinessesToggle");
        game.Walk("Honest Ledger");
        game.Walk("CloseButton");
        game.Walk("rates");
        game.Find("bank/deposit")!.GetInChildren<Engine.Slider>()!.Value = (float)Least;
        game.Tap("Save");
        game.Pass(Period + 2);
        Assert.Equal((Least, Income(1, Chosen)), (bank.Data.CurrentDepositRate, bank.GetIncome()));
        game.Pass(Period);
        Assert.Equal(Income(1, Least), bank.GetIncome());
        Assert.Empty(game.Errors);
    }

    /// <summary>Minimised, and closed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void They_pay_no_sooner_while_nobody_looks(bool isClosed)
    {
        using var game = WithBank();
        SetRates(Only(game), Least, 0.085m);
        Leave(Period + 2);
        Assert.Equal((Income(1, Chosen), Only(game).Data.NextUpdateDate), (Only(game).GetIncome(), Only(game).GetStartOf(Least, 0.085m)));
        var money = game.Money();
        Leave(Period + 2);
        Assert.Equal((Income(1, Least), null), (Only(game).GetIncome(), Only(game).GetStartOf(Least, 0.085m)));
        Assert.InRange((double)(game.Money() - money) / (double)(Income(1, Chosen) / 3), 0.8, 1.8);

        void Leave(int seconds)
        {
            if (!isClosed)
            {
                game.Away(seconds);
                return;
            }
            game.Restart(seconds);
            game.Play();
        }
    }

    [Fact]
    public void Quick_taps_on_an_upgrade_cost_no_ticket_and_nothing_moves_under_them()
    {
        using var game = WithBank();
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        game.Walk("BusinessesToggle", "Honest Ledger", "CloseButton");
        Assert.True(game.Shows(GainText.Of(Income(2, Chosen) - Income(1, Chosen), s_work)));
        var (card, upgrade) = (game.Find("Next level")!, game.Find("Upgrade/Button")!);
        var (place, height) = (upgrade.ToWorld(upgrade.Rect.Center), card.Height);
        for (var i = 0; i < 40; i++)
        {
            game.Tap(place);
            game.Pass(0.1);
            Assert.Equal(height, card.Height);
        }
        Assert.NotNull(game.Find("Skip"));
        Assert.Equal((true, false), (Only(game).IsUpgrading, game.Shows("Leave without the reward")));
        Only(game).Data.Level = 9;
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
        Assert.Equal((2, Income(1, Chosen)), (bank.Level, bank.GetIncome()));
        bank.AddBoost(new BusinessBoost { EndDate = TimeMaster.UnixNow + Period, Percent = 100 });
        Assert.Equal(2 * Income(2, Chosen, filled: 1), bank.GetIncome());
    }

    [Fact]
    public void An_upgrade_brings_what_it_promised_once_the_larger_vault_is_full()
    {
        using var game = Possessions.Rich(600_000_000);
        game.BuyBusiness("city_bank", "Honest Ledger");
        game.Walk("BusinessesToggle", "Honest Ledger", "CloseButton");
        Assert.True(game.Shows(GainText.Of(Income(2, Least) - Income(1, Least), s_work)));
        game.Walk("Upgrade/Button");
        game.Away(s_work + Period);
        game.Pass(1);
        var vault = $"Vault {(int)(103 * Cents(1, "capacity") / Cents(2, "capacity"))}%";
        Assert.True(game.Shows(vault));
        game.Press(Engine.Key.Escape);
        game.Pass(1);
        game.Walk("Honest Ledger");
        Assert.True(game.Shows(vault));
        game.Away(30 * Period);
        Assert.Equal(Income(2, Least), Only(game).GetIncome());
        Assert.True(game.Shows("Vault"));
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

    /// <summary>As a damaged file, or one from a time with another choice, may have them.</summary>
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

    /// <summary>As one from a time when a vault held more at a lower level.</summary>
    [Fact]
    public void A_bank_has_the_level_that_its_vault_was_paid_for_and_the_next_one_brings_what_it_promises()
    {
        using var game = Possessions.Rich(600_000_000);
        game.BuyBusiness("city_bank");
        Only(game).Data.VaultValue = (BigInteger)Cents(3, "capacity") - 1;
        game.Restart();
        game.Play();
        var bank = Only(game);
        Assert.Equal(3, bank.Level);
        var promised = bank.GetIncome() + bank.NextUpgrade!.Income;
        EventManagerWithContextClean.Trigger<StartBankUpgradeSignal, Bank>(bank);
        game.Away(60 * Period);
        Assert.InRange((double)bank.GetIncome(), 0.999 * (double)promised, 1.001 * (double)promised);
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
        Assert.False(game.Shows("starts in")); // no other rates are to come
        game.Find("bank/deposit")!.GetInChildren<Engine.Slider>()!.Value = (float)Least;
        Assert.True(game.Shows("starts in 39\u00A0min"));
        Assert.True(game.Shows(SoftCurrencyFormatter.Money.FormatWithStrip(Income(1, Least) / 2)));
        game.Pass(60);
        Assert.True(game.Shows("starts in 38\u00A0min"));
    }
}
