using Xunit;

namespace Engine.Tests.Core;

public class LifeTests
{
    private sealed class Recorder(string name, List<string> heard) : Component, IUpdate, IFocusListener
    {
        protected override void OnCreated() => heard.Add($"{name} created");
        protected override void OnEnabled() => heard.Add($"{name} enabled");
        protected override void OnStarted() => heard.Add($"{name} started");
        protected override void OnDisabled() => heard.Add($"{name} disabled");
        protected override void OnDestroyed() => heard.Add($"{name} destroyed");
        public void Update() => heard.Add($"{name} update");
        public void OnFocus(bool hasFocus) => heard.Add($"{name} focus {hasFocus}");
    }

    [Fact]
    public void Hooks_come_in_order_and_a_hidden_object_hears_them_when_it_is_shown()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        var parent = new Node("parent");
        parent.Attach(new Recorder("p", heard));
        var child = new Node("child");
        child.SetActive(false);
        child.Attach(new Recorder("c", heard));
        child.SetParent(parent);
        Assert.Empty(heard);

        run.Game.Scenes.AddRoot(parent);
        run.Frames();
        child.SetActive(true);
        run.Frames();
        parent.Destroy();
        Assert.True(parent.Alive());
        Assert.False(parent.ActiveInHierarchy);
        run.Frames();

        Assert.False(parent.Alive());
        Assert.Equal([
            "p created", "p enabled", "p started", "p update",
            "c created", "c enabled", "c started", "p update", "c update",
            "p disabled", "c disabled", "c destroyed", "p destroyed"], heard);
    }

    [Fact]
    public void A_new_scene_takes_over_whole_and_persistent_objects_stay()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        var kept = new Node("kept");
        run.Game.Scenes.AddRoot(kept);
        kept.Attach(new Recorder("kept", heard));
        kept.SurviveSceneLoads();
        for (var i = 1; i <= 2; i++)
        {
            var name = $"scene{i}";
            run.Game.Scenes.Define(name, () => { var root = new Node(name); root.Attach(new Recorder(name, heard)); return [root]; });
        }

        run.Game.Scenes.Load("scene1");
        run.Frames(3);
        heard.Clear();
        var load = run.Game.Scenes.Load("scene2");
        load.AllowActivation = false;
        run.Frames(3);
        Assert.Equal(SceneLoad.Ready, load.Progress);
        Assert.Equal("scene1", run.Game.Scenes.Current);
        heard.Clear();
        load.AllowActivation = true;
        run.Frames();

        Assert.True(load.IsFinished);
        Assert.Equal(["scene1 disabled", "scene1 destroyed", "scene2 created", "scene2 enabled", "scene2 started", "kept update", "scene2 update"], heard);
    }

    [Fact]
    public void Focus_alternates_and_a_night_asleep_counts_as_lost_and_regained()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        run.Game.Scenes.AddRoot(new Node("n")).Attach(new Recorder("x", heard));
        List<string> Focus() { var told = heard.Where(x => x.Contains("focus")).ToList(); heard.Clear(); return told; }

        run.Host.Send(new HostEvent.Visible(true));
        run.Frames();
        Assert.Empty(Focus());

        run.Frames(1, 8 * 3600);
        Assert.Equal(["x focus False", "x focus True"], Focus());

        run.Game.Focus.Hold();
        run.Host.Send(new HostEvent.Visible(false));
        run.Frames(2);
        Assert.Empty(Focus());
        run.Frames(1, 3600);
        Assert.Equal(["x focus False", "x focus True"], Focus());
        run.Host.Send(new HostEvent.Visible(true));
        run.Frames();
        run.Game.Focus.Release();
        Assert.Empty(Focus());

        run.Host.Send(new HostEvent.Close());
        run.Frames();
        Assert.Equal(["x focus False"], Focus());
        Assert.True(run.Game.IsClosed);
    }

    [Fact]
    public void A_failure_stops_nobody_else()
    {
        using var run = new TestRun();
        var heard = new List<string>();
        var root = run.Game.Scenes.AddRoot(new Node("root"));
        root.Attach(new Broken());
        root.Attach(new Recorder("next", heard));
        run.Frames();
        Assert.Contains("next update", heard);
        Assert.Contains("Broken of root", Assert.Single(run.Errors));

        var answer = new TaskCompletionSource();
        run.Game.Post(() => Log.FailureOf("asker", answer.Task));
        run.Frames();
        answer.SetException(new InvalidOperationException("no answer"));
        run.Frames(2);
        Assert.Contains(run.Errors, error => error.Contains("[asker] awaited code: InvalidOperationException: no answer"));
    }

    private sealed class Broken : Component, IUpdate
    {
        public void Update() => throw new InvalidOperationException("broken");
    }
}
