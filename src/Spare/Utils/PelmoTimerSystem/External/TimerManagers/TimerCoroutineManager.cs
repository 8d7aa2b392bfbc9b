using System.Collections;
using Core.SceneManagers.MetaScene.Phases;
using Utils.PelmoTimerSystem.Runtime;

namespace Utils.PelmoTimerSystem.External.TimerManagers;

/// <summary>Lets its timers tick five times a second of game time.</summary>
[Stage(typeof(MetaSceneInitPhase), -90)]
public sealed class TimerCoroutineManager : Component, IControlEntity, ITimerManager
{
    private const float Step = 0.2f;

    private readonly TimersHolder m_TimersHolder = new();

    public OperationStatus Initing()
    {
        Init();
        return OperationStatus.Done;
    }

    public void Init()
    {
        StaticTimerManager.Init(this);
        StartTask(Tick());
    }

    public void AddTimer(IPelmoTimer timer) => m_TimersHolder.AddTimer(timer);
    public bool RemoveTimer(IPelmoTimer timer) => m_TimersHolder.RemoveTimer(timer);
    protected override void OnDestroyed() => StaticTimerManager.DisposeFromThis(this);

    private IEnumerator Tick()
    {
        var wait = Wait.Seconds(Step);
        while (true)
        {
            yield return wait;
            m_TimersHolder.Update(Step);
        }
    }
}
