using System.Collections;

namespace Common.Plugins;

public interface ITimerTickListener
{
    /// <summary>Hears the time left.</summary>
    void Tick(TimeSpan timeSpan);
}

public interface ITimerCompleteListener
{
    void OnTimerCompleted();
}

public interface ITimerListener : ITimerTickListener, ITimerCompleteListener;

public sealed class GenericTimerTickListener(Action<TimeSpan>? doAfter) : ITimerTickListener
{
    public void Tick(TimeSpan timeSpan) => doAfter?.Invoke(timeSpan);
}

public interface ITimer
{
    void Run(TimeSpan duration);
    void Stop();
    void Pause();
    void Continue();
    void Attach(ITimerListener listener);
    void Attach(ITimerCompleteListener listener);
    void Detach(ITimerListener listener);
    void Detach(ITimerCompleteListener listener);
    void Complete();
}

/// <summary>`UpdateTimerInterval` is the pause between two looks at the clock; without it there is one each frame.</summary>
public sealed record TimerArgs(TimeSpan TickInterval, ICoroutineRunner CoroutineRunner, TimeSpan? UpdateTimerInterval = null);

/// <summary>Counts a duration down in real time. A pause holds back what is told, not the end.</summary>
public sealed class Timer : ITimer, IDisposable
{
    private readonly List<ITimerTickListener> m_TimerTickListeners = [];
    private readonly List<ITimerCompleteListener> m_TimerCompleteListeners = [];
    private readonly TimerArgs m_Args;
    private double m_TimeLeft;
    private bool m_IsPause;
    private TaskHandle? m_Coroutine;

    public Timer(TimerArgs args)
    {
        if (args.UpdateTimerInterval > args.TickInterval)
            throw new ArgumentException("must not be longer than the tick interval", nameof(args.UpdateTimerInterval));
        if (args.TickInterval <= TimeSpan.Zero) throw new ArgumentException("Value of TickInterval must be positive and greater thanfloat.Epsilon!");
        m_Args = args;
    }

    public static double GetTimeSinceStartup() => Runtime.Current.RealSinceStart;

    public void Run(TimeSpan duration)
    {
        if (duration < m_Args.TickInterval)
        {
            Log.Error(null,
                $"Can't run timer! Duration '{duration}' is less than tick interval '{m_Args.TickInterval.TotalSeconds}'; Initiate timer termination...");
            Complete();
            return;
        }
        m_IsPause = false;
        Tick(duration.TotalSeconds);
        m_Coroutine = m_Args.CoroutineRunner.StartCoroutine(Check(GetTimeSinceStartup(), duration.TotalSeconds));
    }

    public void Stop()
    {
        if (!IsRunning) return;
        m_Args.CoroutineRunner.StopCoroutine(m_Coroutine);
        m_Coroutine = null;
        m_IsPause = false;
    }

    public void Pause() => m_IsPause |= IsRunning;
    public void Continue() => m_IsPause &= !IsRunning;

    public void Complete()
    {
        Stop();
        foreach (var listener in m_TimerCompleteListeners.ToArray()) listener.OnTimerCompleted();
    }

    public void Dispose()
    {
        Stop();
        m_TimerTickListeners.Clear();
        m_TimerCompleteListeners.Clear();
    }

    public void Attach(ITimerListener listener)
    {
        Attach((ITimerTickListener)listener);
        Attach((ITimerCompleteListener)listener);
    }

    /// <summary>Hears the last known time at once.</summary>
    public void Attach(ITimerTickListener? listener)
    {
        if (listener == null) return;
        m_TimerTickListeners.Add(listener);
        if (m_TimeLeft > 0) listener.Tick(TimeSpan.FromSeconds(m_TimeLeft));
    }

    public void Attach(ITimerCompleteListener listener) => m_TimerCompleteListeners.Add(listener);

    public void Detach(ITimerListener listener)
    {
        m_TimerTickListeners.Remove(listener);
        m_TimerCompleteListeners.Remove(listener);
    }

    public void Detach(ITimerCompleteListener listener) => m_TimerCompleteListeners.Remove(listener);

    private bool IsRunning => m_Coroutine != null && ObjectTools.IsNotNull(m_Args.CoroutineRunner);

    private IEnumerator Check(double ranAt, double duration)
    {
        var interval = m_Args.UpdateTimerInterval is { } pause ? Wait.RealSeconds(pause.TotalSeconds) : null;
        for (var ticks = 1; ;)
        {
            if (GetTimeSinceStartup() >= ranAt + m_Args.TickInterval.TotalSeconds * ticks)
            {
                ticks++;
                m_TimeLeft = ranAt + duration - GetTimeSinceStartup();
                if (m_TimeLeft <= 0) break;
                Tick(m_TimeLeft);
            }
            if (m_IsPause) yield return Wait.While(() => m_IsPause);
            yield return interval;
        }
        foreach (var listener in m_TimerCompleteListeners.ToArray()) listener.OnTimerCompleted();
    }

    private void Tick(double left)
    {
        for (var i = 0; i < m_TimerTickListeners.Count; i++) m_TimerTickListeners[i].Tick(TimeSpan.FromSeconds(left));
    }
}
