using Engine;
using MasterFSM;

namespace Samples;

/// <summary>Four controllers in two stages.</summary>
public sealed class StartSample()
    : Sample("All controllers finish one step before the first begins the next. Lower orders go first, and a stage waits for its gates.")
{
    private bool m_isLanguageLoaded;

    protected override void OnCreated()
    {
        RepeatErrors();
        var machine = new MasterMachine()
            .AddStage(new MasterStage("Services", "Services", []))
            .AddStage(new MasterStage("Screens", "Screens", [new Gate("language loaded", () => m_isLanguageLoaded)]));
        machine.GetStage("Services")!.AddControlEntity(new Sound(this), 20).AddControlEntity(new Money(this), 10);
        machine.GetStage("Screens")!.AddControlEntity(new Shop(this), 0).AddControlEntity(new Clicker(this), -5);
        // Controllers of a scene are found, and placed by what their classes say.
        Node.Holding(new Nowhere().Node, new Anywhere().Node);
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

    private sealed class Money(Sample sample) : Controller(sample);
    private sealed class Sound(Sample sample) : Controller(sample);
    private sealed class Clicker(Sample sample) : Controller(sample);
    private sealed class Shop(Sample sample) : Controller(sample);

    private abstract class Controller(Sample sample) : IControlEntity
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
}

/// <summary>The stage of this one does not exist: it takes no part.</summary>
[Stage("Cellar", 0)]
internal sealed class Nowhere : Component, IControlEntity;

/// <summary>Names no stage: it comes last.</summary>
internal sealed class Anywhere : Component, IControlEntity;
