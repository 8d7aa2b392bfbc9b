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

    private BigInteger? m_shown;
    private Tween? m_run;

    /// <summary>`smallest`: a change that is worth running for.</summary>
    public void Set(BigInteger value, BigInteger smallest, double seconds = Seconds)
    {
        m_run?.Kill();
        if (m_shown is not { } from || BigInteger.Abs(value - from) < smallest)
        {
            Show(value);
            return;
        }
        m_run = Tween.Virtual(0, Steps, seconds, step => Show(from + (value - from) * (int)step / Steps)).Ease(Ease.OutCubic).Target(owner);
    }

    public void SetAtOnce(BigInteger value)
    {
        m_run?.Kill();
        Show(value);
    }

    private void Show(BigInteger value)
    {
        m_shown = value;
        show(value);
    }
}
