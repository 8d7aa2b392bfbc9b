using MasterFSM;

namespace Samples;

/// <summary>Four controllers in two stages.</summary>
public sealed class StartSample()
    : Sample("All controllers finish one step before the first begins the next. Lower orders go first, and a stage waits for its gates.")
{
    private bool m_isLanguageLoaded;

    protected override void OnCreated()
    {
        var machine = new MasterMachine()
            .AddStage(new MasterStage("Services", "Services", []))
            .AddStage(new MasterStage("Screens", "Screens", [new Gate("language loaded", () => m_isLanguageLoaded)]));
        machine.GetStage("Services")!.AddControlEntity(new Sound(this), 20).AddControlEntity(new Money(this), 10);
        machine.GetStage("Screens")!.AddControlEntity(new Shop(this), 0).AddControlEntity(new Clicker(this), -5);
        machine.SortControllersOnEachStage();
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
