namespace App.Core.Clicker.Controller;

/// <summary>How fast the player taps, from 0 to 1; the shown value follows the real one softly. Moments are doubles: the game may run for weeks.</summary>
public sealed class TapSpeed
{
    public const int MaxClicksPerSecond = 14;

    private float m_TargetValue;
    private float m_LastTimeDelta;
    private double m_LastClickTime;

    public float Value { get; private set; }
    public float Target => m_TargetValue;
    /// <summary>True from the first tap on.</summary>
    public bool IsStarted { get; private set; }

    public void Tap(double now)
    {
        UpdateTargetValue(now);
        m_LastClickTime = now;
        IsStarted = true;
    }

    public void Frame(double now, float frameTime, float speed)
    {
        // Without a tap the speed falls as if one had come just now.
        if (now - m_LastClickTime > m_LastTimeDelta) UpdateTargetValue(now);
        Value += (m_TargetValue - Value) * Math.Clamp(frameTime * speed, 0, 1);
    }

    private void UpdateTargetValue(double now)
    {
        if (m_LastClickTime < float.Epsilon)
        {
            m_LastTimeDelta = 0.1f;
            m_TargetValue = 1f / MaxClicksPerSecond;
            return;
        }
        m_LastTimeDelta = (float)(now - m_LastClickTime);
        // Two taps in one frame are infinitely fast.
        var perSecond = m_LastTimeDelta <= 0 ? MaxClicksPerSecond : MathF.Min(1f / m_LastTimeDelta, MaxClicksPerSecond);
        m_TargetValue = MathF.Round(perSecond, MidpointRounding.ToEven) / MaxClicksPerSecond;
    }
}
