using Xunit;

namespace Engine.Tests.Core;

/// <summary>Hooks may change the very objects whose hooks are running.</summary>
public class HookTests
{
    /// <summary>Does something in one of its hooks, and keeps count of what it hears.</summary>
    private sealed class Meddler : Component, IUpdate
    {
        public string When = "";
        public Action? Do;
        public int Created, Enabledness, Started, Updates, Destroyed;

        protected override void OnCreated() { Created++; Meddle("created"); }
        protected override void OnEnabled() { Enabledness++; Meddle("enabled"); }
        protected override void OnStarted() { Started++; Meddle("started"); }
        protected override void OnDisabled() { Enabledness--; Meddle("disabled"); }
        protected override void OnDestroyed() { Destroyed++; Meddle("destroyed"); }
        public void Update() { Assert.Equal(1, Started); Updates++; Meddle("update"); }

        private void Meddle(string hook)
        {
            if (When != hook) return;
            When = "";
            Do!();
        }
    }

    [Theory]
    [InlineData("created")]
    [InlineData("enabled")]
    [InlineData("started")]
    [InlineData("update")]
    public void A_hook_may_hide_show_and_move_what_is_around_it(string hook)
    {
        foreach (var change in new Action<Node, Node>[]
        {
            (_, own) => own.SetActive(false),
            (_, own) => { own.SetActive(false); own.SetActive(true); },
            (root, _) => root.SetActive(false),
            (root, _) => { root.SetActive(false); root.SetActive(true); },
            (_, own) => own.SetParent(new Node("elsewhere")),
            (root, own) => { own.SetParent(null); own.SetParent(root); },
            (_, own) => own.Get<Meddler>()!.Enabled = false,
        })
        {
            using var run = new TestRun();
            var (root, middle, own) = (new Node("root"), new Node("middle"), new Node("own"));
            root.Add(middle).Add(own);
            var first = own.Attach(new Meddler { When = hook, Do = () => change(root, own) });
            var all = new[]
            {
                first,
                own.Attach(new Meddler()),
                own.Add(new Node("below")).Attach(new Meddler()),
                middle.Add(new Node("next")).Attach(new Meddler())
            };
            run.Game.Scenes.AddRoot(root);
            run.Frames(3);
            foreach (var one in all) Assert.Equal(one.IsAwake ? 1 : 0, one.Enabledness);

            own.SetParent(middle);
            root.SetActive(true);
            own.SetActive(true);
            first.Enabled = true;
            run.Frames(2);
            foreach (var one in all) one.Updates = 0;
            run.Frames(5);
            foreach (var one in all) Assert.Equal((1, 1, 1, 5), (one.Created, one.Enabledness, one.Started, one.Updates));

            run.Game.Scenes.Define("next", () => []);
            run.Game.Scenes.Load("next");
            run.Frames(3);
            foreach (var one in all) Assert.Equal((0, 1), (one.Enabledness, one.Destroyed));
            Assert.Empty(run.Errors);
        }
    }

    [Fact]
    public void A_screen_that_is_hidden_may_hide_its_panel_or_show_itself_again()
    {
        using var run = new TestRun();
        var screen = run.Game.Scenes.AddRoot(new Node("screen"));
        var panel = screen.Add(new Node("panel"));
        var first = screen.Attach(new Meddler { When = "disabled", Do = () => panel.SetActive(false) });
        var below = panel.Attach(new Meddler());
        run.Frames();
        screen.SetActive(false);
        run.Frames(5);
        Assert.Equal((0, 1), (below.Enabledness, below.Updates));
        screen.SetActive(true);
        panel.SetActive(true);
        Assert.Equal(1, below.Enabledness);

        (first.When, first.Do) = ("disabled", () => screen.SetActive(true));
        screen.SetActive(false);
        Assert.Equal((1, 1), (first.Enabledness, below.Enabledness));
    }

    [Theory]
    [InlineData("created")]
    [InlineData("enabled")]
    [InlineData("started")]
    [InlineData("update")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void A_hook_may_destroy_its_own_parent(string hook)
    {
        using var run = new TestRun();
        var root = new Node("root");
        var own = root.Add(new Node("own"));
        Meddler[] all =
            [own.Attach(new Meddler { When = hook, Do = root.Destroy }), own.Attach(new Meddler()), root.Add(new Node("next")).Attach(new Meddler())];
        run.Game.Scenes.AddRoot(root);
        run.Frames(2);
        if (hook is "disabled" or "destroyed") own.Destroy();
        run.Frames(2);
        Assert.False(root.Alive());
        foreach (var one in all) Assert.Equal((0, 1), (one.Enabledness, one.Destroyed));
        Assert.Empty(run.Errors);
        Assert.Empty(run.Game.Scenes.Roots);
    }

    [Theory]
    [InlineData("created")]
    [InlineData("started")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void A_hook_may_ask_for_another_scene_and_leave_something_to_it(string hook)
    {
        using var run = new TestRun();
        var scenes = run.Game.Scenes;
        var left = new Meddler();
        void GoOn()
        {
            scenes.AddRoot(new Node("left")).Attach(left);
            scenes.Load("last");
        }
        scenes.Define("first", () => [new Node("first").Attach(new Meddler { When = hook, Do = GoOn }).Node]);
        scenes.Define("other", () => [new Node("other")]);
        scenes.Define("last", () => [new Node("last")]);
        scenes.Load("first");
        run.Frames(3);
        if (hook is "disabled" or "destroyed") scenes.Load("other");
        run.Frames(5);

        Assert.Equal("last", scenes.Current);
        Assert.Equal(["last"], scenes.Roots.Select(root => root.Name));
        Assert.Equal((1, 0, 1), (left.Created, left.Enabledness, left.Destroyed));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void What_is_put_under_a_destroyed_object_goes_with_it()
    {
        using var run = new TestRun();
        var root = run.Game.Scenes.AddRoot(new Node("root"));
        var late = Enumerable.Range(0, 3).Select(i => run.Game.Scenes.AddRoot(new Node($"{i}")).Attach(new Meddler())).ToArray();
        root.Attach(new Meddler { When = "disabled", Do = () => root.Add(late[0]) });
        root.Attach(new Meddler { When = "destroyed", Do = () => root.Add(late[1]) });
        root.Destroy();
        run.Frames();
        root.Add(late[2]);
        run.Frames();
        foreach (var one in late) Assert.Equal((0, 1), (one.Enabledness, one.Destroyed));
        Assert.Empty(run.Game.Scenes.Roots);
        Assert.Empty(run.Errors);
    }
}
