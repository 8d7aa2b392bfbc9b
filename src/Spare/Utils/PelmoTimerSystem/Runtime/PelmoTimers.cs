namespace Utils.PelmoTimerSystem.Runtime;

/// <summary>What both kinds of timer share: callbacks on each tick and at the end, which come in the order they were added.</summary>
public abstract class PelmoTimerBase : IPelmoTimer
{
    private readonly Listeners<PelmoTimeInfo> m_OnTick = new();
    private readonly Listeners m_OnComplete = new();
    private readonly Listeners<IPelmoTimer> m_OnCompleteWithTimerArg = new();
    private readonly PelmoTimerData m_PelmoTimerData;
    private readonly PelmoTimeInfo m_PelmoTimeInfo = new();
    private readonly int m_Id = TimerIdCounter.GetNewId();

    private protected PelmoTimerBase(PelmoTimerData timerData, Action? onComplete, Action<PelmoTimeInfo>? onTick, IDateTimer? dateTimer)
    {
        m_PelmoTimerData = timerData;
        Clock = dateTimer ?? new LocalDateTimer();
        if (!timerData.Initialized) timerData.RestoreData(Clock);
        if (onComplete != null) m_OnComplete.Add(onComplete);
        if (onTick != null) m_OnTick.Add(onTick);
    }

    private protected IDateTimer Clock { get; }

    public int GetId() => m_Id;
    public PelmoTimerData GetData() => m_PelmoTimerData;
    public void AddActionToCompleteEvent(Action<IPelmoTimer> action) => m_OnCompleteWithTimerArg.Add(action);
    public void RemoveActionToCompleteEvent(Action<IPelmoTimer> action) => m_OnCompleteWithTimerArg.Remove(action);

    public void Update(float time)
    {
        var left = GetTimeLeft(time);
        m_PelmoTimeInfo.Time = m_PelmoTimerData.Time - left;
        m_PelmoTimeInfo.TimeLeft = left;
        if (left <= 0)
        {
            m_OnComplete.Raise();
            m_OnCompleteWithTimerArg.Raise(this);
        }
        m_OnTick.Raise(m_PelmoTimeInfo);
    }

    private protected abstract float GetTimeLeft(float passed);
}

/// <summary>Looks at the clock on each tick, so that it catches up after a pause or a restart.</summary>
public sealed class PelmoExactlyTimer(PelmoTimerData timerData, Action? onComplete, Action<PelmoTimeInfo>? onTick, IDateTimer? dateTimer = null)
    : PelmoTimerBase(timerData, onComplete, onTick, dateTimer)
{
    private protected override float GetTimeLeft(float passed) => (float)(GetData().EndTime - Clock.GetNow()).TotalSeconds;
}

/// <summary>Adds up its ticks, and so rests with its manager.</summary>
public sealed class PelmoTimer : PelmoTimerBase
{
    private float m_TotalSeconds;

    public PelmoTimer(PelmoTimerData timerData, Action? onComplete, Action<PelmoTimeInfo>? onTick, IDateTimer? dateTimer = null)
        : base(timerData, onComplete, onTick, dateTimer) => m_TotalSeconds = (float)(Clock.GetNow() - timerData.StartTime).TotalSeconds;

    private protected override float GetTimeLeft(float passed) => GetData().Time - (m_TotalSeconds += passed);
}

/// <summary>Numbers the timers of the running game.</summary>
public static class TimerIdCounter
{
    public static int GetNewId() => Engine.Runtime.Current.State<Counter>().MaxId++;

    private sealed class Counter { public int MaxId; }
}

/// <summary>Seconds run and seconds left. A timer hands the same object to every tick.</summary>
public sealed class PelmoTimeInfo
{
    public float Time { get; set; }
    public float TimeLeft { get; set; }
}
