namespace Utils.Timer;

/// <summary>
/// A countdown on the screen: runs a timer to its end in game time and calls back on the way.
/// The timer stands still while the game does; its owner makes a new one from the saved date when focus returns.
/// </summary>
public sealed class TweenTimer
{
    private Tween m_Tween;
    private TimerStatus m_Info;
    private float m_PassedTicks = -1;

    /// <summary>A `tickFrequency` of 0 ticks every frame.</summary>
    public TweenTimer(RefTimer timer, Action? callback, Action<TimerStatus>? tickCallback = null, float tickFrequency = 0)
    {
        Timer = timer;
        CompleteCallback = callback;
        TickCallback = tickCallback;
        TickFrequency = tickFrequency;
        m_Tween = Start(timer.Passed, timer.TimeLeft);
    }

    public event Action<TimerStatus>? TickCallback;
    public event Action? CompleteCallback;

    public RefTimer Timer { get; set; }
    public float CurrentTime { get; set; }
    public bool Repeating { get; set; }
    public float TickFrequency { get; set; }
    public TimerStatus CurrentTimeStatus => m_Info;
    public double TimeScale { get; set { field = value; m_Tween.Speed(value); } } = 1;

    public TweenTimer SetRepeat(bool value) { Repeating = value; return this; }
    public void Pause() => m_Tween.Pause();
    public void Play() => m_Tween.Play();

    /// <summary>Stops the countdown: no callback comes any more.</summary>
    public void Kill()
    {
        TickCallback = null;
        CompleteCallback = null;
        Repeating = false;
        m_Tween.Kill();
    }

    private Tween Start(float passed, float left)
    {
        CurrentTime = passed;
        m_Info = new TimerStatus(passed, Timer.TotalTime);
        m_PassedTicks = -1;
        return Tween.Virtual(passed, Timer.TotalTime, left, value => Tick((float)value)).Speed(TimeScale).OnComplete(Complete);
    }

    private void Tick(float passed)
    {
        if (TickFrequency > 0)
        {
            var ticks = MathF.Truncate(passed / TickFrequency);
            if (m_PassedTicks >= ticks) return;
            m_PassedTicks = ticks;
        }
        m_Info.SetTime(passed);
        TickCallback?.Invoke(m_Info);
    }

    private void Complete()
    {
        CompleteCallback?.Invoke();
        if (!Repeating) return;
        Timer.StartTime = TimeMaster.Now;
        m_Tween = Start(0, Timer.TotalTime);
    }
}
