using System.Numerics;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Shortcuts;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.SkipIt;
using Driver;
using Engine;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class ClickerTests(OffersInOrder offers) : IClassFixture<OffersInOrder>
{
    private static ClickerController Clicker(GameDriver game) => game.Get<ClickerController>();
    private static void Ask<T>(GameDriver game) where T : ClickerShortcut => game.Get<T>().TellClick();

    [Fact]
    public void A_new_player_taps_buys_a_level_and_finds_it_all_tomorrow()
    {
        using var game = new GameDriver();
        game.Play();
        Assert.True(game.Shows("$ 0,00"));
        Assert.True(game.Shows("How fast you tap"));
        Assert.Null(game.Find("Upgrade"));

        game.Tap("Tap");
        Assert.Equal(25, game.Money());
        Assert.True(game.Shows("$ 0,25"));

        while (game.Find("Upgrade") == null) { game.Tap("Tap"); game.Pass(0.15); }
        game.Pass(1);
        Assert.NotNull(game.Find("Dot"));
        var before = game.Money();
        Assert.True(before >= 1500);
        game.Tap("Upgrade");
        Assert.Equal(before - 1500, game.Money());
        Assert.True(game.Shows("2 LVL"));
        Assert.Null(game.Find("Dot"));
        game.Pass(1);
        game.Tap("Tap");
        var (money, earned) = (game.Money(), Clicker(game).TotalEarnings);

        game.Restart(secondsAway: 24 * 3600);
        game.Play();
        Assert.Equal((money, earned, 1), (game.Money(), Clicker(game).TotalEarnings, Clicker(game).Level));
        Assert.False(game.Shows("How fast you tap"));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_circles_rest_behind_a_window()
    {
        using var game = new GameDriver();
        using var screen = new MemoryScreen(180, 370);
        game.Host.Screen = screen;
        game.Play();
        Assert.True(DrawnInASecond() > 3);
        game.Walk("ShopButton");
        Assert.Equal(0, DrawnInASecond());
        game.Press(Key.Escape);
        game.Pass(1);
        Assert.True(DrawnInASecond() > 3);

        long DrawnInASecond()
        {
            var before = game.Game.Renderer.DrawnFrames;
            game.Pass(1);
            return game.Game.Renderer.DrawnFrames - before;
        }
    }

    [Fact]
    public void Fast_tapping_pays_more_and_the_speed_falls_without_taps()
    {
        // Seconds since the tap before, and the speed that follows.
        const double afterAMonth = 30 * 24 * 3600;
        foreach (var (gap, expected) in new[] { (0.25, 4), (0.14, 7), (0.06, 14), (0.7, 1), (2.5, 0), (0, 14) })
        {
            var speed = new TapSpeed();
            speed.Tap(afterAMonth);
            Assert.Equal(1f / 14, speed.Target);
            speed.Tap(afterAMonth + gap);
            Assert.Equal(expected / 14f, speed.Target);
        }

        var falling = new TapSpeed();
        falling.Tap(5);
        falling.Tap(5.1f);
        Assert.Equal(10f / 14, falling.Target, 3);
        falling.Frame(5.25f, 0, 3);
        Assert.Equal(7f / 14, falling.Target);
        falling.Frame(7.2f, 0, 3);
        Assert.Equal(0, falling.Target);
    }

    [Fact]
    public void The_circles_still_turn_after_a_week()
    {
        using var run = new TestRun();
        var circle = new Node { Rotation = 7 * 24 * 3600 * 7.2f };
        run.Game.Scenes.AddRoot(new Node()).Attach(new ClickerAnimation([new CircleSettings(circle) { BaseSpeed = 0.02f }]));
        run.Frames();
        var before = circle.Rotation;
        run.Frames(60);
        Assert.Equal(7.2f, circle.Rotation - before, 2);
    }

    [Fact]
    public void The_boost_and_the_auto_clicker_are_paid_for_and_end()
    {
        using var game = Possessions.Rich(1000);
        game.Tap("Upgrade");
        game.Frame();

        Ask<ClickerBoost>(game);
        Assert.True(game.Until(() => Clicker(game).IsClickerBoostActive, 6));

        var before = game.Money();
        Clicker(game).Click();
        Assert.Equal(150, game.Money() - before);
        game.Pass(32);
        Assert.False(Clicker(game).IsClickerBoostActive);

        Ask<AutoClickerShortcut>(game);
        game.Until(() => game.Get<AutoClickerShortcut>().IsRunning);
        before = Clicker(game).TotalEarnings;
        // Its time passes on other screens, too.
        game.Tap("BusinessesToggle");
        game.Pass(20);
        game.Tap("ClickerToggle");
        game.Frame();
        Assert.True(game.Shows("00:39"));
        game.Pass(41);
        // 600 taps at ten a second, each between the level's least and most.
        Assert.InRange(Clicker(game).TotalEarnings - before, (BigInteger)600 * 50, (BigInteger)602 * 150);
    }

    [Fact]
    public void A_ticket_is_spent_only_after_a_yes()
    {
        using var game = offers.Play();
        game.Get<SoftCurrencyController>().Add(1000_00);
        game.Tap("Upgrade");
        game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
        game.Pass(2);
        foreach (var answer in new[] { "No", "Close" })
        {
            game.Tap("income");
            game.Pass(2);
            game.Tap(answer);
            game.Pass(6);
            Assert.Equal((2, false), ((int)game.Get<SkipItCurrencyController>().Value, Clicker(game).IsClickerBoostActive));
        }
        // A question that nobody answered goes with its offer.
        game.Tap("income");
        game.Pass(1);
        Assert.NotNull(game.Find("Yes"));
        game.Pass(60);
        Assert.Null(game.Find("Yes"));

        Assert.True(game.Until(() => game.Find("autoclicker") != null, 60));
        game.Pass(1);
        game.Tap("autoclicker");
        game.Pass(2);
        game.Tap("Yes");
        game.Frame();
        Assert.Equal((1, true), ((int)game.Get<SkipItCurrencyController>().Value, game.Get<AutoClickerShortcut>().IsRunning));
        // What runs is not saved.
        game.Restart();
        game.Play();
        Assert.False(game.Get<AutoClickerShortcut>().IsRunning);
    }

    [Fact]
    public void A_double_click_buys_one_level()
    {
        using var game = Possessions.Rich(1000);
        var upgrade = game.Find("Upgrade")!;
        foreach (var pause in new[] { 0.08, 0.25, 0.7 })
        {
            game.Tap(upgrade);
            game.Pass(pause);
        }
        Assert.Equal(1, Clicker(game).Level);
        game.Tap(upgrade);
        Assert.Equal(2, Clicker(game).Level);

        // Who taps on buys on, not as fast as he taps.
        for (var tap = 0; tap < 12; tap++)
        {
            game.Pass(0.25);
            game.Tap(upgrade);
        }
        Assert.InRange(Clicker(game).Level, 5, 7);
    }

    [Fact]
    public void A_finger_that_taps_on_takes_no_offer_and_answers_no_question()
    {
        using var game = offers.Play();
        game.Get<SoftCurrencyController>().Add(2000_00);
        game.Tap("Upgrade");
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Pass(2);
        var coin = game.Find("Tap")!;
        Assert.NotNull(game.Find("Bubble"));
        game.Tap("income");
        game.Pass(1);
        Assert.Null(game.Find("Bubble"));
        foreach (var corner in new[] { new Vector2(-1, -1), new(1, -1), new(1, 1) })
        {
            game.Tap(coin.ToWorld(coin.Rect.Center + corner * 540));
            game.Pass(0.7);
        }
        Assert.NotNull(game.Find("Yes"));
        game.Press(Key.Escape);
        game.Pass(1);

        // An offer comes up while he taps where its button will be.
        var free = new Vector2(Canvas.Units.X / 2, 600);
        game.Tap(free);
        for (var level = 2; level < 28; level++)
        {
            game.Get<SoftCurrencyController>().Add(1_000_000_00);
            Clicker(game).Upgrade();
        }
        for (var tap = 0; tap < 40; tap++)
        {
            game.Pass(0.2);
            game.Tap(free);
        }
        Assert.NotNull(game.Find("SpecialOfferPopup"));
        Assert.True(game.Game.Pointer.HitAt(free)!.GetInParents<Button>()!.CanBeUsed);
    }

    [Fact]
    public void The_auto_clicker_rests_while_the_game_is_minimised()
    {
        using var game = Possessions.Rich(1000);
        game.Tap("Upgrade");
        Ask<AutoClickerShortcut>(game);
        game.Until(() => game.Get<AutoClickerShortcut>().IsRunning);
        var before = Clicker(game).TotalEarnings;
        game.Pass(20);
        game.Host.Send(new HostEvent.Visible(false));
        game.Pass(25);
        game.Host.Send(new HostEvent.Visible(true));
        game.Pass(42);
        Assert.InRange(Clicker(game).TotalEarnings - before, (BigInteger)598 * 50, (BigInteger)602 * 150);
    }
}
