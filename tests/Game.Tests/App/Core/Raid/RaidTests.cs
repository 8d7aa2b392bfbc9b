/*
 * Plays a real game through GameDriver and checks what raids take, what holds them off and how the
 * player pays, attacks or buys cover. xUnit builds a new instance for each test, so the
 * constructor prepares the player anew and Dispose then requires an empty error list. Raids still
 * to come are in Planned and those that have happened in Data.Raids; BeRaided carries one over
 * from the first to the second. Tests move the clock with Pass, Away or Restart and then read the
 * screen, the currencies and the locks. Those about beginners or other content start a second
 * driver of their own.
 */
using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Income;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using App.Core.Raid;
using App.Core.Raid.Bots;
using App.Core.SkipIt;
using App.Core.UI.Windows.InfoPopup;
using Common.EventManager;
using Driver;
using Engine;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

/// <summary>A player with a workshop, a flat and some shares, at the level at which raids begin.</summary>
public sealed class RaidTests : IDisposable
{
    private const int Hour = 3600, Day = 86400;

    private readonly GameDriver m_game = new();

    public RaidTests()
    {
        // The countdowns in the tests rest on this fixed noon: less than a minute after it, "Next
        // time in 3 h 59 min." means that lawsuits return at about 16:00 UTC.
        m_game.Host.UtcNow = new DateTimeOffset(2026, 7, 1, 12, 0, 0, TimeSpan.Zero);
        m_game.Play();
        Money.Add(100_000_000);
        m_game.BuyBusiness("small_textile");
        EventManagerWithContextClean.Trigger<BuyEstateSignal, string>("lisbon");
        EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo("Amperine", 1000));
        // The money comes before each upgrade so that the level can rise every time; the loop ends
        // only by reaching level 11.
        while (m_game.Get<ClickerController>().Level < 11)
        {
            Money.Add(4_000_000);
            m_game.Get<ClickerController>().Upgrade();
        }
        // Tests count down from these three: a discount or an insurance taken with one leaves 2,
        // three claimed lawsuits leave 0.
        m_game.Get<SkipItCurrencyController>().Add(3, SkipItType.Free);
        // The first hint is read, then the banners come.
        m_game.Pass(30);
        // Counts the explanation of raids as read, or it would stand in the way of each walk to
        // "Raids". The test of the first visit sets it back to false.
        Data.InfoWindowWasShown = true;
    }

    public void Dispose()
    {
        // A test whose own checks hold still fails here if the game reported an error on the way.
        Assert.Empty(m_game.Errors);
        m_game.Dispose();
    }

    /// <summary>
    /// These are looked up at each use and not kept in fields, so a test that restarts the game
    /// reads the one now running.
    /// </summary>
    private SoftCurrencyController Money => m_game.Get<SoftCurrencyController>();
    private InsuranceCurrencyController Insurance => m_game.Get<InsuranceCurrencyController>();
    private LawsuitCurrencyController Lawsuits => m_game.Get<LawsuitCurrencyController>();
    private RaidData Data => m_game.Get<RaidData>();
    private List<RaidInfo> Planned => m_game.Get<RaidBotData>().Raids;
    /// <summary>
    /// Inactive entities are searched too, since an income can be locked while its screen is not
    /// shown.
    /// </summary>
    private IEnumerable<IRaidEntity> Locked => m_game.Game.Scenes.FindAll<IRaidEntity>(includeInactive: true).Where(entity => entity.RaidLock.IsLocked);

    private void Restart(double secondsAway = 0)
    {
        m_game.Restart(secondsAway);
        m_game.Play();
    }

    /// <summary>
    /// Moves the first planned raid to the present and lets the game carry it out. At least one
    /// raid must be planned. The result is the object taken from the plan, in which the caller
    /// reads whether insurance held, the fine and the locked income.
    /// </summary>
    private RaidInfo BeRaided()
    {
        var raid = Planned[0];
        raid.RaidDate = TimeMaster.UnixNow;
        // One and a half seconds are enough for the game to notice that the date has come; the
        // next line proves it by the raid having left the plan.
        m_game.Pass(1.5);
        Assert.DoesNotContain(raid, Planned);
        return raid;
    }

    /// <summary>The window still slides in when he taps "Pay" in it.</summary>
    [Fact]
    public void Who_pays_a_fine_at_once_sees_its_window_go()
    {
        var raid = m_game.Raid(m_game.Get<BusinessesController>(), Day, 1000_00);
        m_game.Walk("Raids");
        m_game.Tap("SafeCat/Row/Pay");
        var window = m_game.Get<RaidPaidWindow>();
        Assert.True(m_game.Until(() => window.IsActive, 2));
        m_game.Pass(0.3);
        // The row in the list behind has a "Pay" as well, so the button is looked for among the
        // nodes of this window alone.
        m_game.Tap(GameDriver.Seen(window.Node).First(node => node.Name == "Pay"));
        m_game.Pass(2);
        Assert.Equal((true, false), (raid.IsFinePaid, window.IsActive));
    }

    [Fact]
    public void The_first_visit_explains_raids_and_gives_a_safe_day()
    {
        Data.InfoWindowWasShown = false;
        m_game.Walk("Raids");
        Assert.True(m_game.Shows("Uninvited guests"));
        // The hour away counts against the safe day: 24 hours less one hour and a few seconds
        // shows as 22:59.
        Restart(Hour);
        m_game.Walk("Raids");
        Assert.False(m_game.Shows("Uninvited guests"));
        Assert.True(m_game.Shows("22:59:"));
        m_game.Walk("InfoButton");
        Assert.True(m_game.Shows("Uninvited guests"));
        m_game.Walk("CloseButton");

        // One hour and these 23 make up the whole day, so the protection runs out during this
        // absence.
        m_game.Away(23 * Hour);
        m_game.Pass(2);
        Assert.True(m_game.Shows("Your last protection has ended"));
        m_game.Walk("Close", "Close", "Raids");
        Assert.False(m_game.Shows("Your last protection has ended"));
        Assert.NotEmpty(Data.Raids);
        // Raids in safe hours count as insured but spend nothing, which is why both insurances are
        // still there below.
        Assert.All(Data.Raids, raid => Assert.Equal((true, false), (raid.WasInsurance, raid.SpendInsurance)));
        Assert.Equal((2, 0), (Insurance.Value, Data.Loss));
    }

    [Fact]
    public void Insurance_holds_a_raid_off()
    {
        var money = m_game.Money();
        var raid = BeRaided();
        // The player starts with two insurances; the raid uses up one and locks nothing.
        Assert.Equal((true, 1, 0), (raid.WasInsurance, Insurance.Value, Locked.Count()));
        // Not an exact comparison, because income goes on while the raid is carried out.
        Assert.True(m_game.Money() >= money);
        Assert.True(m_game.Until(() => m_game.Shows("Somebody broke in"), 30));
        m_game.Walk("Somebody broke in. Tap to see what happened.");
        Assert.True(m_game.Shows(raid.Enemy.Name) && m_game.Shows("Your insurance held"));
    }

    [Theory]
    [InlineData("Businesses", "BusinessesToggle")]
    [InlineData("Estate", "InvestmentsToggle", "EstateToggle")]
    [InlineData("Stocks", "InvestmentsToggle")]
    [InlineData("Stocks", "Raids")]
    public void A_raid_without_insurance_takes_cash_and_an_income_until_the_fine_is_paid(string income, params string[] wayToPay)
    {
        // Uses up the two insurances that the player starts with, so that the next raid succeeds.
        Insurance.Spend(2);
        // With the other incomes raided beforehand, `income` is the only one left for the raid to
        // lock.
        foreach (var other in m_game.Game.Scenes.FindAll<IRaidEntity>(includeInactive: true).Where(entity => entity.Key != income)) m_game.Raid(other, Day, 1);
        // Both are read before the raid, because the bounds below are shares of what the player
        // had then.
        var (money, hour) = (m_game.Money(), m_game.Get<IncomeController>().GetIncomePerHour());
        var raid = BeRaided();
        Assert.Equal(income, raid.LockedEntityKey);
        Assert.InRange(Data.Loss, money / 10, money * 16 / 100);
        // The fine is between a quarter and half of what all incomes together bring in an hour.
        Assert.InRange(raid.Fine, hour / 4, hour / 2);

        // The lock and its fine must outlast a restart, since they are paid only after it.
        Restart();
        m_game.Walk(wayToPay);
        // The list of raids can hold several "Pay" buttons, so there the one in the raider's row
        // is named; on the screen of the income itself "Pay" is enough.
        m_game.Walk(wayToPay is ["Raids"] ? $"{raid.Enemy.Name}/Row/Pay" : "Pay");
        Assert.True(m_game.Shows($"{raid.Enemy.Name} was here"));
        m_game.Walk("Discount");
        Assert.Equal(2, m_game.Get<SkipItCurrencyController>().Value);
        (money, var loss) = (m_game.Money(), Data.Loss);
        m_game.Tap("Pay");
        m_game.Tap("Pay");
        // The discount halves the fine, and the second tap on "Pay" must not charge again.
        // Data.Loss grows by the same half: it counts fines as well as stolen cash.
        Assert.Equal((raid.Fine / 2, raid.Fine / 2), (money - m_game.Money(), Data.Loss - loss));
        Assert.DoesNotContain(income, Locked.Select(entity => entity.Key));

        Restart();
        Assert.DoesNotContain(income, Locked.Select(entity => entity.Key));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_raided_an_absent_player_took_it_before_the_missed_income_came(bool sleeps)
    {
        Insurance.Spend(2);
        // Leaves little cash beside the hourly income, so that a theft from the cash can be told
        // from one that also reached the missed income.
        Money.Spend(m_game.Money() - 1_000_00);
        var hour = m_game.Get<IncomeController>().GetIncomePerHour();
        // Once with the game minimised or the computer asleep, once with the game closed.
        if (sleeps)
        {
            m_game.Host.Pass(2 * Day);
            m_game.Frame();
        }
        else m_game.Away(2 * Day);
        // Two days have room for a fourth raid at 8 to 11 hours apart, but after three every
        // income is locked and nothing is left to raid.
        Assert.Equal((3, 3), (Data.Raids.Count, Locked.Count()));
        // Taking a tenth of the rest three times makes 1 - 0.9 x 0.9 x 0.9, or 27.1 percent of the
        // cash. With 48 hours of income already paid in, the loss would be far above this range.
        Assert.InRange(Data.Loss, 1_000_00 * 25 / 100, 1_000_00 * 40 / 100);
        // All 48 hours are paid although the three incomes are locked, because a lock does not
        // stop an income at once.
        Assert.InRange(m_game.Money(), 47 * hour, 49 * hour);
        Assert.Empty(Planned);

        Restart(7 * Day);
        Assert.Equal(3, Data.Raids.Count);
        // The first stopped five days after its raid.
        Assert.Equal(0, m_game.Get<IncomeController>().GetIncomePerHour());
        // Counted from the start of the absence. The third raid comes after 33 hours at the
        // latest, so the last income stops after at most 5 * 24 + 33 hours; the bound of 36 leaves
        // room for the cash that was there before.
        Assert.InRange(m_game.Money(), 5 * 24 * hour, (5 * 24 + 36) * hour);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_sells_his_last_shares_and_leaves_at_once_is_not_raided_for_them(bool closes)
    {
        // Locks everything but the shares, so the one raid still planned can only be for them.
        foreach (var other in m_game.Game.Scenes.FindAll<IRaidEntity>(includeInactive: true).Where(entity => entity.Key != "Stocks"))
            m_game.Raid(other, Day, 1);
        Insurance.Spend(2);
        Assert.Single(Planned);
        // No time passes between the sale and the departure, so the plan made for the shares has
        // to be corrected on the way out or on the return.
        EventManagerWithContextClean.Trigger<SellStockSignal, TransactionStockInfo>(new TransactionStockInfo("Amperine", 1000));
        if (closes) Restart(Day);
        else m_game.Away(Day);
        // The two raids are those placed on the other incomes above; none was added for the
        // shares.
        Assert.Equal((0, 2), (Data.Loss, Data.Raids.Count));
    }

    /// <summary>Each letter of the `plan` is a raid: in the safe hours (i), held off by an insurance (u), or one that locks an income (l).</summary>
    [Theory]
    [InlineData(3, 0, 2, "uuull")]
    [InlineData(0, 0, 3, "lll")]
    [InlineData(5, 0, 0, "")]
    [InlineData(1, 12, 1, "[i+]ul")]
    public void Raids_are_planned_until_nothing_is_left_to_raid(int insurances, int hoursSafe, int incomes, string plan)
    {
        if (hoursSafe > 0) Insurance.StartInfinity(hoursSafe * Hour, false, false);
        // Clears the starting stock, so that `insurances` alone decides how many raids can be held
        // off.
        Insurance.Spend(Insurance.Value);
        if (insurances > 0) Insurance.Add(insurances);
        // Leaves the first `incomes` entities free and locks the rest. ToArray completes the
        // search before the first raid changes anything.
        foreach (var income in m_game.Game.Scenes.FindAll<IRaidEntity>(includeInactive: true).Skip(incomes).ToArray()) m_game.Raid(income, Day, 1);
        // The plan is used as a pattern: "[i+]ul" becomes "^i+ul$", one or more safe raids, then
        // one insured, then one that locks. With no income free the plan is empty, however many
        // insurances there are.
        Assert.Matches($"^{plan}$".Replace("[i+]", "i+"), string.Concat(Planned.Select(raid => !raid.WasInsurance ? 'l' : raid.SpendInsurance ? 'u' : 'i')));
        // The player who is away is told of the last one that insurance covers.
        Assert.Equal(Planned.FindLast(raid => raid.WasInsurance)?.RaidDate ?? 0, m_game.Get<RaidBotController>().GetLastInsuranceRaidDate().Object);
        for (var i = 0; i < Planned.Count; i++)
        {
            var before = i == 0 ? TimeMaster.UnixNow : Planned[i - 1].RaidDate;
            // The first raid is measured from now and each later one from the raid before it.
            Assert.InRange(Planned[i].RaidDate - before, 8 * Hour, 11 * Hour);
        }
    }

    [Fact]
    public void The_last_insurance_is_not_for_sale()
    {
        m_game.Walk("Raids");
        var money = m_game.Money();
        // A double click buys one.
        m_game.Tap("Buy insurance");
        m_game.Walk("Buy insurance");
        Assert.Equal(3, Insurance.Value);
        m_game.Walk("Buy insurance");
        Assert.Equal(4, Insurance.Value);
        // Two insurances cost at least 30_000_00 each; a hundredth of the cash is allowed on top.
        Assert.InRange(money - m_game.Money(), 2 * 30_000_00, 2 * 30_000_00 + money / 100);
        // With four in stock money buys no more. The fifth is taken for one of the free skips,
        // which fall from 3 to 2.
        Assert.Null(m_game.Find("Buy insurance"));
        m_game.Walk("Take insurance");
        Assert.Equal((5, 2), (Insurance.Value, (int)m_game.Get<SkipItCurrencyController>().Value));
        Assert.True(m_game.Shows("Fully covered"));
        m_game.Pass(2);
        Assert.Null(m_game.Find("Take insurance"));
    }

    [Fact]
    public void The_question_of_a_revenge_goes_with_back_and_the_raids_stay()
    {
        BeRaided();
        m_game.Walk("Raids", "Revenge");
        Assert.NotNull(m_game.Find("Yes"));
        // Escape acts as "back" and must close only the question; "Attack" is still found because
        // the page of raids stays open.
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.Null(m_game.Find("Yes"));
        Assert.NotNull(m_game.Find("Attack"));
    }

    /// <summary>The raids, more of them, the shop, hours without any: a tap beside the last window still leads back.</summary>
    [Fact]
    public void What_lies_behind_the_packs_is_dark()
    {
        m_game.Walk("Raids", "Add lawsuit", "To the shop", "Get");
        m_game.Pass(1);
        Assert.NotNull(m_game.Find("icon_shop_insurance_short"));
        // This point lies beside the last window, and a tap there has to close it.
        m_game.Tap(new Vector2(720, 2900));
        m_game.Pass(1);
        Assert.Null(m_game.Find("icon_shop_insurance_short"));
    }

    [Fact]
    public void A_fine_slides_in_and_out_and_hears_no_close_while_it_moves()
    {
        Insurance.Spend(2);
        BeRaided();
        m_game.Walk("Raids");
        m_game.Tap("Pay");
        var window = m_game.Get<RaidPaidWindow>();
        m_game.Pass(0.1);
        // A tenth of a second after the tap the window is still sliding in, so this call must have
        // no effect, not even once the slide is over.
        window.Close();
        m_game.Pass(1);
        Assert.True(window.IsActive);
        // It stands still when a popup over it goes.
        var place = m_game.Find("Discount")!.WorldPosition;
        EventManagerWithContextClean.Trigger<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("Hello", ""));
        m_game.Pass(1);
        m_game.Press(Key.Escape);
        // Long enough for a new slide to have begun, had the popup's going started one; the button
        // must be exactly where it was.
        m_game.Pass(0.2);
        Assert.Equal(place, m_game.Find("Discount")!.WorldPosition);
        m_game.Pass(1);
        m_game.Press(Key.Escape);
        // The window stays active while it slides out: still there after 0.3 seconds, gone after a
        // full one.
        m_game.Pass(0.3);
        Assert.True(window.IsActive);
        m_game.Pass(0.7);
        Assert.False(window.IsActive);
    }

    [Fact]
    public void Who_is_in_debt_loses_no_cash_to_a_raid()
    {
        Insurance.Spend(2);
        // Takes away all cash and 5_000_00 more, so the balance is exactly -5_000_00.
        Money.Add(-m_game.Money() - 5_000_00);
        BeRaided();
        Assert.Equal(0, Data.Loss);
        // Income may lift the balance a little, but a raid must not push it below the debt.
        Assert.InRange(m_game.Money(), -5_000_00, 0);
    }

    [Fact]
    public void Lawsuits_are_back_at_the_same_hour_each_day_and_three_can_be_claimed()
    {
        Lawsuits.Spend(3);
        m_game.Walk("Raids", "Add lawsuit");
        Assert.True(m_game.Shows("Next time in 3 h 59 min."));
        for (var claims = 0; claims < 3; claims++)
        {
            m_game.Walk("Claim");
            m_game.Pass(1);
        }
        // Each claim turned one free skip into one lawsuit, so three of each changed places.
        Assert.Equal((3, 0), (Lawsuits.GetValue().Value, (int)m_game.Get<SkipItCurrencyController>().Value));
        Assert.Null(m_game.Find("Claim"));
        m_game.Walk("To the shop");
        Assert.Null(m_game.Find("Claim"));
        Assert.True(m_game.Shows("03:59:"));
        m_game.Press(Key.Escape);
        m_game.Pass(1);

        // With no lawsuit left "Attack" offers more of them instead of starting a raid.
        Lawsuits.Spend(3);
        m_game.Walk("Attack");
        Assert.True(m_game.Shows("More raids"));
        Restart(3 * Day);
        // Three days bring the stock back to 3 and not to 9, and the claims are counted from zero
        // again.
        Assert.Equal((3, 0), (Lawsuits.GetValue().Value, Data.ClaimedLawsuit));
        Lawsuits.Spend(1);
        // It is now about 13:00, before the daily hour of return, so the spent lawsuit is still
        // missing.
        Restart(Hour);
        Assert.Equal(2, Lawsuits.GetValue().Value);
    }

    /// <summary>The player has more left than the pack brings.</summary>
    [Fact]
    public void Bought_hours_replace_those_that_still_run_and_he_is_asked_before()
    {
        Insurance.StartInfinity(Day, canBuyInfinity: true, setToMaxValue: false);
        m_game.Walk("Raids", "Shop", "Get", "icon_shop_insurance_short");
        m_game.Walk("No");
        Assert.InRange(Insurance.SecondsLeft, Day - 60, Day);
        // "Back" answers the question alone.
        m_game.Walk("icon_shop_insurance_short");
        m_game.Press(Key.Escape);
        m_game.Pass(2);
        Assert.Null(m_game.Find("Yes"));
        m_game.Walk("icon_shop_insurance_short", "Yes");
        m_game.Pass(3);
        // The pack's two hours take the place of the nearly 24 that were left; they are not added
        // to them.
        Assert.InRange(Insurance.SecondsLeft, 2 * Hour - 10, 2 * Hour);
        // The pack also fills the stock, which was still at the starting 2.
        Assert.Equal(5, Insurance.Value);
        Assert.Null(m_game.Find("Get"));
    }

    [Fact]
    public void The_way_to_the_raid_shop_is_marked_each_day_until_he_was_there()
    {
        m_game.Walk("Raids");
        Assert.True(IsMarked("RaidView"));
        m_game.Walk("Shop");
        Assert.False(Data.ShopAlertShown);
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        Assert.False(IsMarked("RaidView"));
        m_game.Walk("Close");
        Assert.False(IsMarked("Raids"));
        // Brings the daily renewal forward to now, and with it the mark.
        Data.NextRestoreDate = TimeMaster.UnixNow;
        m_game.Pass(2);
        Assert.True(IsMarked("Raids"));

        // The slashes make `place` match a whole step of the path, so "Raids" does not match a
        // longer name.
        bool IsMarked(string place) => m_game.Shown.Any(node => node.Name == "Dot" && node.Path.Contains($"/{place}/"));
    }

    [Fact]
    public void The_button_tells_when_raids_begin_and_nobody_comes_before()
    {
        // A driver of its own, because the player from the constructor is already past the level
        // at which raids begin.
        using var game = new GameDriver();
        game.Play();
        game.Tap("Raids");
        game.Pass(0.5);
        Assert.True(game.Shows("Raids begin at level 8"));
        game.Pass(4);
        Assert.False(game.Shows("Raids begin at level 8"));
        Assert.Empty(game.Get<RaidBotData>().Raids);
    }

    /// <summary>The safe day that comes with the raids' page may still be ahead.</summary>
    [Fact]
    public void A_beginner_loses_nothing_on_the_first_day()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(100_000_000);
        game.BuyBusiness("small_textile");
        while (game.Get<ClickerController>().Level + 1 < game.Get<RaidController>().ClickerLevel) game.Get<ClickerController>().Upgrade();
        // The loop stops as soon as Level + 1 reaches ClickerLevel, at 7 if that is 8. A second
        // passes in the game before the day away begins.
        game.Pass(1);
        game.Restart(Day);
        game.Play();
        var raids = game.Get<RaidData>().Raids;
        Assert.NotEmpty(raids);
        // Raids do happen on that day, but each one must be covered.
        Assert.All(raids, raid => Assert.True(raid.WasInsurance));
    }

    [Fact]
    public void Without_a_word_from_outside_there_are_no_raids()
    {
        // Declared before the driver, so it is disposed after it and the folder exists as long as
        // the game runs.
        using var content =
            new ChangedContent(("Raid Config.json", """{ "enabled": false, "clicker_level": 21, "raid_min_interval": 1, "raid_max_interval": 1 }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        Assert.Null(game.Find("Raids"));
        Assert.Empty(game.Errors);
    }
}
