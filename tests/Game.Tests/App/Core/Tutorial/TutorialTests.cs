using System.Numerics;
using System.Text.RegularExpressions;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Items;
using App.Core.Raid;
using App.Core.Tutorial;
using App.Core.UI.Windows.InfoPopup;
using Common.Data;
using Common.EventManager;
using Core.Canvases;
using Driver;
using Engine;
using Engine.Tests;
using OrvexPlugins.Localization;
using Xunit;
using static App.Core.Currency.SoftCurrencyFormatter;

namespace Game.Tests;

public sealed class TutorialTests
{
    private const double TapsPerSecond = 5.5;

    [Theory, InlineData("en"), InlineData("es"), InlineData("ru")]
    public void Who_follows_the_hints_gets_through_the_first_hour(string language)
    {
        using var game = new GameDriver(language: language);
        game.Play();
        foreach (var hint in Hints.All)
        {
            var step = hint.Key;
            // With money in hand he would hear of something to buy first.
            Spend(game);
            hint.Bring(game);
            Assert.True(game.Until(() => Target(game) != null, 5), $"no hint for {step} at level {game.Get<ClickerController>().Level + 1} with {Money.Format(game.Get<SoftCurrencyController>().Value)}");
            game.Pass(1);
            Assert.Equal(step, Shown(game));
            foreach (var tap in hint.Taps)
            {
                CoversNothing(game);
                game.Tap(tap);
                game.Pass(tap == "Tap" ? 0 : 1);
                if (game.Find("CloseButton") != null) game.Walk("CloseButton");
            }
            Assert.True(game.Until(() => IsComplete(game, step), 3), $"{step} did not end");
            Assert.Equal(step == "coin", game.Find("Locked") != null);
            game.Restart();
            game.Play();
            Assert.True(IsComplete(game, step));
            Assert.Equal(step == "coin", game.Find("Locked") != null);
        }
        Assert.True(game.Get<TutorialController>().IsCompleted);
        Assert.Empty(game.Errors);
    }

    /// <summary>All that could be tapped without the hint can be tapped with it.</summary>
    private static void CoversNothing(GameDriver game)
    {
        foreach (var node in game.Shown.Where(node => node.Get<Control>() is { CanBeUsed: true } && !node.Path.Contains("Guide")).ToArray())
        {
            var place = node.ToWorld(node.Rect.Center);
            if (game.Game.Pointer.HitAt(place, below: CanvasOrder.Tutorial) is { } hit && hit.IsIn(node)) Assert.True(game.IsReachable(node), $"{node.Path} is covered");
        }
    }

    /// <summary>Tabs are locked for some taps at the beginning; whoever buys no level is free soon, and who has one never was.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_is_locked_in(bool hasPlayedBefore)
    {
        using var game = new GameDriver();
        game.Play();
        if (hasPlayedBefore)
        {
            game.Reach(2);
            game.Get<TutorialData>().Steps.Remove("coin");
            game.Get<TutorialData>().Steps["level"].Reset();
            game.Restart();
            game.Play();
        }
        else
        {
            for (var i = 0; i < 60; i++) game.Tap("Tap");
            Assert.NotNull(game.Find("Locked"));
            while (game.Money() < 60_00) game.Tap("Tap");
        }
        game.Pass(1);
        Assert.Null(game.Find("Locked"));
        game.Walk("BusinessesToggle");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_first_house_rises_before_anything_speaks_of_it()
    {
        using var game = new GameDriver();
        game.Play();
        game.Reach(5);
        Hold(game, 1_000);
        // So much money has brought a card, and its banner.
        game.Pass(5);
        game.Walk("BusinessesToggle", "Create", "Textile", "small_textile");
        game.Tap("Buy");
        var house = game.Find("BusinessesView/Town/Street/Newest")!;
        Assert.Equal(0, house.LocalScale.Y);
        game.Pass(1.25);
        Assert.Equal(Vector2.One, house.LocalScale);
        Assert.Null(Target(game));
        Assert.False(game.Shows("First steps"));
        Assert.True(game.Until(() => Target(game) != null && game.Shows("First steps: 1 of 9"), 3));
    }

    /// <summary>The player taps, and does nothing else of his own.</summary>
    [Fact]
    public void Who_only_does_what_the_hints_say_has_a_business_within_three_minutes()
    {
        using var game = new GameDriver();
        game.Play();
        var seconds = 0.0;
        for (; game.Get<BusinessesController>().Count == 0 && seconds < 300; seconds += 1 / TapsPerSecond)
        {
            if (game.Find("Guide/Shown/Hand") != null || IsComplete(game, "level") && game.Get<ClickerController>() is { IsReadyUpgrade: true, Level: < 3 })
            {
                game.Tap(Target(game) ?? game.Find("ClickerView/Level/Upgrade")!);
                game.Pass(0.8);
                seconds += 0.8;
                if (game.Find("Textile") != null) game.Walk("Textile", "small_textile", "Buy");
                if (game.Find("QuestsView") != null) game.Walk("Close");
                if (game.Find("Buy 10") != null) game.Walk("Buy 10", "ShopWindow/Header/Button");
                continue;
            }
            game.Tap("Tap");
            game.Pass(1 / TapsPerSecond - 2.0 / 60);
        }
        Assert.InRange(seconds, 60, 180);
    }

    /// <summary>A hint lies over no other screen and no window, and comes back with its own.</summary>
    [Fact]
    public void A_hint_is_there_only_where_it_can_be_followed()
    {
        using var game = WithHints("upgrade");
        game.Own(5_000, "small_textile");
        Assert.Equal("BusinessesToggle", Target(game)?.Name);
        foreach (var (tap, isThere) in new[] { ("ProfileToggle", false), ("ClickerToggle", true), ("BusinessesToggle", true), ("BusinessCard", false) })
        {
            game.Walk(tap);
            Assert.Equal((isThere, isThere), (Target(game) != null, game.Find("Bubble") != null));
        }
        game.Walk("CloseButton", "ClickerToggle");
        Assert.NotNull(game.Find("Bubble"));
        EventManagerWithContextClean.Trigger<OpenInfoPopupSignal, InfoPopupConfig>(new InfoPopupConfig("Saved", "All is well."));
        game.Frame();
        Assert.Null(game.Find("Bubble"));
    }

    [Fact]
    public void A_hint_waits_until_what_has_come_was_seen()
    {
        using var game = WithHints("drive");
        game.Reach(21);
        game.CloseGifts();
        game.Offer("offer_three_trio").Buy();
        Assert.True(game.Until(() => game.Find("What came") != null, 5));
        game.Pass(1);
        Assert.Equal((true, null), (game.Find("What came") != null, Shown(game)));
        Assert.True(game.Until(() => Shown(game) == "drive", 10));
    }

    [Fact]
    public void Who_has_ten_times_the_price_hears_no_more_of_a_purchase()
    {
        using var game = WithHints("restaurant");
        foreach (var (share, hint) in new[] { (0.3, null), (0.4, "restaurant"), (10, null), (0.4, null) })
        {
            Hold(game, (int)(share * (double)game.PriceOf("big_catering") / 100));
            game.Pass(1);
            Assert.Equal(hint, Shown(game));
            if (hint != null) Assert.True(game.Shows(Money.FormatWithStrip(game.PriceOf("big_catering"))));
        }
    }

    [Fact]
    public void A_hint_that_nobody_taps_makes_way_for_the_next_one()
    {
        using var game = WithHints("restaurant", "drive");
        var third = (int)(0.4 * (double)game.PriceOf("big_catering") / 100);
        Hold(game, third);
        // Nobody sees it while the game goes on beside other work.
        game.Pass(3600);
        Assert.Equal("restaurant", Shown(game));
        // While he has too little for it, it is gone, and does not begin anew.
        Hold(game, 0);
        game.Pass(1);
        Assert.Null(Shown(game));
        Hold(game, third);
        for (var minute = 0; minute < 2; minute++) Play(50);
        Assert.Equal("restaurant", Shown(game));
        game.Get<TransportController>().CollectItem("cars", "sprout");
        Play(50);
        Assert.Equal("drive", Shown(game));

        void Play(int seconds)
        {
            game.Walk("Clicker/Tap");
            game.Pass(seconds);
        }
    }

    [Fact]
    public void A_double_tap_on_a_bubble_ends_one_hint()
    {
        using var game = WithHints("restaurant", "drive");
        Hold(game, 60_000);
        game.Get<TransportController>().CollectItem("cars", "sprout");
        game.Pass(1);
        game.Tap("Bubble");
        game.Pass(0.25);
        Assert.NotNull(Shown(game));
        game.Tap("Bubble");
        game.Pass(1);
        Assert.NotNull(Shown(game));
    }

    [Fact]
    public void Who_has_no_place_for_a_studio_hears_how_to_open_one_once_he_can_pay_it()
    {
        using var game = WithHints("open_studio");
        game.Reach(27);
        Hints.All.Single(hint => hint.Key == "room").Way(game);
        foreach (var (dollars, hint) in new[] { (290_000, null), (310_000, "open_studio"), (6_000_000, "open_studio") })
        {
            Hold(game, dollars);
            game.Pass(1);
            Assert.Equal(hint, Shown(game));
        }
    }

    /// <summary>Those windows have no boost for the business alone.</summary>
    [Theory, InlineData("jewelry_house"), InlineData("film_studio")]
    public void Nobody_is_sent_to_a_boost_that_his_businesses_do_not_have(string companyType)
    {
        using var game = WithHints("boosts");
        game.Reach(21);
        game.Own(0, [.. Enumerable.Repeat(companyType, 5)]);
        game.Pass(1);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void In_the_morning_he_hears_that_his_boosts_have_ended()
    {
        using var game = WithHints("boosts");
        game.Reach(21);
        game.Own(0, [.. Enumerable.Repeat("small_textile", 5)]);
        var now = game.Host.UtcNow.ToUnixTimeSeconds();
        game.Businesses<LevelledBusiness>()[2].AddBoost(new BusinessBoost { StartDate = now, EndDate = now + 6 * 3600, Percent = 100 });
        game.Restart(3600);
        game.Play();
        game.CloseGifts();
        game.Pass(1);
        Assert.Null(Shown(game));
        game.Restart(10 * 3600);
        game.Play();
        game.CloseGifts();
        game.Pass(1);
        Assert.Equal("boosts", Shown(game));
    }

    [Fact]
    public void A_bigger_film_is_spoken_of_only_while_hiring_is_enough_for_it()
    {
        using var game = WithHints("door", "crew");
        var studio = game.OwnStudioWithFilm();
        Expect("crew");
        Hold(game, 150_000);
        Expect(null);
        Hold(game, 300_000);
        studio.Data.Capacity = 4;
        Expect(null);
        studio.Data.HrEmployees.Add(studio.People.Create<ExpertActor>(1, 59));
        Expect("door");
        studio.Data.HrEmployees.Clear();
        Expect(null);

        void Expect(string? hint)
        {
            game.Pass(1);
            Assert.Equal(hint, Shown(game));
        }
    }

    [Fact]
    public void A_film_for_the_night_is_spoken_of_until_its_crew_is_there_busy_or_not()
    {
        using var game = WithHints("night");
        var studio = game.OwnStudioWithFilm();
        Assert.Null(Seen());
        Hold(game, 1_500_000);
        Assert.Equal("night", Seen());
        studio.Data.Employees.AddRange(
            [studio.People.Create<ExperiencedActor>(1, 40), studio.People.Create<ProductionDesigner>(1, 20), studio.People.Create<Director>(1, 20)]);
        Assert.Null(Seen());
        studio.StartFilm();
        Assert.Null(Seen());

        string? Seen()
        {
            game.Pass(1);
            return Shown(game);
        }
    }

    [Fact]
    public void Raids_are_praised_only_while_some_are_left_and_worth_it()
    {
        using var game = WithHints("prizes");
        game.Reach(21);
        game.CloseGifts();
        game.Own(0, [.. Enumerable.Repeat("big_catering", 5)]);
        Assert.Equal("prizes", Shown(game));
        Hold(game, 1_000_000);
        game.Pass(1);
        Assert.Null(Shown(game));
        Hold(game, 0);
        game.Pass(1);
        Assert.Equal("prizes", Shown(game));
        while (game.Get<LawsuitCurrencyController>().Spend(1)) { }
        game.Pass(1);
        Assert.Null(Shown(game));
    }

    [Fact]
    public void A_hint_without_its_parts_tells_what_is_missing()
    {
        using var game = new GameDriver();
        game.Play();
        var (guide, there, gone) = (game.Get<TutorialGuide>(), new TutorialFinderByPath("Tap"), new TutorialFinderByPath("No such thing"));
        foreach (var (action, error) in new (TutorialAction, string)[]
        {
            (new TutorialCustomAction(null), "Event is empty!"),
            (new TutorialHandClickAction(null, there), "Hand in null!"),
            (new TutorialHandClickAction(guide, gone), "Target in null!"),
            (new TutorialHighlightAction(guide, null), "Finder not found!"),
            (new TutorialHighlightAction(guide, gone), "Target not found!"),
            (new TutorialHighlightAction(null, there), "Parent is null!"),
            (new TutorialHintAction(null, there), "Hint in null!"),
        })
        {
            var told = "";
            action.OnError += message => told += message;
            action.Invoke();
            Assert.Equal(error, told);
        }
    }

    [Fact]
    public void Who_played_before_there_were_hints_sees_none_until_he_starts_over()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<TutorialData>().IsNewUser = false;
        foreach (var isNew in new[] { false, true })
        {
            if (isNew) game.Get<MainDataManager>().ResetAllData();
            game.Restart();
            game.Play();
            game.Pass(1);
            Assert.Equal(isNew, Target(game) != null);
        }
    }

    [Fact]
    public void What_was_done_before_its_hint_came_counts()
    {
        using var game = new GameDriver();
        game.Play();
        var (data, tutorial) = (game.Get<MainDataManager>(), game.Get<TutorialController>());
        foreach (var (key, step) in data.GetData<TutorialData>().Steps)
            if (key != "raid") step.Complete();
        Assert.False(tutorial.IsCompleted);
        data.GetData<RaidData>().InfoWindowWasShown = true;
        Assert.True(tutorial.IsCompleted);
    }

    [Fact]
    public void A_group_is_not_interrupted_and_one_that_fails_holds_up_nobody()
    {
        using var game = new GameDriver();
        game.Play();
        var group = new TutorialGroupSteps("group");
        var (first, second, other, broken, last) = (new Trigger(), new Trigger(), new Trigger(), new Trigger(), new Trigger());
        var later = false;
        var steps = new[]
        {
            new TutorialStep("first") { Group = group, CompleteTrigger = first },
            new TutorialStep("other") { CompleteTrigger = other },
            new TutorialStep("second") { Group = group, CompleteTrigger = second, Conditions = [new TutorialWhenCondition(() => later)] },
            new TutorialStep("broken") { CompleteTrigger = broken, StartActions = [new TutorialCustomAction(null)] },
            new TutorialStep("done already")
            {
                CompleteTrigger = new TutorialDoneTrigger(() => true),
                StartActions = [new TutorialCustomAction(() => Assert.Fail("it is over"))]
            },
        };
        var queue = new TutorialQueue(steps);
        queue.Start();

        Assert.Equal("first", queue.CurrentStep!.Key);
        first.Fire();
        Assert.Null(queue.CurrentStep);
        later = true;
        game.Pass(1);
        Assert.Equal("second", queue.CurrentStep!.Key);
        second.Fire();
        Assert.True(group.Data.IsComplete);
        Assert.Equal("other", queue.CurrentStep!.Key);
        other.Fire();
        Assert.Null(queue.CurrentStep);
        Assert.All(steps, step => Assert.True(step.IsComplete));
        Assert.Contains(game.Errors, error => error.Contains("Event is empty!"));

        // Whoever stopped in the middle of a group begins it again.
        var again = new TutorialGroupSteps("group");
        var done = new TutorialStepData();
        done.Complete();
        Assert.False(new TutorialStep("first") { Group = again, CompleteTrigger = first, Data = done }.IsComplete);
    }

    [Fact]
    public void A_hint_that_he_can_no_longer_follow_makes_way_and_comes_back()
    {
        using var game = new GameDriver();
        game.Play();
        var (isRich, isRaided, raidSeen) = (true, false, new Trigger());
        var queue = new TutorialQueue([
            new TutorialStep("car") { CompleteTrigger = new Trigger(), Conditions = [new TutorialWhenCondition(() => isRich)] },
            new TutorialStep("raid") { CompleteTrigger = raidSeen, Conditions = [new TutorialWhenCondition(() => isRaided)] },
        ]);
        queue.Start();
        isRaided = true;
        game.Pass(1);
        Assert.Equal("car", queue.CurrentStep!.Key);
        isRich = false;
        game.Pass(1);
        Assert.Equal("raid", queue.CurrentStep!.Key);
        isRich = true;
        game.Pass(1);
        raidSeen.Fire();
        Assert.Equal("car", queue.CurrentStep!.Key);
    }

    [Fact]
    public void A_hint_that_waits_for_another_one_follows_it()
    {
        using var run = new TestRun();
        var done = new Trigger();
        var first = new TutorialStep("first") { CompleteTrigger = done };
        var queue = new TutorialQueue(
            [new TutorialStep("second") { CompleteTrigger = new Trigger(), Conditions = [new TutorialCompleteStepCondition(first)] }, first]);
        queue.Start();
        Assert.Equal("first", queue.CurrentStep!.Key);
        done.Fire();
        Assert.Equal("second", queue.CurrentStep!.Key);
        Assert.True(first.IsComplete);
    }

    private sealed class Trigger : CompleteStepTrigger
    {
        public override void Init() { }
        public void Fire() => TellComplete();
    }

    /// <summary>A player who has seen all other hints.</summary>
    private static GameDriver WithHints(params string[] open)
    {
        var game = new GameDriver();
        game.Play();
        game.LeaveOpen(open);
        return game;
    }

    /// <summary>The hint whose bubble is seen.</summary>
    private static string? Shown(GameDriver game)
    {
        if (game.Find("Bubble") is not { } bubble) return null;
        var text = string.Join('\n', GameDriver.Seen(bubble).Select(node => node.Get<Text>()).OfType<Text>().Take(2).Select(text => text.Content));
        return Hints.All.Single(hint => IsFilledIn(TranslationManager.TranslateRaw($"tutor/{hint.Key}", "tutorial"), text)).Key;
    }

    /// <summary>Whether a number or a word stands in each gap.</summary>
    private static bool IsFilledIn(string text, string shown) =>
        Regex.IsMatch(shown, $"^{Regex.Replace(Regex.Escape(text), @"\\\{.+?}", @"[^{}]+")}$");
    private static Node? Target(GameDriver game) => game.Get<TutorialGuide>().Target;
    private static bool IsComplete(GameDriver game, string step) => game.Get<TutorialData>().Steps[step].IsComplete;

    private static void Spend(GameDriver game)
    {
        var money = game.Get<SoftCurrencyController>();
        money.Spend(money.Value);
        game.Pass(1);
    }

    private static void Hold(GameDriver game, int dollars) => Purse.Hold(game, 100 * (BigInteger)dollars);
}
