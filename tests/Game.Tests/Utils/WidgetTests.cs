using System.Numerics;
using Engine;
using Engine.Tests;
using OrvexPlugins.Localization;
using Utils;
using Xunit;

namespace Game.Tests;

public class WidgetTests
{
    private static Node Screen(TestRun run) => run.Game.Scenes.AddRoot(new Canvas().Node);

    private static void Hold(TestRun run, Node node, double seconds)
    {
        var place = node.ToWorld(node.Rect.Center);
        run.Host.Send(new HostEvent.PointerPressed(place));
        run.Frames((int)Math.Round(seconds * 60));
        run.Host.Send(new HostEvent.PointerReleased(place));
        run.Frames();
    }

    [Fact]
    public void A_held_button_repeats_and_a_short_press_is_one_tap()
    {
        using var run = new TestRun();
        var stepper = Screen(run).Add(new BucketQuantityController(new Node("Figure")));
        stepper.Node.At(0.5f, 0.5f).Sized(800, 200);
        var (more, less) = (0, 0);
        stepper.AddPlusCallback(() => { if (++more == 8) stepper.SetPlusButtonInteractable(false); });
        stepper.AddMinusCallback(() => less++);
        var (plus, minus) = (stepper.Node.Find("PlusButton")!, stepper.Node.Find("MinusButton")!);

        Hold(run, plus, 0.5);
        Assert.Equal(1, more);
        Hold(run, plus, 1.02);
        Assert.Equal(6, more);
        Hold(run, minus, 0.1);
        Assert.Equal(1, less);
        Hold(run, plus, 3);
        Assert.Equal(8, more);

        // It may go on after a rest, as if no time had passed.
        run.Host.Send(new HostEvent.PointerPressed(plus.ToWorld(Vector2.Zero)));
        run.Frames(300);
        stepper.SetPlusButtonInteractable(true);
        run.Frames(2);
        Assert.InRange(more, 8, 9);
        run.Host.Send(new HostEvent.PointerReleased(plus.ToWorld(Vector2.Zero)));

        // The window goes away under the finger.
        run.Host.Send(new HostEvent.PointerPressed(minus.ToWorld(Vector2.Zero)));
        run.Frames();
        stepper.Node.SetActive(false);
        run.Frames();
        stepper.Node.SetActive(true);
        run.Frames(120);
        Assert.Equal(1, less);
    }

    [Fact]
    public void Decorations_follow_the_size_of_the_screen()
    {
        using var run = new TestRun();
        var decoration = Screen(run).Add(new Node("Cloud").At(0, 0, 100, 100));
        var place = decoration.WorldPosition;
        decoration.Attach(new WorldObjectScaler(Axis.Vertical, 1480));
        decoration.Attach(new WorldObjectMover(Axis.Horizontal, 0.25f));
        for (var i = 0; i < 2; i++)
        {
            run.Frames();
            Assert.Equal((new Vector2(2), place - new Vector2(360, 0)), (decoration.LocalScale, decoration.WorldPosition));
            decoration.SetActive(false);
            decoration.SetActive(true);
        }
    }

    [Fact]
    public void A_switch_tells_each_change_once()
    {
        using var run = new TestRun();
        var heard = new List<bool>();
        var toggle = Screen(run).Add(new AnimatedSliderToggle());
        toggle.Node.At(0.5f, 0.5f);
        toggle.AddOnToggle(heard.Add);
        toggle.FastChange(true);
        Hold(run, toggle.Node, 0.02);
        Hold(run, toggle.Node, 0.01); // while the knob still moves
        run.Frames(10);
        Assert.Equal([true, false], heard);
        Hold(run, toggle.Node, 0.02);
        Assert.Equal([true, false, true], heard);
    }

    [Fact]
    public void A_carousel_follows_swipes_and_goes_on_by_itself()
    {
        using var run = new TestRun();
        var pages = new List<int>();
        var carousel = Screen(run).Add(new PositionImageCarousel(Kit.Frame(Look.Red, 0, catchesTaps: true), Kit.Frame(Look.Red, 0), Kit.Frame(Look.Red, 0)));
        carousel.Node.At(0.5f, 0.5f).Sized(600, 600);
        var swipes = carousel.Node.Attach(new SwipeInputReader());
        swipes.AddSwipeListener(carousel.UserSwipe);
        carousel.AddPageChangeListener(pages.Add);
        carousel.Init(3);

        var start = carousel.Node.WorldPosition;
        run.Host.Send(new HostEvent.PointerPressed(start));
        run.Frames();
        for (var i = 1; i <= 10; i++)
        {
            run.Host.Send(new HostEvent.PointerMoved(start - new Vector2(i * 20, 0)));
            run.Frames();
        }
        run.Host.Send(new HostEvent.PointerReleased(start - new Vector2(200, 0)));
        run.Frames(60);
        Assert.Equal([0, 1], pages);
        run.Frames(60 * 20);
        Assert.Equal([0, 1, 2, 0], pages);
    }

    [Fact]
    public void A_tooltip_comes_once_and_goes()
    {
        using var run = new TestRun();
        var tooltip = Screen(run).Add(new Tooltip());
        tooltip.RevealTooltip();
        run.Frames(60);
        tooltip.RevealTooltip();
        Assert.Equal(1, tooltip.Node.Get<AlphaGroup>()!.Alpha);
        run.Frames(60);
        tooltip.HideTooltip();
        run.Frames(30);
        Assert.False(tooltip.Node.ActiveSelf);
        tooltip.RevealTooltip();
        run.Frames(60 * 3);
        Assert.False(tooltip.Node.ActiveSelf);
    }

    [Fact]
    public void A_switcher_shows_the_nearest_state_and_tells_the_one_asked_for()
    {
        using var run = new TestRun();
        var (a, b, heard) = ("", 0, 0);
        var both = new StateSwitcherCompound(new StateSwitcher<string>(x => a = x, "off", "on"), new StateSwitcher<int>(x => b = x, 0, 1, 2, 3));
        both.StateChanged += state => heard = state;
        both.State = 5;
        Assert.Equal(("on", 3, 5, 3), (a, b, heard, both.State));
        var toggle = new Toggle();
        var listener = Screen(run).Add(new ToggleStateSwitcherListener(both, toggle));
        Assert.Equal("off", a);
        toggle.IsOn = true;
        Assert.Equal(("on", 1), (a, b));
        listener.Node.Destroy();
        run.Frames();
        toggle.IsOn = false;
        Assert.Equal("on", a);
    }

    [Fact]
    public void Switchers_change_what_they_are_given()
    {
        using var run = new TestRun();
        var (node, text) = (new Node().Sized(10, 20), new Engine.Text { Content = "hELLO world" });
        var place = new StateRectTransformSwitcher(node, new(), new(PositionX: 5, Height: 40));
        place.State = 1;
        Assert.Equal((new Vector2(5, 0), new Vector2(10, 40)), (node.AnchoredPosition, node.SizeDelta));
        var letters = new StateTextRegisterSwitcher(text, RegisterVariant.Title, RegisterVariant.ToUpper);
        letters.State = 0;
        Assert.Equal("Hello world", text.Content);
        letters.State = 7;
        Assert.Equal("HELLO WORLD", text.Content);
    }

    [Theory]
    [InlineData(false, 500, 240)]
    [InlineData(true, 500, 200)] // too wide
    [InlineData(true, 200, 200)] // too narrow
    [InlineData(true, 320, 150)]
    public void Cells_share_the_width_of_their_grid(bool hasLimits, float width, float cell)
    {
        using var run = new TestRun();
        var node = Screen(run).Add(new Node().At(0.5f, 0.5f).Sized(1000, 600));
        var grid = node.Attach(new Grid { Columns = 2, CellSize = new(7), Spacing = new(20) });
        node.Attach(new GridLayoutGroupResizer { UseFixedWidthSizes = hasLimits, MinWidth = 100, MaxWidth = 200 });
        node.Wide(width);
        run.Frames();
        Assert.Equal(cell, grid.CellSize.X);
        Assert.Equal(hasLimits ? cell * 1.01086f : 7, grid.CellSize.Y, 2);
    }

    [Fact]
    public void A_pool_hands_out_what_rests_before_it_makes_more()
    {
        using var run = new TestRun();
        using var pool = new Pool<Tooltip>(() => new Tooltip(), Screen(run), 2);
        var (a, b, c) = (pool.GetNext(), pool.GetNext(), pool.GetNext());
        Assert.Equal(0, pool.Count);
        pool.Return(b);
        pool.Return(b);
        Assert.Equal((1, false), (pool.Count, b.Node.ActiveSelf));
        pool.Return(a);
        Assert.Same(b, pool.GetNext()); // has rested longer
        Assert.Equal(3, new[] { a, b, c }.Distinct().Count());
        pool.Dispose();
        Assert.Equal(0, pool.Count);
    }

    private sealed class Balloon : Component, IPoolPopListener, IPoolReturner
    {
        public int Flights { get; private set; }
        public Action? ReturnInPool { get; set; }
        public void OnPopFromPool() => Flights++;
    }

    [Fact]
    public void A_pooled_thing_comes_to_its_new_place_from_where_it_is()
    {
        using var run = new TestRun();
        Node rest = Screen(run).Add(new Node().At(0, 0, 100, 100)), sky = Screen(run).Add(new Node().At(0, 0, 300, 50));
        var (pool, popped, made) = (new SmartPool<Balloon>(() => new Balloon(), rest, 1), 0, 0);
        pool.OnItemPop += _ => popped++;
        var first = pool.Pop(sky);
        Assert.Equal((sky, rest.ToWorld(rest.Rect.Center), Vector2.One), (first.Node.Parent, first.Node.WorldPosition, first.Node.LocalScale));
        first.ReturnInPool!();
        Assert.Equal((rest, false, 1), (first.Node.Parent, first.Node.ActiveSelf, pool.ActiveCount));
        Assert.Same(first, pool.Pop(3, _ => made++)[0]);
        Assert.Equal((2, 4, 2), (made, popped, first.Flights));
    }

    [Fact]
    public void A_movement_that_outlives_its_thing_says_so_and_runs_to_its_end()
    {
        using var run = new TestRun();
        var thing = Screen(run).Add(new Node());
        var move = thing.TweenDoScale(2, 0.5);
        run.Frames(10);
        thing.Destroy();
        run.Frames(10);
        Assert.False(move.IsFinished);
        Assert.All(run.Errors, error => Assert.Contains("кто-то убил, а твину нет", error));
        var told = run.Errors.Count;
        Assert.InRange(told, 5, 10);
        run.Frames(60);
        Assert.True(move.IsFinished && run.Errors.Count > told);
        run.Errors.Clear();
    }

    [Fact]
    public void Rows_are_turned_round_for_Arabic()
    {
        using var run = new TestRun();
        var row = Screen(run).Add(Kit.Row(0));
        row.Attach(new RTLHorizontalLayoutFixer());
        var line = row.Get<Line>()!;
        Assert.False(line.Reverse);
        TranslationManager.AvailableLanguages = [LanguageId.English, LanguageId.Arabic];
        TranslationManager.AddFile("KEY,EN,AR\na,b,c", "words");
        TranslationManager.SetLanguage(LanguageId.Arabic, autoSave: false);
        Assert.True(line.Reverse);
    }
}
