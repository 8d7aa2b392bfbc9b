using System.Numerics;
using Common.Windows;
using Engine;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class OlderWindowTests
{
    private sealed class Page : Window
    {
        public Page(string name) => Name = name;
        public bool MayOpen { get; set; } = true;
        protected override bool IsValidateShowWindow() => MayOpen;
    }

    [Fact]
    public void One_window_gives_way_to_another_and_comes_back()
    {
        using var run = new TestRun();
        var (a, b) = (new Page("a"), new Page("b"));
        var windows = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new WindowsController(a, b));
        string Shown() => string.Join(" ", windows.Node.GetAllInChildren<Page>().Where(page => page.Node.ActiveSelf).Select(page => page.Name));

        a.Show();
        a.Hide(); // still on its way
        run.Frames(20);
        Assert.True(a.FullVisible);
        b.Show();
        run.Frames(6);
        Assert.Equal("a", Shown());
        run.Frames(12);
        Assert.Equal(("b", false), (Shown(), b.FullVisible));
        run.Frames(20);
        Assert.True(b.FullVisible);
        b.Hide();
        run.Frames(30);
        Assert.Equal("a", Shown());
        Assert.Equal(1, a.Node.LocalScale.X);
        a.Hide();
        run.Frames(60);
        Assert.Equal("", Shown());
        Assert.Null(windows.ActiveWindow);
        Assert.False(windows.Node.GetInChildren<PublicBackground>()!.Node.ActiveSelf);
    }

    [Fact]
    public void Only_a_tap_beside_a_window_closes_it()
    {
        using var run = new TestRun();
        var page = new Page("a");
        page.Node.At(0.5f, 0.5f).Sized(600, 600).Attach(new Image { CatchesTaps = true });
        var windows = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new WindowsController(page));
        page.Show();
        run.Frames(20);
        void Tap(Vector2 place)
        {
            run.Host.Send(new HostEvent.PointerPressed(place));
            run.Host.Send(new HostEvent.PointerReleased(place));
            run.Frames(30);
        }
        Tap(Canvas.Units / 2);
        Assert.Same(page, windows.ActiveWindow);
        Tap(new Vector2(100, 100));
        Assert.Null(windows.ActiveWindow);
    }

    [Fact]
    public void A_window_that_is_forced_away_leaves_its_place_to_the_one_before_and_may_come_again()
    {
        using var run = new TestRun();
        var (a, b, c) = (new Page("a"), new Page("b"), new Page("c"));
        var windows = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new WindowsController(a, b, c));
        foreach (var page in new[] { a, b })
        {
            page.Show();
            run.Frames(60);
        }
        b.ForceHide();
        run.Frames(60);
        Assert.Same(a, windows.ActiveWindow);
        c.Show(needEnableWindowInStack: true);
        Assert.Equal((true, 0f), (c.Node.ActiveSelf, c.Node.LocalScale.X)); // there already, and not to be seen
        run.Frames(60);
        c.ForceHide();
        run.Frames(60);
        Assert.True(windows.Node.GetInChildren<PublicBackground>()!.Node.Get<Panel>()!.Alpha > 0.6f);
        foreach (var page in new[] { b, c })
        {
            page.Show();
            run.Frames(60);
        }
        c.Hide();
        run.Frames(60);
        Assert.Same(b, windows.ActiveWindow);
    }

    [Fact]
    public void Windows_that_follow_each_other_quickly_leave_only_the_last()
    {
        using var run = new TestRun();
        Page[] pages = [new("a"), new("b"), new("c")];
        var windows = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new WindowsController(pages));
        foreach (var page in pages)
        {
            page.Show();
            run.Frames(6);
        }
        run.Frames(60);
        Assert.Equal(["c"], pages.Where(page => page.Node.ActiveSelf).Select(page => page.Name));
        pages[2].Hide();
        run.Frames(3);
        pages[0].Show();
        run.Frames(60);
        pages[0].Hide();
        run.Frames(60);
        Assert.Equal("b", windows.ActiveWindow?.Name);
    }

    [Fact]
    public void A_window_that_may_not_show_any_more_is_passed_over()
    {
        using var run = new TestRun();
        var (a, b, c) = (new Page("a"), new Page("b"), new Page("c"));
        var windows = run.Game.Scenes.AddRoot(new Canvas().Node).Add(new WindowsController(a, b, c));
        foreach (var page in new[] { a, b, c })
        {
            page.Show();
            run.Frames(60);
        }
        b.MayOpen = false;
        c.Hide();
        run.Frames(60);
        Assert.Same(a, windows.ActiveWindow);
        Assert.True(a.Node.ActiveSelf);
        Assert.False(b.Node.ActiveSelf);
    }
}
