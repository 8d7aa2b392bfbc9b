using App.Core.LanguageChange;

namespace App.Core.SceneManagers;

/// <summary>Builds its scene's start-up and runs it. What the stages are is told by each scene's own manager.</summary>
public abstract class SceneStartManager : Component, ISceneStartManager
{
    private readonly MasterStartManager m_MasterStartManager = new();
    private IMachine m_Machine = new MasterMachine();

    /// <summary>Ends with the last controller's `PostInit`, or with a failure.</summary>
    public TaskHandle? StartUp { get; private set; }

    /// <summary>The stages in the order they run.</summary>
    public abstract IEnumerable<IStage> CreateStages();

    protected override void OnCreated()
    {
        m_Machine = CreateMachine();
        Log.Info(this, $"starts in this order:{MasterStartManager.GetStagesTree(m_Machine)}");
        StartUp = StartTask(m_Machine.Init());
    }

    private IMachine CreateMachine()
    {
        m_MasterStartManager.Init();
        var machine = new MasterMachine(FailedStart.Tell);
        foreach (var stage in CreateStages()) machine.AddStage(stage);
        m_MasterStartManager.SetByAttributes(machine);
        return machine;
    }

    protected static IStage Stage<TPhase>(string showName, params Gate[] gates) => new MasterStage(showName, typeof(TPhase).Name, gates);

    /// <summary>Reads one controller of the scene. A missing controller is logged, and its gate stands open.</summary>
    protected Gate Gate<T>(string name, Func<T, bool> holds) where T : class, IControlEntity
    {
        var controller = new Lazy<T?>(() => m_MasterStartManager.GetControlEntity(typeof(T).FullName!) as T);
        return new Gate(name, () => controller.Value is not { } found || holds(found));
    }

    protected Gate AssetsLoaded => Gate<AssetLoaderController>("requested assets loaded", assets => assets.IsAllLoaded());
    protected Gate LanguageSetUp => Gate<LanguageInitializer>("language set up", language => language.IsLanguageLoaded);

    public void ShowOrderedControllers() => Log.Info(this, MasterStartManager.GetStagesTree(CreateMachine()));
    public IReadOnlyList<IControlEntity> GetControlEntities() => m_MasterStartManager.GetControlEntities();
    public void RestartPreviousStage() => m_Machine.RestartPreviousStage();
}
