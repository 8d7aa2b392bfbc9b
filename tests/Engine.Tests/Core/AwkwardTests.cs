/*
 * Puts the engine's hooks, frames, tasks, scenes, sequences and per-game state under calls that
 * come back into them while they are at work. Most tests hang an Acting on a node, let its
 * delegates do the awkward thing, run some frames and compare the list of what was heard. An entry
 * that is missing matters as much as one that is there, since it shows a hook that did not run.
 * Many also check that run.Errors stayed empty.
 */
using System.Collections;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Core;

/// <summary>What happens when code changes the very thing that is calling it.</summary>
public class AwkwardTests
{
    /// <summary>
    /// Each hook hands the component itself to its delegate, because a lambda written in the
    /// constructor call has no other name for it. A delegate left out does nothing.
    /// </summary>
    private sealed class Acting(Action<Acting>? created = null, Action<Acting>? enabled = null, Action<Acting>? update = null, Action<Acting>? disabled = null)
        : Component, IUpdate
    {
        protected override void OnCreated() => created?.Invoke(this);
        protected override void OnEnabled() => enabled?.Invoke(this);
        protected override void OnDisabled() => disabled?.Invoke(this);
        public void Update() => update?.Invoke(this);
    }

    [Fact]
    public void A_hook_may_destroy_or_hide_its_own_object_and_its_parent()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        var parent = new Node("parent");
        parent.Add(new Acting(created: self => self.Node.Destroy(), update: _ => heard.Add("destroyed one updates")));
        parent.Add(new Acting(enabled: self => self.Node.SetActive(false), update: _ => heard.Add("hidden one updates")));
        // This one destroys the parent while the children are being updated. The sibling after it
        // may not be updated any more, not even in the same frame, so "last words" is the only
        // entry.
        parent.Add(new Acting(update: self => { heard.Add("last words"); self.Node.Parent!.Destroy(); }));
        parent.Add(new Acting(update: _ => heard.Add("sibling after")));
        run.Game.Scenes.AddRoot(parent);
        run.Frames(3);
        Assert.Equal(["last words"], heard);
        Assert.False(parent.Alive());
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void No_frame_begins_in_the_middle_of_another()
    {
        using var run = new TestRun();
        var updates = 0;
        // The inner Frame call must do nothing: three frames, three updates. The bound of 10 ends
        // the recursion should inner frames run after all, so the test fails by its count and not
        // by a full stack.
        run.Game.Scenes.AddRoot(new Node()).Attach(new Acting(update: _ => { if (++updates < 10) run.Game.Frame(); }));
        run.Frames(3);
        Assert.Equal(3, updates);
    }

    private sealed class LostScreen : IScreen
    {
        public SkiaSharp.SKSizeI Size => new(360, 740);
        public bool HasPicture => false;
        /// <summary>
        /// Stands for a screen that cannot be drawn on: the exception leaves the frame halfway.
        /// </summary>
        public SkiaSharp.SKCanvas Begin(out bool isNew) => throw new InvalidOperationException("no room");
        public void Present(IReadOnlyList<SkiaSharp.SKRectI> changed) { }
    }

    [Fact]
    public void After_a_frame_that_failed_the_game_still_hears_what_happens()
    {
        using var run = new TestRun();
        run.Host.Screen = new LostScreen();
        Assert.Throws<InvalidOperationException>(() => run.Frames());
        run.Host.Send(new HostEvent.Close());
        // If the failed frame still counted as running, this one would be refused like a frame
        // inside another, and Close would go unheard. The screen is still lost, so Close has to be
        // handled without Begin.
        run.Frames();
        Assert.True(run.Game.IsClosed);
    }

    [Fact]
    public void A_task_may_stop_all_tasks_and_start_new_ones()
    {
        using var run = new TestRun();
        var owner = run.Game.Scenes.AddRoot(new Node()).Attach(new Acting());
        var heard = new List<string>();
        IEnumerator Other() { while (true) { yield return null; heard.Add("other"); } }
        IEnumerator New() { yield return null; heard.Add("new"); }
        // StopAllTasks also stops the task that calls it, so its code after the next yield is
        // never reached. New is started after the stop and must survive it.
        IEnumerator Stopper() { yield return null; owner.StopAllTasks(); owner.StartTask(New()); yield return null; heard.Add("stopper goes on"); }
        owner.StartTask(Stopper());
        // Started second, so Stopper has its turn first and Other must be stopped before it can
        // add its entry.
        owner.StartTask(Other());
        run.Frames(5);
        Assert.Equal(["new"], heard);
        Assert.Equal(0, run.Game.Tasks.Count);
    }

    [Fact]
    public void A_scene_load_inside_a_hook_waits_for_the_end_of_the_frame()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        run.Game.Scenes.Define("b", () => [new Acting(created: _ => heard.Add("b created"), update: _ => heard.Add("b")).Node]);
        run.Game.Scenes.Define("a", () =>
        [
            new Acting(created: _ => run.Game.Scenes.Load("b"), update: _ => heard.Add("a")).Node,
            new Acting(disabled: _ => heard.Add("a ends")).Node,
        ]);
        run.Game.Scenes.Load("a");
        run.Frames(4);
        Assert.Equal("b", run.Game.Scenes.Current);
        // Were "b" built right inside the hook of "a", its entry would come before the end of "a".
        Assert.True(heard.IndexOf("a ends") < heard.IndexOf("b created"));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void A_sequence_outlives_a_target_that_is_gone()
    {
        using var run = new TestRun();
        var (first, second) = (run.Game.Scenes.AddRoot(new Node("1")), run.Game.Scenes.AddRoot(new Node("2")));
        var ended = false;
        // The second tween begins only when the first is over. The first loses its node, and must
        // still give way to the second and let OnComplete be called.
        new Sequence().Append(Tween.Scale(first, 2, 0.2)).Append(Tween.Scale(second, 2, 0.2)).OnComplete(() => ended = true);
        run.Frames(3);
        first.Destroy();
        run.Frames(60);
        Assert.True(ended);
        Assert.Equal(new Vector2(2), second.LocalScale);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void What_a_last_hook_puts_on_an_object_rests_and_ends_with_it()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        Acting Late(string name) =>
            new(enabled: _ => heard.Add($"{name} on"), disabled: _ => heard.Add($"{name} off"), update: _ => heard.Add($"{name} updates"));
        var hidden = run.Game.Scenes.AddRoot(new Node("hidden"));
        hidden.SetActive(false);
        var moved = run.Game.Scenes.AddRoot(new Node("moved"));
        // The move under a hidden parent disables the node, and the hook attaches a new component
        // at that very moment. It is switched on and off again, and gets no update.
        moved.Attach(new Acting(disabled: self => self.Node.Attach(Late("first"))));
        moved.SetParent(hidden);
        run.Frames();
        Assert.Equal(["first on", "first off"], heard);

        Acting? last = null;
        var dying = run.Game.Scenes.AddRoot(new Node("dying"));
        // The same during destruction: what is attached in the last hook must die with the node.
        dying.Attach(new Acting(disabled: self => last = self.Node.Attach(Late("last"))));
        dying.Destroy();
        run.Frames();
        // Reordering a node that is already destroyed must not throw or leave an error.
        dying.SetLast();
        moved.Destroy();
        run.Frames();
        moved.SetLast();
        Assert.False(last.Alive());
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Games_on_two_threads_do_not_see_each_other()
    {
        void Play(int frames)
        {
            using var run = new TestRun();
            // The game's own number goes in first and each update adds a 0. The count must then be
            // frames + 1 with that number still in front; an entry from another game would upset
            // one or the other.
            run.Game.State<List<int>>().Add(frames);
            run.Game.Scenes.AddRoot(new Node()).Attach(new Acting(update: _ => Runtime.Current.State<List<int>>().Add(0)));
            run.Frames(frames);
            Assert.Equal(frames + 1, run.Game.State<List<int>>().Count);
            Assert.Equal(frames, run.Game.State<List<int>>()[0]);
        }
        // The games differ in length, so they overlap for part of their run and end at different
        // moments.
        Parallel.Invoke(() => Play(300), () => Play(200), () => Play(100));
    }
}
