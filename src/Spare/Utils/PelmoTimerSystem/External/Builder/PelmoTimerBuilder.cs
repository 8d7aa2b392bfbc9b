using Utils.PelmoTimerSystem.External.TimerManagers;
using Utils.PelmoTimerSystem.Runtime;

namespace Utils.PelmoTimerSystem.External.Builder;

public interface IPelmoTimerBuilder
{
    IPelmoTimerWithDataBuilder WithData(PelmoTimerData data);
}

public interface IPelmoTimerWithDataBuilder
{
    IPelmoTimerWithDataBuilder WithTimeTickCallback(Action<PelmoTimeInfo> callback);
    IPelmoTimerWithDataBuilder WithEndTimerCallback(Action callback);
    IPelmoTimerWithDataBuilder WithTimeManager(ITimerManager manager);
    /// <summary>Adds up its ticks instead of looking at the clock.</summary>
    IPelmoTimerWithDataBuilder Counter();
    IPelmoTimerWithDataBuilder WithDateTimer(IDateTimer dateTimer);
    /// <summary>The timer runs from now on.</summary>
    IPelmoTimer Build();
}

/// <summary>Puts a timer together and starts it.</summary>
public sealed class PelmoTimerBuilder : IPelmoTimerBuilder
{
    public IPelmoTimerWithDataBuilder WithData(PelmoTimerData data) => new PelmoTimerWithDataBuilder(data);
}

internal sealed class PelmoTimerWithDataBuilder(PelmoTimerData data) : IPelmoTimerWithDataBuilder
{
    private Action<PelmoTimeInfo>? m_TimeTickCallback;
    private Action? m_EndTimeCallback;
    private ITimerManager? m_TimerManager;
    private IDateTimer? m_DateTimer;
    private bool m_IsCounter;

    public IPelmoTimerWithDataBuilder WithTimeTickCallback(Action<PelmoTimeInfo> callback) { m_TimeTickCallback = callback; return this; }
    public IPelmoTimerWithDataBuilder WithEndTimerCallback(Action callback) { m_EndTimeCallback = callback; return this; }
    public IPelmoTimerWithDataBuilder WithTimeManager(ITimerManager manager) { m_TimerManager = manager; return this; }
    public IPelmoTimerWithDataBuilder Counter() { m_IsCounter = true; return this; }
    public IPelmoTimerWithDataBuilder WithDateTimer(IDateTimer dateTimer) { m_DateTimer = dateTimer; return this; }

    public IPelmoTimer Build()
    {
        IPelmoTimer timer = m_IsCounter
            ? new PelmoTimer(data, m_EndTimeCallback, m_TimeTickCallback, m_DateTimer)
            : new PelmoExactlyTimer(data, m_EndTimeCallback, m_TimeTickCallback, m_DateTimer);
        if (m_TimerManager != null) m_TimerManager.AddTimer(timer);
        else StaticTimerManager.AddNewTimer(timer);
        return timer;
    }
}
