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
        string Shown() => string.Join(" ", windows.Node.Children.Where(x => x.ActiveSelf).Select(x => x.Name));

        a.Show();
        a.Hide(); // still on its way
        run.Frames(20);
        Assert.True(a.FullVisible);
        b.Show();
        run.Frames(6);
        Assert.Equal("a", Shown());
        run.Frames(30);
        Assert.Equal("b", Shown());
        b.Hide();
        run.Frames(30);
        Assert.Equal("a", Shown());
        Assert.Equal(1, a.Node.LocalScale.X);
        a.Hide();
        run.Frames(60);
        Assert.Equal("", Shown());
        Assert.Null(windows.ActiveWindow);
        Assert.Equal(0, windows.Node.Get<Panel>()!.Alpha);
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
