using Engine;
using Engine.Tests;
using MasterFSM;
using Xunit;

namespace Game.Tests;

public class MasterMachineTests
{
    private readonly List<string> m_calls = [];

    [Fact]
    public void Controllers_start_by_their_order_and_each_step_ends_before_the_next_begins()
    {
        using var run = new TestRun();
        var machine = Machine(new MasterStage("1", "One", []), new MasterStage("2", "Two", []));
        machine.GetStage("One")!.AddControlEntity(new Late(m_calls), 5).AddControlEntity(new Early(m_calls), -5);
        machine.GetStage("Two")!.AddControlEntity(new Last(m_calls), 0);
        machine.SortControllersOnEachStage();

        var start = run.Game.Tasks.Start(null, machine.Init());
        run.Frames(20);

        Assert.True(start.IsFinished);
        Assert.Equal("Early.PreInit Late.PreInit Last.PreInit Early.Initing Late.Initing Last.Initing Early.PostInit Late.PostInit Last.PostInit",
            string.Join(" ", m_calls));
    }

    [Fact]
    public void A_stage_waits_for_its_first_closed_gate_and_for_no_other()
    {
        using var run = new TestRun();
        var asked = new List<string>();
        var region = false;
        var machine = Machine(new MasterStage("1", "One",
        [
            new Gate("region", () => { asked.Add("region"); return region; }),
            new Gate("store", () => { asked.Add("store"); return true; }),
        ]));
        machine.GetLastStage().AddControlEntity(new Early(m_calls), 0);
        machine.SortControllersOnEachStage();

        run.Game.Tasks.Start(null, machine.Init());
        run.Frames(30);
        Assert.Equal("Early.PreInit", string.Join(" ", m_calls));
        Assert.DoesNotContain("store", asked);

        region = true;
        run.Frames(5);
        Assert.Contains("store", asked);
        Assert.Equal("Early.PreInit Early.Initing Early.PostInit", string.Join(" ", m_calls));
    }

    [Fact]
    public void A_controller_that_must_be_restarted_holds_the_start_until_it_is()
    {
        using var run = new TestRun();
        var needy = new Needy(m_calls);
        var machine = Machine(new MasterStage("1", "One", []), new MasterStage("2", "Two", []));
        machine.GetStage("One")!.AddControlEntity(needy, 0);
        machine.GetStage("Two")!.AddControlEntity(new Last(m_calls), 0);
        machine.SortControllersOnEachStage();

        run.Game.Tasks.Start(null, machine.Init());
        run.Frames(20);
        Assert.DoesNotContain("Last.Initing", m_calls);

        needy.IsContent = true;
        machine.RestartPreviousStage();
        run.Frames(20);
        Assert.Contains("Last.PostInit", m_calls);
    }

    [Fact]
    public void A_controller_that_fails_is_named_in_the_log()
    {
        using var run = new TestRun();
        var machine = Machine(new MasterStage("1", "One", []));
        machine.GetLastStage().AddControlEntity(new Broken(), 0);
        machine.SortControllersOnEachStage();

        run.Game.Tasks.Start(null, machine.Init());
        run.Frames(10);

        Assert.Contains(run.Errors, line => line.Contains("Broken failed in Initing"));
    }

    [Fact]
    public void A_closed_gate_ends_the_unspread_start_instead_of_blocking_it()
    {
        using var run = new TestRun();
        var machine = Machine(new MasterStage("1", "One", [new Gate("never", () => false)]));
        machine.FastInit();
        Assert.Single(run.Errors);
    }

    [Fact]
    public void Controllers_go_where_their_classes_say()
    {
        using var run = new TestRun();
        foreach (var component in (Component[])[new Unstaged(), new InTwoScenes(), new Elsewhere(), new Lasting(), new Unstaged(), new Wrapped()])
            run.Game.Scenes.AddRoot(component.Node);
        var machine = Machine(new MasterStage("1", "One", []), new MasterStage("2", "Two", []));
        var manager = new MasterStartManager();
        manager.Init();
        manager.SetByAttributes(machine);

        Assert.Equal("\nOne:\n    InTwoScenes 3\nTwo:\n    wrapped 7\n    Unstaged 2147483647",
            MasterStartManager.GetStagesTree(machine));
        Assert.Collection(run.Errors,
            line => Assert.Contains("Unstaged already exists", line),
            line => Assert.Contains("Unstaged marked as UNSTAGED", line),
            line => Assert.Contains("Elsewhere couldn't be found stage", line));
    }

    private static MasterMachine Machine(params IStage[] stages)
    {
        var machine = new MasterMachine();
        foreach (var stage in stages) machine.AddStage(stage);
        return machine;
    }

    private abstract class Recorder(List<string> calls) : IControlEntity
    {
        public OperationStatus PreInit() => Note(nameof(PreInit));
        public virtual OperationStatus Initing() => Note(nameof(Initing));
        public OperationStatus PostInit() => Note(nameof(PostInit));

        protected OperationStatus Note(string step)
        {
            calls.Add($"{GetType().Name}.{step}");
            return OperationStatus.Done;
        }
    }

    private sealed class Early(List<string> calls) : Recorder(calls);
    private sealed class Late(List<string> calls) : Recorder(calls);
    private sealed class Last(List<string> calls) : Recorder(calls);

    private sealed class Needy(List<string> calls) : Recorder(calls)
    {
        public bool IsContent { get; set; }
        public override OperationStatus Initing() => Note(nameof(Initing)) with { MustBeRestarted = !IsContent };
    }

    private sealed class Broken : IControlEntity
    {
        public OperationStatus Initing() => throw new InvalidOperationException("broken");
    }

    private sealed class Unstaged : Component, IControlEntity;
    [Stage("Another", 1), Stage("One", 3)] private sealed class InTwoScenes : Component, IControlEntity;
    [Stage("Another", 1)] private sealed class Elsewhere : Component, IControlEntity;
    [Stage("Another", 1), IgnoreOtherStages] private sealed class Lasting : Component, IControlEntity;
    [Stage("Two", 7, typeof(Wrapper))] private sealed class Wrapped : Component, IControlEntity;

    private sealed class Wrapper : IProxyEntity
    {
        private IControlEntity m_entity = null!;
        public void SetEntity(IControlEntity entity) => m_entity = entity;
        public IControlEntity GetEntity() => m_entity;
        public string GetEntityName() => "wrapped";
    }
}
