using Engine;
using MasterFSM;

namespace Samples;

/// <summary>Eight controllers for three stages.</summary>
public sealed class StartSample()
    : Sample("All controllers finish one step before the first begins the next. Lower orders go first, and a stage waits for its gates.")
{
    private bool m_isLanguageLoaded;

    protected override void OnCreated()
    {
        RepeatErrors();
        var machine = new MasterMachine()
            .AddStage(new MasterStage("Phase1", nameof(PhaseT1), []))
            .AddStage(new MasterStage("Phase2", nameof(PhaseT2), [new Gate("language loaded", () => m_isLanguageLoaded)]))
            .AddStage(new MasterStage("Unorderable", nameof(PhaseT3), []));
        // Controllers of a scene are found, and placed by what their classes say.
        Node.Holding(
            new Controller6(this).Node, new Controller5(this).Node, new Controller4(this).Node,
            new Controller3(this).Node, new Controller2(this).Node, new Controller1(this).Node,
            new UnorderedController(this).Node, new UnstagedUnorderContreoller(this).Node);
        var scene = new MasterStartManager();
        scene.Init();
        scene.SetByAttributes(machine);
        StartTask(machine.Init());
        CallLater(() =>
        {
            Say("now the language is there");
            m_isLanguageLoaded = true;
        }, 2);
    }
}

internal static class PhaseT1;
internal static class PhaseT2;
internal static class PhaseT3;

internal abstract class TestController(Sample sample) : Component, IControlEntity
{
    public OperationStatus PreInit() => Say("asks for what it needs");
    public OperationStatus Initing() => Say("begins");
    public OperationStatus PostInit() => Say("is ready");

    private OperationStatus Say(string what)
    {
        sample.Say($"{GetType().Name} {what}");
        return OperationStatus.Done;
    }
}

[Stage(typeof(PhaseT1), 0)] internal sealed class Controller1(Sample sample) : TestController(sample);
[Stage(typeof(PhaseT1), 1)] internal sealed class Controller2(Sample sample) : TestController(sample);
[Stage(typeof(PhaseT1), 2)] internal sealed class Controller3(Sample sample) : TestController(sample);
[Stage(typeof(PhaseT2), 3)] internal sealed class Controller4(Sample sample) : TestController(sample);
[Stage(typeof(PhaseT2), 4)] internal sealed class Controller5(Sample sample) : TestController(sample);
[Stage(typeof(PhaseT2), 5)] internal sealed class Controller6(Sample sample) : TestController(sample);

/// <summary>Takes no part: a stage goes by its name, not by the one that it shows.</summary>
[Stage("Phase1", int.MaxValue)] internal sealed class UnorderedController(Sample sample) : TestController(sample);

/// <summary>Names no stage: it comes last.</summary>
internal sealed class UnstagedUnorderContreoller(Sample sample) : TestController(sample);
