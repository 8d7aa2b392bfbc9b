/*
 * Checks when tasks and tweens run, how they stop and what they leave behind, with frames advanced
 * by hand. Iterators written inside each test act as the tasks and note their progress in lists or
 * flags, which are compared after a known number of frames. Start runs a task up to its first
 * yield at once; later steps come with the frames.
 */
using System.Collections;
using Xunit;

namespace Engine.Tests.Tasks;

public class TaskTests
{
    [Fact]
    public void Steps_run_at_their_time_and_a_finished_part_resumes_its_parent_at_once()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        void Hear(string what) => heard.Add($"{run.Game.FrameNumber}: {what}");
        IEnumerator Part() { Hear("part"); yield return null; Hear("part ends"); }
        IEnumerator Whole()
        {
            Hear("begins");
            // A part can be yielded directly or as the handle of a task of its own, and both
            // resume the parent in the frame the part ends. That is why "part ends" and the next
            // "part" share frame 2.
            yield return Part();
            yield return run.Game.Tasks.Start(null, Part());
            // Even a wait this short lasts until the next frame, so the end is heard in frame 4
            // and not in 3.
            yield return Wait.Seconds(1e-30);
            Hear("ends");
        }
        run.Frames();
        var task = run.Game.Tasks.Start(this, Whole());
        Assert.Equal(["1: begins", "1: part"], heard);
        run.Frames(10);
        Assert.True(task.IsFinished);
        Assert.Equal(["1: begins", "1: part", "2: part ends", "2: part", "3: part ends", "4: ends"], heard);
    }

    [Fact]
    public void A_tween_ends_before_the_task_that_watches_it_looks()
    {
        using var run = new TestRun();
        var order = new List<string>();
        // The wait is longer than the tween by a hair, so both fall due at practically the same
        // moment and the list shows which is served first.
        IEnumerator Watch() { yield return Wait.Seconds(0.3 + 1e-9); order.Add("watch"); }
        run.Frames();
        Tween.Virtual(0, 1, 0.3, _ => { }).OnComplete(() => order.Add("tween"));
        run.Game.Tasks.Start(null, Watch());
        run.Frames(30);
        Assert.Equal(["tween", "watch"], order);
    }

    [Fact]
    public void A_task_ends_by_itself_by_failure_from_inside_and_with_its_owner()
    {
        using var run = new TestRun();
        TaskHandle? own = null;
        IEnumerator Fails() { yield return null; throw new InvalidOperationException("no"); }
        // The first yield is needed because Start runs the opening step before it returns, when
        // own is still null.
        IEnumerator StopsItself() { yield return null; own!.Stop(); yield return null; Assert.Fail("went on"); }
        IEnumerator Endless() { while (true) yield return null; }
        var owner = run.Game.Scenes.AddRoot(new Node("owner")).Attach(new Button());
        run.Game.Tasks.Start("x", Fails());
        own = run.Game.Tasks.Start(null, StopsItself());
        owner.StartTask(Endless());
        run.Frames(3);
        // Only the endless task is left: one failed and was reported under its iterator's name,
        // and one stopped itself.
        Assert.Equal(1, run.Game.Tasks.Count);
        Assert.Contains("Fails", Assert.Single(run.Errors));
        owner.Node.Destroy();
        run.Frames(2);
        Assert.Equal(0, run.Game.Tasks.Count);
        // Stopping a task that has already ended must do no harm.
        own.Stop();
    }

    [Fact]
    public void When_all_stop_none_goes_on_and_each_cleans_up()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        var owner = run.Game.Scenes.AddRoot(new Node("owner")).Attach(new Button());
        var stops = false;
        // Inner stops itself together with Outer, which is waiting for it, so neither may reach
        // the line after its yield.
        IEnumerator Inner() { while (!stops) yield return null; owner.StopAllTasks(); yield return null; heard.Add("inner went on"); }
        IEnumerator Outer(TaskHandle inner)
        {
            try { yield return inner; heard.Add("outer went on"); }
            finally { heard.Add("clean"); }
        }
        // Destroying the owner comes second because both rounds use the same owner. Each round
        // must add exactly one "clean" from Outer's finally block.
        foreach (var fromInside in new[] { true, false })
        {
            stops = false;
            owner.StartTask(Outer(owner.StartTask(Inner())));
            run.Frames(2);
            if (fromInside) stops = true;
            else owner.Node.Destroy();
            run.Frames(2);
        }
        Assert.Equal(["clean", "clean"], heard);
        Assert.Equal(0, run.Game.Tasks.Count);
    }

    [Fact]
    public void A_task_whose_condition_fails_cleans_up()
    {
        using var run = new TestRun();
        var isClean = false;
        IEnumerator Waits()
        {
            // The condition throws outside the iterator, so the finally block runs only if the
            // task disposes of the iterator after the failure.
            try { yield return Wait.Until(() => throw new InvalidOperationException("no")); }
            finally { isClean = true; }
        }
        run.Game.Tasks.Start(null, Waits());
        run.Frames(2);
        Assert.True(isClean);
        Assert.Single(run.Errors);
    }
}
