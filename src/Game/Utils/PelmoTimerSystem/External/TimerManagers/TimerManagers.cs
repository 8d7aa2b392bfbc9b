using Core.SceneManagers.MetaScene.Phases;
using Utils.PelmoTimerSystem.Runtime;

namespace Utils.PelmoTimerSystem.External.TimerManagers;

/// <summary>The manager of timers that name none.</summary>
public static class StaticTimerManager
{
    public static void Init(ITimerManager manager)
    {
        var self = Engine.Runtime.Current.State<Default>();
        if (self.Manager != null) Log.Info(null, $"[StaticTimerManager] reinit to: {manager}");
        self.Manager = manager;
    }

    public static void DisposeFromThis(ITimerManager manager)
    {
        var self = Engine.Runtime.Current.State<Default>();
        if (self.Manager == manager) self.Manager = null;
    }

    public static void AddNewTimer(IPelmoTimer timer) => ManagerOrError()?.AddTimer(timer);
    public static bool RemoveTimer(IPelmoTimer timer) => ManagerOrError()?.RemoveTimer(timer) ?? false;

    private static ITimerManager? ManagerOrError()
    {
        var manager = Engine.Runtime.Current.State<Default>().Manager;
        if (manager == null) Log.Error(null, "why it happened? m_Self == null. Timer registration cant complete!");
        return manager;
    }

    private sealed class Default { public ITimerManager? Manager; }
}

/// <summary>Lets its timers tick every frame, at any time scale.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), -80), Stage(typeof(MetaSceneInitPhase), -80)]
public sealed class TimerUpdateManager : Component, IControlEntity, ITimerManager, IUpdate
{
    private readonly TimersHolder m_TimersHolder = new();

    public OperationStatus Initing()
    {
        StaticTimerManager.Init(this);
        return OperationStatus.Done;
    }

    public void AddTimer(IPelmoTimer timer) => m_TimersHolder.AddTimer(timer);
    public bool RemoveTimer(IPelmoTimer timer) => m_TimersHolder.RemoveTimer(timer);
    public void Update() => m_TimersHolder.Update((float)Runtime.FrameTimeUnscaled);
    protected override void OnDestroyed() => StaticTimerManager.DisposeFromThis(this);
}
