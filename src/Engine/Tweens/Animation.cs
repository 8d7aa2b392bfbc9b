namespace Engine;

/// What tweens and sequences share: a length, repeats, and a place in the game's time.
public abstract class Animation<TSelf> : Animation where TSelf : Animation<TSelf>
{
    private TSelf Self => (TSelf)this;

    public TSelf Delay(double seconds) { m_delay = seconds; return Self; }
    /// -1 repeats for ever.
    public TSelf Loops(int count, bool backAndForth = false) { m_loops = count; m_backAndForth = backAndForth; return Self; }
    /// Names what it moves: the animation ends with it, and `Tweens.Kill(target)` finds it.
    public TSelf Target(object target) { m_target = target; return Self; }
    /// Before the first value is applied.
    public TSelf OnStart(Action call) { m_onStart += call; return Self; }
    public TSelf OnUpdate(Action call) { m_onUpdate += call; return Self; }
    public TSelf OnComplete(Action call) { m_onComplete += call; return Self; }
    public TSelf Speed(double scale) { m_speed = scale; return Self; }
    public TSelf Pause() { m_paused = true; return Self; }
    public TSelf Play() { m_paused = false; return Self; }
    public TSelf Restart() { Rewind(); return Self; }
}

public abstract class Animation : IFinished
{
    private protected double m_delay;
    private protected int m_loops = 1;
    private protected bool m_backAndForth;
    private protected object? m_target;
    private protected Action? m_onStart, m_onUpdate, m_onComplete;
    private protected double m_speed = 1;
    private protected bool m_paused;
    private double m_elapsed;
    private double m_lastTime;
    private bool m_started;
    private bool m_inSequence;

    private protected Animation()
    {
        var runtime = Runtime.Current;
        m_lastTime = runtime.Time;
        runtime.Tweens.Add(this);
    }

    /// Ended, by itself or by being killed.
    public bool IsFinished { get; private set; }
    public bool IsPlaying => !IsFinished && !m_paused;
    internal object? TargetObject => m_target;
    private protected abstract double Length { get; }

    /// The whole length with delay and repeats; endless is infinite.
    internal double TotalLength => m_delay + (m_loops < 0 ? double.PositiveInfinity : Length * m_loops);

    /// Ends it; without `complete` neither the last value nor the completion call comes.
    public void Kill(bool complete = false)
    {
        if (IsFinished) return;
        if (complete && m_loops > 0) { Show(TotalLength); Complete(); }
        IsFinished = true;
    }

    private protected void Rewind()
    {
        m_elapsed = 0;
        m_started = false;
        m_paused = false;
        m_lastTime = Runtime.Current.Time;
        if (!IsFinished) return;
        IsFinished = false;
        Runtime.Current.Tweens.Add(this);
    }

    /// A sequence moves its parts itself.
    internal void JoinSequence()
    {
        m_inSequence = true;
        Runtime.Current.Tweens.Remove(this);
    }

    internal void Frame(double time)
    {
        var passed = time - m_lastTime;
        m_lastTime = time;
        if (IsFinished || m_paused) return;
        if (m_target is IMortal { IsGone: true }) { IsFinished = true; return; }
        m_elapsed += passed * m_speed;
        // Frames may add up to a hair less than the whole: what stands at the very end happens all the same.
        var isOver = m_elapsed >= TotalLength - 1e-9;
        if (isOver) m_elapsed = Math.Max(m_elapsed, TotalLength);
        Show(m_elapsed);
        if (isOver && !IsFinished) { IsFinished = true; Complete(); }
    }

    /// Brings the picture to this time since the start, delay included.
    internal void Show(double elapsed)
    {
        if (elapsed < m_delay) return;
        if (!m_started)
        {
            m_started = true;
            m_onStart?.Invoke();
            Begin();
        }
        var time = elapsed - m_delay;
        var length = Length;
        var round = 0;
        if (length <= 0) time = 0;
        else
        {
            round = (int)Math.Min(time / length, int.MaxValue);
            if (m_loops > 0 && round >= m_loops) { round = m_loops - 1; time = length; }
            else time -= round * length;
        }
        Apply(m_backAndForth && round % 2 == 1 ? length - time : time, round);
        m_onUpdate?.Invoke();
    }

    internal void Complete() => m_onComplete?.Invoke();
    internal void StartAnew() => m_started = false;
    internal bool IsInSequence => m_inSequence;

    private protected abstract void Begin();
    private protected abstract void Apply(double time, int round);
}
