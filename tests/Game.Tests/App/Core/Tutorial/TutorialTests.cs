using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Raid;
using App.Core.Tutorial;
using Common.Data;
using Driver;
using Engine;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public sealed class TutorialTests
{
    /// <summary>What a player does where the hints leave the choice to him.</summary>
    private static readonly (string Step, int Dollars, string[] OwnTaps)[] s_hour =
    [
        ("level", 25 + 60 + 120 + 220, []),
        ("business", 1_000, ["Buy"]),
        ("upgrade", 500, []),
        ("business2", 2_500, []),
        ("share", 5_000, ["Trade"]),
        ("thing", 60_000, ["Sprout", "Buy"]),
        ("raid", 0, []),
    ];

    [Theory, InlineData("en"), InlineData("es"), InlineData("ru")]
    public void Who_follows_the_hand_gets_through_the_first_hour(string language)
    {
        using var game = new GameDriver(language: language);
        game.Play();
        foreach (var (step, dollars, ownTaps) in s_hour)
        {
            game.Get<SoftCurrencyController>().Add(dollars * 100);
            if (step == "business2")
            {
                foreach (var tap in (string[])["BusinessesToggle", "Create", "Catering", "small_catering", "Buy"]) Do(game, tap);
                while (game.Find("Close") != null) Do(game, "Close");
                Do(game, "ClickerToggle");
                continue;
            }
            if (step == "raid") for (var i = game.Get<ClickerController>().Level; i < 11; i++)
            {
                game.Get<SoftCurrencyController>().Add(4_000_000);
                game.Get<ClickerController>().Upgrade();
            }
            game.Pass(2);
            Assert.True(game.Until(() => Target(game) != null, 10), $"no hint for {step}");
            // To see what it says.
            game.Pass(1);
            Assert.NotNull(game.Find("Bubble"));
            var first = Target(game);
            for (var taps = 0; Target(game) is { } target && taps < 6; taps++)
            {
                CheckView(game, target, isFirst: target == first);
                game.Tap(target.GetAllInChildren<Control>(false).First().Node);
                game.Pass(1);
                if (game.Find("CloseButton") != null) Do(game, "CloseButton");
            }
            foreach (var tap in ownTaps) Do(game, tap);
            Assert.True(game.Until(() => IsComplete(game, step), 3), $"{step} did not end");
            game.Restart();
            game.Play();
            Assert.True(IsComplete(game, step));
        }
        Assert.True(game.Get<TutorialController>().IsCompleted);
        Assert.Empty(game.Errors);
    }

    /// <summary>The bubble says little, and says it once; neither it nor the hand covers what they talk about.</summary>
    private static void CheckView(GameDriver game, Node target, bool isFirst)
    {
        Assert.True(game.IsReachable(target.GetAllInChildren<Control>(false).First().Node), $"{target.Path} is covered");
        var (bubble, place) = (game.Find("Bubble"), target.WorldCorners());
        if (!isFirst) Assert.Null(bubble);
        if (bubble == null) return;
        Assert.True(bubble.WorldCorners()[1].Y < place[0].Y || bubble.WorldCorners()[0].Y > place[1].Y, $"the bubble covers {target.Path}");
        Assert.InRange(GameDriver.Seen(bubble).Sum(node => node.Get<Text>()?.Content.Split(' ').Length ?? 0), 4, 12);
    }

    /// <summary>A hint that comes up under a fast finger costs it nothing, soon leaves it alone, and goes when the money for it is gone.</summary>
    [Fact]
    public void Who_taps_fast_loses_no_tap_to_a_hint()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(24_00);
        var place = new System.Numerics.Vector2(720, 1900);
        var money = game.Get<SoftCurrencyController>();
        for (var (i, before) = (0, money.Value); i < 50; i++, before = money.Value)
        {
            game.Tap(place);
            game.Pass(0.1);
            Assert.True(money.Value > before, $"tap {i} paid nothing");
        }
        Assert.Null(game.Find("Bubble"));
        Assert.NotNull(Target(game));
        Assert.True(money.Spend(money.Value));
        Assert.True(game.Until(() => Target(game) == null, 2));
    }

    [Fact]
    public void A_hint_that_comes_back_only_points()
    {
        using var game = new GameDriver();
        game.Play();
        var (guide, finder) = (game.Get<TutorialGuide>(), new TutorialFinderByPath("ClickerView/Level"));
        foreach (var isFirst in new[] { true, false })
        {
            guide.PointAt(finder);
            guide.Say("Look\nThe next level.", isUntilTap: false);
            game.Pass(3);
            Assert.Equal((true, isFirst), (Target(game) != null, game.Find("Bubble") != null));
            guide.StopPointingAt(finder);
            game.Pass(1);
        }
    }

    [Fact]
    public void What_earns_nothing_is_proposed_once()
    {
        using var game = new GameDriver();
        game.Play();
        foreach (var (key, step) in game.Get<TutorialData>().Steps)
            if (key != "thing") step.Complete();
        game.Restart();
        game.Play();
        var money = game.Get<SoftCurrencyController>();
        money.Add(2 * 5_900_00);
        game.Pass(2);
        Assert.Null(Target(game));
        money.Add(10 * 5_900_00);
        Assert.True(game.Until(() => game.Find("Bubble") != null, 5));
        game.Pass(3);
        Assert.True(money.Spend(money.Value));
        game.Pass(2);
        money.Add(100_000_00);
        game.Pass(2);
        Assert.Null(Target(game));
    }

    /// <summary>The bubble stands on the button that is tapped: it can be read, and costs no tap.</summary>
    [Theory, InlineData(0.06), InlineData(1.1)]
    public void Who_taps_on_can_read_the_bubble(double pause)
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(25_00);
        game.Until(() => game.Find("Bubble") != null);
        game.Pass(0.5);
        var (money, button) = (game.Get<SoftCurrencyController>(), game.Find("Tap")!);
        for (var seconds = 0.0; seconds < 1.5; seconds += pause)
        {
            var before = money.Value;
            game.Tap(button.ToWorld(button.Rect.Center));
            Assert.True(money.Value > before);
            Assert.NotNull(game.Find("Bubble"));
            game.Pass(pause);
        }
        // Later it is put away by a tap, or goes by itself.
        game.Pass(1);
        game.Tap(button.ToWorld(button.Rect.Center));
        Assert.True(game.Until(() => game.Find("Bubble") == null, 4));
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
            game.Get<SoftCurrencyController>().Add(30_00);
            game.Pass(2);
            Assert.Equal(isNew, Target(game) != null);
        }
    }

    /// <summary>The coffee bar earns more, and the workshop is the cheaper one.</summary>
    [Fact]
    public void The_hand_leads_to_an_upgrade_that_he_can_pay()
    {
        using var game = new GameDriver();
        game.Play();
        var (money, businesses) = (game.Get<SoftCurrencyController>(), game.Get<BusinessesController>());
        money.Add(10_000_00);
        foreach (var type in new[] { "small_catering", "small_textile" }) game.BuyBusiness(type);
        var prices = businesses.GetBusinesses<LevelledBusiness>(_ => true).Select(business => business.GetUpgradePrice()).ToArray();
        money.Spend(money.Value);
        game.Get<TutorialData>().Steps["share"].Complete();
        game.Restart();
        game.Play();
        money = game.Get<SoftCurrencyController>();
        money.Add(prices[1] / 2 - money.Value);
        game.Pass(2);
        Assert.Null(Target(game));
        money.Add(prices[1] - money.Value);
        game.Pass(2);
        Assert.Equal("BusinessesToggle", Target(game)?.Name);
        game.Walk("BusinessesToggle");
        Assert.IsType<Textile>(Target(game)?.GetInParents<BusinessCard>()?.Business);
    }

    /// <summary>It opens right above the place that the hand shows.</summary>
    [Fact]
    public void The_hand_steps_back_from_an_explanation()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<TutorialData>().Steps["level"].Complete();
        game.Restart();
        game.Play();
        game.Get<SoftCurrencyController>().Add(2_000_00);
        game.BuyBusiness("small_textile");
        game.Walk("BusinessesToggle");
        Assert.True(game.Until(() => Target(game)?.GetInParents<BusinessCard>() != null, 5));
        game.Pass(1);
        game.Walk("Test", "InfoButton");
        Assert.NotNull(game.Find("CloseButton"));
        Assert.Null(Target(game));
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
        (isRich, isRaided) = (false, false);
        game.Pass(1);
        isRaided = true;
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

    private static Node? Target(GameDriver game) => game.Get<TutorialGuide>().Target;
    private static bool IsComplete(GameDriver game, string step) => game.Get<TutorialData>().Steps[step].IsComplete;

    private static void Do(GameDriver game, string tap)
    {
        game.Tap(tap);
        game.Pass(1);
    }
}
