using Common.ZemtarLiveOps.WindowPresentation;
using Xunit;

namespace Game.Tests;

public class WindowPresentationTests
{
    [Theory]
    [InlineData(-1, "second first third")]
    [InlineData(2, "second first")]
    [InlineData(0, "")]
    public void The_windows_of_a_start_come_one_after_the_other(int most, string shown)
    {
        using var run = new WindowsRun();
        var queue = new WindowPresentationController().With(run.Manager);
        foreach (var (window, priority) in new[] { ("first", 2), ("second", 1), ("third", 2) })
        {
            run.Add(window);
            queue.AddWindow(window, priority);
        }
        queue.AddWindow("third", 2);
        Assert.Single(run.Errors);

        queue.SetMaxShowingWindows(most);
        queue.Initing();
        var seen = new List<string>();
        for (run.Listen(); run.Visible != ""; run.Listen())
        {
            seen.Add(run.Visible);
            run.Manager.PopWindow();
        }
        Assert.Equal(shown, string.Join(' ', seen));
    }
}
