namespace Utils.Timer;

/// <summary>A number that its owner lets run every frame.</summary>
public sealed class MasterTimer(float timer, float maxtimer, int speed)
{
    private const double LongestFrame = 1;

    private float m_Timer = timer;
    private float m_Maxtimer = maxtimer;
    private bool m_IsStopped;

    /// <summary>Counts a frame down; answers whether the time is over.</summary>
    public bool Tick() => !m_IsStopped && Move(-Math.Min(Runtime.Current.FrameTime, LongestFrame)) < 0;
    /// <summary>Counts a frame up; answers whether the maximum is reached.</summary>
    public bool Tack() => !m_IsStopped && Move(Math.Min(Runtime.Current.FrameTime, LongestFrame)) >= m_Maxtimer;
    /// <summary>Like `Tick`, whatever the time scale is.</summary>
    public bool TickTimeScale() => !m_IsStopped && Move(-Runtime.Current.FrameTimeUnscaled) < 0;

    public void SetTimer(float time) => m_Timer = time;
    public void SetMaxTimer(float time) => m_Maxtimer = time;
    public void SetTimerToMax() => m_Timer = m_Maxtimer;
    public float GetValueForSlider() => m_Timer / m_Maxtimer;
    public float Timer() => m_Timer;
    public void Stop() => m_IsStopped = true;
    public void Start() => m_IsStopped = false;

    private float Move(double seconds) => m_Timer += (float)seconds * speed;
}
