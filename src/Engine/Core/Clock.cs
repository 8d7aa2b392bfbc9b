namespace Engine;

/// <summary>The time of the running game, taken from the host once a frame.</summary>
public sealed class Clock
{
    /// <summary>A longer frame (loading, a moved window) does not skip whole animations.</summary>
    private const double LongestFrame = 1.0 / 3;

    private readonly IHost m_host;
    private readonly double m_start;
    private double m_last;

    internal Clock(IHost host)
    {
        m_host = host;
        m_start = m_last = host.Now;
    }

    public long FrameNumber { get; private set; }
    /// <summary>Game time: the sum of all frames, scaled.</summary>
    public double Time { get; private set; }
    public double FrameTime { get; private set; }
    public double FrameTimeUnscaled { get; private set; }
    public double TimeScale { get; set; } = 1;
    /// <summary>Real seconds since the start, the computer's sleep included.</summary>
    public double RealSinceStart => m_host.Now - m_start;

    /// <summary>Answers how long the last frame really took.</summary>
    internal double Advance()
    {
        var now = m_host.Now;
        var real = Math.Max(0, now - m_last);
        m_last = now;
        FrameNumber++;
        FrameTimeUnscaled = Math.Min(real, LongestFrame);
        FrameTime = FrameTimeUnscaled * TimeScale;
        Time += FrameTime;
        return real;
    }
}
