namespace Engine;

/// <summary>What tweens and sequences share: a length, and a place in the game's time.</summary>
public abstract class Animation : IFinished
{
    private protected object? m_target;
    private protected Action? m_onComplete;
    private protected double m_speed = 1;
    private protected bool m_isPaused, m_outlivesTarget;
    private double m_elapsed, m_lastTime;
    private bool m_isEnding;

    private protected Animation()
    {
        var runtime = Runtime.Current;
        m_lastTime = runtime.Time;
        runtime.Tweens.Add(this);
    }

    /// <summary>Ended, by itself or by being killed.</summary>
    public bool IsFinished { get; private set; }
    internal object? TargetObject => m_target;
    internal bool IsOver => IsFinished || !m_outlivesTarget && m_target is IMortal { IsGone: true };
    internal abstract double Length { get; }
    internal bool IsMoving => !IsFinished && !m_isPaused;

    /// <summary>Brings the picture to this time since the start.</summary>
    internal abstract void Show(double time);

    /// <summary>Ends it; without `complete` neither the last value nor the completion call comes.</summary>
    public void Kill(bool complete = false)
    {
        if (complete && double.IsFinite(Length)) Finish();
        else IsFinished = true;
    }

    internal void Frame(double time)
    {
        var passed = time - m_lastTime;
        m_lastTime = time;
        if (IsOver) IsFinished = true;
        if (IsFinished || m_isPaused) return;
        m_elapsed += passed * m_speed;
        // Rounding may leave the sum of all frames a little short of the length.
        if (m_elapsed >= Length - 1e-9) Finish();
        else Show(m_elapsed);
    }

    internal void Finish()
    {
        // What the last step calls may want to finish this animation, too.
        if (IsFinished || m_isEnding) return;
        m_isEnding = true;
        var wasKilled = true;
        try
        {
            Show(Length);
            wasKilled = IsFinished;
        }
        finally { IsFinished = true; }
        if (!wasKilled) m_onComplete?.Invoke();
    }
}

public abstract class Animation<TSelf> : Animation where TSelf : Animation<TSelf>
{
    /// <summary>Names what it moves: the animation ends with it, and `Tweens.Kill(target)` finds it.</summary>
    public TSelf Target(object target) { m_target = target; return (TSelf)this; }
    /// <summary>The same, but its end does not end the animation.</summary>
    public TSelf LooseTarget(object target) { m_outlivesTarget = true; return Target(target); }
    public TSelf OnComplete(Action call) { m_onComplete += call; return (TSelf)this; }
    public TSelf Pause() { m_isPaused = true; return (TSelf)this; }
    public TSelf Play() { m_isPaused = false; return (TSelf)this; }
}
