using Engine.Tests;
using OrvelDispatcher;
using Xunit;

namespace Game.Tests;

public class DispatcherTests
{
    [Fact]
    public void Work_of_other_threads_is_done_in_the_main_loop_and_none_is_lost()
    {
        using var run = new TestRun();
        var dispatcher = new DispatcherSceneController();
        run.Game.Scenes.AddRoot(dispatcher.Node);
        var done = new List<int>();

        var worker = new Thread(() =>
        {
            for (var i = 0; i < 200; i++) dispatcher.BeginInvoke(() => done.Add(Environment.CurrentManagedThreadId));
        });
        worker.Start();
        while (worker.IsAlive) run.Frames();
        run.Frames(200);

        Assert.Equal(Enumerable.Repeat(Environment.CurrentManagedThreadId, 200), done);
    }
}
