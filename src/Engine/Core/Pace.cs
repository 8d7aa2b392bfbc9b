namespace Engine;

/// <summary>How often the game moves: as often as the eye can see while somebody plays, less while he only looks on, seldom out of sight.</summary>
public sealed class Pace
{
    private const double Played = 1.0 / 60, Watched = 1.0 / 30, Calm = 1.0 / 12, Unseen = 1.0 / 4;
    private const double TimeToCalm = 4;

    private readonly Runtime m_runtime;
    private double m_lastInput, m_lastStep;
    private bool m_isCalm;

    internal Pace(Runtime runtime) => m_runtime = runtime;

    /// <summary>Seconds from one frame to the next.</summary>
    public double FrameLength =>
        m_runtime.Host.Screen == null ? Unseen : !m_isCalm ? Played : m_runtime.Tweens.AreMoving ? Watched : Calm;

    /// <summary>Seconds since endless movements went on last; 0 in frames in which they rest.</summary>
    internal double EndlessStep { get; private set; }

    internal void Frame(bool hasInput)
    {
        if (hasInput || m_runtime.Pointer.Touches.Count > 0) m_lastInput = m_runtime.RealSinceStart;
        m_isCalm = m_runtime.RealSinceStart - m_lastInput > TimeToCalm;
        var passed = m_runtime.Time - m_lastStep;
        EndlessStep = m_isCalm && passed < Calm * 0.9 ? 0 : passed;
        if (EndlessStep > 0) m_lastStep = m_runtime.Time;
    }
}
