using System.Numerics;

namespace Engine;

/// <summary>Small movements that tell what has changed.</summary>
public static class Motion
{
    /// <summary>Lets a new thing grow into its place.</summary>
    public static void Appear(this Node node, double seconds = 0.35)
    {
        var group = node.Get<AlphaGroup>() ?? node.Attach(new AlphaGroup());
        (group.Alpha, node.LocalScale) = (0, new Vector2(0.85f));
        Tween.Fade(group, 1, seconds).Target(node);
        Tween.Scale(node, 1, seconds).Ease(Ease.OutBack);
    }
}

/// <summary>A figure that runs to its new value, so that the eye sees how much came or went. Small changes show at once.</summary>
public sealed class RunningFigure(object owner, Action<BigInteger> show)
{
    private const double Seconds = 0.5;
    private const int Steps = 1000;

    private BigInteger? m_value;
    /// <summary>The part of the value that the run has yet to show.</summary>
    private BigInteger m_left;
    private double m_secondsLeft;
    private Tween? m_run;

    /// <summary>A change that is less than `smallest` shows at once.</summary>
    public void Set(BigInteger value, BigInteger smallest, double seconds = Seconds)
    {
        var change = value - (m_value ?? value);
        m_value = value;
        var isRunning = m_run is { IsFinished: false };
        // What comes in during a long run is added at once, and the run goes on. What goes out begins a new run.
        if (change < 0 ? !isRunning && -change < smallest : change < smallest || isRunning && m_secondsLeft > seconds) Show();
        else Run(m_left + change, seconds);
    }

    public void SetAtOnce(BigInteger value)
    {
        m_run?.Kill();
        (m_value, m_left) = (value, 0);
        Show();
    }

    /// <summary>Shows the value without its last part, and then counts that in.</summary>
    public Tween Run(BigInteger part, double seconds)
    {
        m_run?.Kill();
        (m_left, m_secondsLeft) = (part, seconds);
        Show();
        return m_run = Tween.Virtual(1, 0, seconds, rest =>
        {
            // Fast at first.
            (m_left, m_secondsLeft) = (part * (int)(Steps * rest * rest * rest) / Steps, rest * seconds);
            Show();
        }).Target(owner);
    }

    private void Show()
    {
        if (m_value is { } value) show(value - m_left);
    }
}
