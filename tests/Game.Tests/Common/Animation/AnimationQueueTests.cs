using Common.Animation;
using Common.Utils;
using Engine;
using Engine.Tests;
using Xunit;

namespace Game.Tests;

public class AnimationQueueTests
{
    private class Move(string name, double seconds, List<string> heard, string? key = null) : IPelmoAnimation
    {
        private double m_end = double.MaxValue;

        public int Id { get; set; }
        public string? Key => key;
        public float GetDuration() => (float)seconds;
        public bool IsComplete() => Runtime.Current.Time >= m_end;
        public Action? Ended { get; set; }
        public void CompleteActions()
        {
            heard.Add(name + " ends");
            Ended?.Invoke();
        }

        public void Cancel() => heard.Add(name + " cancelled");
        public void Animate()
        {
            heard.Add(name);
            m_end = Runtime.Current.Time + seconds;
        }

        protected void End() => m_end = 0;
    }

    private sealed class Patient(string name, double seconds, List<string> heard, string? key = null) : Move(name, seconds, heard, key), IPelmoCancelable
    {
        public void ForceComplete() => End();
    }

    [Fact]
    public void Animations_wait_for_each_other_and_can_be_cancelled()
    {
        using var run = new TestRun();
        var queue = new PelmoAnimationController();
        run.Game.Scenes.AddRoot(queue.Node);
        queue.Init();
        var heard = new List<string>();
        var (a, b, c) = (new Move("a", 1, heard, "key"), new Move("b", 1, heard, "key"), new Patient("c", 100, heard, "key"));
        foreach (var animation in new IPelmoAnimation[] { a, b, c }) queue.Add(animation);
        run.Frames(30);
        queue.Cancel(b);
        queue.Cancel(a); // plays, and does not let itself be stopped
        Assert.Single(run.Errors);
        run.Frames(60);
        Assert.Equal(["a", "b cancelled", "a ends", "c"], heard);
        Assert.True(queue.IsQueueEmpty());
        Assert.False(queue.IsNotInQueueAnimationsWithKey("key"));
        // Whoever hears of the end may ask whether that was the last one.
        c.Ended = () => heard.Add($"{queue.IsNotInQueueAnimationsWithKey("key")}");
        queue.Cancel(c);
        run.Frames(3);
        Assert.Equal(["c cancelled", "c ends", "True"], heard[^3..]);
        Assert.True(queue.IsNotInQueueAnimationsWithKey("other"));
        Assert.EndsWith("animation with key=other does not exist!", run.Errors[^1]);
    }

    private sealed class Broken(string step, List<string> heard) : IPelmoAnimation
    {
        public int Id { get; set; }
        public string? Key => null;
        public float GetDuration() => 0;
        public void Animate() => Fail(nameof(Animate));
        public void CompleteActions() => Fail(nameof(CompleteActions));
        public void Cancel() { }

        public bool IsComplete()
        {
            Fail(nameof(IsComplete));
            return true;
        }

        private void Fail(string now)
        {
            if (now != step) return;
            heard.Add(step);
            throw new InvalidOperationException();
        }
    }

    [Fact]
    public void One_that_fails_at_any_step_keeps_no_other_waiting()
    {
        using var run = new TestRun();
        var queue = run.Game.Scenes.AddRoot(new Node()).Attach(new PelmoAnimationController());
        queue.Init();
        var heard = new List<string>();
        string[] steps = [nameof(IPelmoAnimation.Animate), nameof(IPelmoAnimation.IsComplete), nameof(IPelmoAnimation.CompleteActions)];
        foreach (var step in steps) queue.Add(new Broken(step, heard));
        queue.Add(new Move("last", 0, heard));
        run.Frames(20);
        Assert.Equal([.. steps, "last", "last ends"], heard);
        Assert.Equal(3, run.Errors.Count);
    }

    [Fact]
    public void A_group_starts_its_members_after_each_other()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        GlobalCoroutineProvider.DoCoroutine(new List<int>().GetEnumerator());
        var group = new GroupPelmoAnimations([new Move("a", 1, heard), new Move("b", 1, heard), new Move("c", 1, heard)], GlobalCoroutineProvider.Get()!,
            0.3f, null);
        group.Animate();
        run.Frames(20);
        Assert.Equal(["a", "b"], heard);
        group.Cancel();
        run.Frames(60);
        Assert.Equal(["a", "b"], heard);
    }
}
