using System.Collections;
using App.Core.Windows;
using Engine;
using Utils;
using Xunit;

namespace Game.Tests;

public class WindowsManagerTests
{
    [Fact]
    public void Windows_cover_and_reveal_each_other_in_order()
    {
        using var run = new WindowsRun();
        var popup = run.Add("popup", x => x.SetIsPopup(true));
        run.Add("list");
        run.Add("detail");

        run.Manager.Open("list");
        Assert.Equal("Push list 1, list opening, list opened", run.Listen());
        Assert.Equal(1, run.Sounds);

        // A popup leaves the window below it alone; whatever comes over a popup hides it.
        run.Manager.Open("popup");
        Assert.Equal("Push popup 2, popup opening, popup opened", run.Listen());
        Assert.Equal("list popup", run.Visible);
        run.Manager.Open("detail");
        Assert.Equal("popup hiding, Push detail 3, detail opening, popup hidden, detail opened", run.Listen());

        Assert.True(run.Manager.PopWindow());
        Assert.Equal("detail closing, Pop popup 2, popup revealing, detail closed, popup opened", run.Listen());

        popup.Close();
        Assert.Equal("popup closing, Pop list 1, list revealing, popup closed, list opened", run.Listen());
        Assert.True(run.Manager.Close("list"));
        Assert.Equal("Pop - 0, list closing, list closed", run.Listen());
        Assert.Equal("", run.Visible);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Changes_asked_for_together_wait_for_their_turn()
    {
        using var run = new WindowsRun();
        run.Add("a");
        run.Add("b");
        run.Manager.Open("a");
        run.Manager.Open("b");
        run.Manager.Close("b");
        run.Manager.CloseAll();
        Assert.Equal("Push a 1, a opening", run.Listen(0));
        Assert.Equal("a opened, a hiding, Push b 2, b opening, a hidden, b opened, b closing, "
            + "Pop a 1, a revealing, b closed, Pop - 0, a opened, a closing, a closed", run.Listen(2));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_window_that_is_opened_again_at_once_has_closed_before()
    {
        using var run = new WindowsRun();
        // Its view is made when it is needed.
        var popup = new WindowsRun.TestWindow();
        run.Manager.Declare("popup").SetIsPopup(true).LazySubmit(() => run.Add("neighbour").Node.Parent!.Add(popup));
        run.Manager.Open("popup");
        run.Listen();
        popup.Close();
        popup.Open();
        Assert.Equal("Pop - 0, popup closing, Push popup 1, popup closed, popup opening, popup opened", run.Listen());
    }

    [Fact]
    public void CloseAll_leaves_nothing_on_the_screen()
    {
        using var run = new WindowsRun();
        var popup = run.Add("popup", x => x.SetIsPopup(true));
        var (list, detail) = (run.Add("list"), run.Add("detail"));
        list.Open();
        popup.Open();
        detail.Open(); // covers the popup, but not the list below it
        popup.Close();
        run.Pass(2);
        run.Manager.CloseAll();
        run.Pass(2);
        Assert.Equal("", run.Visible);
    }

    [Fact]
    public void An_animation_that_never_ends_does_not_stop_the_others()
    {
        using var run = new WindowsRun();
        run.Add("stuck", x => x.WithOpenAnimation(new Endless()));
        run.Add("next");
        run.Manager.Open("stuck");
        run.Manager.Open("next");
        Assert.Equal("Push stuck 1, stuck opening", run.Listen(0.45));
        run.Pass(1);
        Assert.Equal("next", run.Visible);
        Assert.Contains("'stuck' from state 'opening' is not completed by duration", Assert.Single(run.Errors));
    }

    [Fact]
    public void A_window_without_a_view_is_reported_and_passed_over()
    {
        using var run = new WindowsRun();
        run.Manager.Declare("none").LazySubmit(() => null);
        run.Add("next");
        run.Manager.Open("none");
        run.Manager.Open("next");
        run.Pass(1);
        Assert.Equal("next", run.Visible);
        Assert.StartsWith("Error: [Window Manager]: Lazy initialization for window 'none' failed!", run.Errors[0]);
    }

    [Fact]
    public void A_window_that_may_not_be_popped_is_closed_by_its_key_alone()
    {
        using var run = new WindowsRun();
        run.Add("gate", x => x.SetPopIsAllowed(false));
        run.Manager.Open("gate");
        Assert.False(run.Manager.PopWindow());
        Assert.True(run.Manager.Close("gate"));
        Assert.False(run.Manager.Close("gate"));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Any_object_can_be_a_window_and_tell_its_owner_what_was_tapped()
    {
        using var run = new WindowsRun();
        var heard = new List<string>();
        var panel = run.Add("neighbour").Node.Parent!.Add(new Tooltip());
        var graphics = WindowsHelper.BuildWindowGraphics(panel).WithSignalsProducer(_ => new SignalEventsProducer()).Submit();
        run.Manager.Declare("panel")
            .AddStatementObserver(WindowsHelper.BuildStatesObserver().AddOnOpened(() => heard.Add("a")).AddOnOpened(() => heard.Add("b")).Submit())
            .AddSignalsObserver(WindowsHelper.BuildSignalsObserver()
                .Add(WindowSignals.Apply, () => heard.Add("apply"))
                .AddExpected(WindowSignals.Close)
                .Submit())
            .Submit(graphics);
        run.Manager.Open("panel");
        run.Pass(1);
        Assert.True(panel.Node.ActiveSelf);
        graphics.SignalEvents!.ProduceSignal(WindowSignals.Apply);
        graphics.SignalEvents.ProduceCloseSignal();
        run.Pass(1);
        Assert.False(panel.Node.ActiveSelf);
        Assert.Equal(["a", "b", "apply"], heard);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_change_of_scene_drops_the_windows_of_the_scene_alone()
    {
        using var run = new WindowsRun();
        run.Add("scene");
        run.Add("global", x => x.AtGlobalContext());
        run.Manager.Open("global");
        run.Manager.Open("scene");
        run.Pass(1);
        Assert.Equal(1, run.Manager.UnsubscribeAllInContext<SceneWindowContext>());
        Assert.Equal("global", run.Manager.Peek().TopWindowKey);
        Assert.False(run.Manager.Open("scene"));
        run.Add("scene");
        Assert.True(run.Manager.Open("scene"));
    }

    [Fact]
    public void A_window_is_filled_right_before_it_appears_and_each_time_it_comes_back()
    {
        using var run = new WindowsRun();
        var (list, detail, level) = (run.Add("list"), run.Add("detail"), 1);
        var shown = new List<string>();
        list.Open(() => shown.Add($"list {level}, seen {list.Node.ActiveSelf}"));
        detail.Open(() => shown.Add("detail")); // has to wait
        Assert.Equal(["list 1, seen False"], shown);
        run.Pass(1);
        level = 2;
        detail.Close();
        run.Pass(1);
        Assert.Equal(["list 1, seen False", "detail", "list 2, seen False"], shown);
        list.Open(() => shown.Add("something else in it"));
        Assert.Equal("something else in it", shown[^1]);

        // One that is there all the time is filled as well when it is on top again, and one that fails stops nobody.
        var banner = run.Add("banner", x => x.SetRemainVisibleWhenOverlaid(true));
        run.Manager.AddHiddenWindow("banner", () => shown.Add("banner"));
        detail.Open(() => throw new InvalidOperationException("broken"));
        run.Pass(1);
        Assert.Equal("something else in it", shown[^1]);
        detail.Close();
        run.Pass(1);
        Assert.Equal(("banner", true), (shown[^1], banner.Node.ActiveSelf));
        Assert.Contains("broken", Assert.Single(run.Errors));
    }

    [Fact]
    public void A_view_that_fails_while_it_is_shown_or_hidden_keeps_no_other_waiting()
    {
        using var run = new WindowsRun();
        run.Add("next");
        run.Manager.Declare("broken").Submit(new BrokenView());
        run.Manager.Open("broken");
        run.Manager.Open("next");
        run.Pass(1);
        Assert.Equal("next", run.Visible);
        run.Manager.PopWindow();
        run.Manager.PopWindow();
        run.Manager.Open("next");
        run.Pass(2);
        Assert.Equal("next", run.Visible);
    }

    [Fact]
    public void A_window_that_cannot_be_made_keeps_no_other_waiting()
    {
        using var run = new WindowsRun();
        run.Add("first");
        run.Add("next");
        run.Manager.Declare("broken").LazySubmit(() => throw new InvalidOperationException("broken"));
        run.Manager.Open("first");
        run.Manager.Open("broken");
        run.Manager.Open("next");
        run.Pass(2);
        Assert.Equal("next", run.Visible);
        Assert.NotEmpty(run.Errors);
    }

    private sealed class BrokenView : IWindowGraphics
    {
        private bool m_isDeclared;

        public SignalEventsProducer SignalEvents { get; } = new();

        public void SetActive(bool isActive)
        {
            if (m_isDeclared) throw new InvalidOperationException("broken");
            m_isDeclared = true;
        }
    }

    [Fact]
    public void Windows_added_hidden_appear_when_those_above_are_gone()
    {
        using var run = new WindowsRun();
        run.Add("first");
        run.Add("second");
        run.Manager.AddHiddenWindow("second");
        run.Manager.Open("first");
        run.Pass(1);
        Assert.Equal("first", run.Visible);
        run.Manager.PopWindow();
        run.Pass(1);
        Assert.Equal("second", run.Visible);
    }

    [Fact]
    public void Whatever_is_opened_and_closed_the_right_windows_can_be_seen_in_the_end()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            using var run = new WindowsRun();
            var random = new Random(seed);
            string[] keys = ["list", "detail", "shop", "question", "notice"];
            foreach (var key in keys) run.Add(key, x => x.SetIsPopup(key is "question" or "notice"));
            for (var i = 0; i < 40; i++)
            {
                var key = keys[random.Next(keys.Length)];
                switch (random.Next(8))
                {
                    case < 4: run.Manager.Open(key); break;
                    case 4: run.Manager.Close(key); break;
                    case 5 or 6: run.Manager.PopWindow(); break;
                    default: if (random.Next(4) == 0) run.Manager.CloseAll(); break;
                }
                if (random.Next(3) == 0) run.Pass(random.NextDouble() * 0.4);
            }
            run.Pass(20);
            var (visible, top) = (run.Visible.Split(' ', StringSplitOptions.RemoveEmptyEntries), run.Manager.Peek().TopWindowKey);
            Assert.True(top == "" ? visible.Length == 0 : visible.Contains(top), $"seed {seed}: {top} is on top, and seen are {run.Visible}");
            Assert.All(visible, key => Assert.True(run.Manager.HasWindowInStack(key), $"seed {seed}: {key} is closed but seen"));
            Assert.Equal(top != "", run.Dimmer is { Node.ActiveSelf: true });
            Assert.Empty(run.Errors);
        }
    }

    [Theory]
    [InlineData("a b a | b", "a b")] // a unique window moves to the top
    [InlineData("a b c | a", "b c a")]
    [InlineData("a b | b", "a b")]
    public void The_stack_never_shows_a_window_twice_in_a_row(string before, string after)
    {
        var stack = new WindowsStackController(new EngineLogger());
        var (open, last) = (before.Split(" | ")[0].Split(' '), before.Split(" | ")[1]);
        foreach (var key in open) stack.Push(new WindowPushArgs(key, false));
        stack.Push(new WindowPushArgs(last, true));
        Assert.Equal(after, string.Join(" ", stack));
    }

    [Fact]
    public void The_dimmer_fades_in_real_time_turns_back_half_way_and_stands_behind_the_top_window()
    {
        using var run = new WindowsRun();
        var window = run.Add("window");
        var popup = run.Add("popup", x => x.SetIsPopup(true));
        run.Manager.Open("window");
        run.FrameWithoutTime();
        Runtime.Current.TimeScale = 0;
        run.Pass(0.2);
        var shade = run.Dimmer!.Node.Get<Image>()!;
        Assert.Equal(0.85f, shade.Alpha, 2);
        Runtime.Current.TimeScale = 1;
        run.Pass(0.5);

        run.Manager.Open("popup");
        run.Pass(0.5);
        Assert.Equal(popup.Node.SiblingIndex - 1, run.Dimmer.Node.SiblingIndex);
        Assert.True(run.Dimmer.Node.SiblingIndex > window.Node.SiblingIndex);

        run.Manager.PopWindow();
        run.Pass(0.5);
        Assert.Equal(0, run.Dimmer.Node.SiblingIndex);
        run.Manager.PopWindow();
        run.Pass(0.1);
        var left = shade.Alpha;
        Assert.InRange(left, 0.2f, 0.5f);
        run.Manager.Open("window");
        run.Pass(1.0 / 60);
        Assert.InRange(shade.Alpha, left, left + 0.15f);
        run.Pass(0.5);
        run.Manager.PopWindow();
        run.Pass(0.5);
        Assert.False(run.Dimmer.Node.ActiveSelf);
    }

    private sealed class Endless : IWindowAnimation
    {
        public double Duration => 0.5;
        public void SetAnimatableEntity(ObjectAnimatableEntity entity) { }
        public IEnumerator Animate() { while (true) yield return null; }
    }
}
