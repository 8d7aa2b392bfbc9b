namespace Engine;

/// Tweens, calls and other sequences on one line of time.
public sealed class Sequence : Animation<Sequence>
{
    private readonly List<(double At, Animation? Part, Action? Call)> m_parts = [];
    private readonly HashSet<int> m_done = [];
    private double m_length;
    private double m_lastStart;
    private int m_round;

    private protected override double Length => m_length;

    public Sequence Append(Animation part) => Insert(m_length, part);
    /// Together with the part added last.
    public Sequence Join(Animation part) => Insert(m_lastStart, part);
    public Sequence AppendInterval(double seconds) { m_lastStart = m_length; m_length += seconds; return this; }
    public Sequence AppendCallback(Action call) => InsertCallback(m_length, call);

    public Sequence Insert(double at, Animation part)
    {
        if (double.IsInfinity(part.TotalLength)) throw new ArgumentException("an endless part cannot stand in a sequence");
        part.JoinSequence();
        m_parts.Add((at, part, null));
        m_lastStart = at;
        m_length = Math.Max(m_length, at + part.TotalLength);
        return this;
    }

    public Sequence InsertCallback(double at, Action call)
    {
        m_parts.Add((at, null, call));
        m_length = Math.Max(m_length, at);
        return this;
    }

    private protected override void Begin() => StartRound(0);

    private protected override void Apply(double time, int round)
    {
        if (round != m_round)
        {
            // What the last round had left to do comes before the next one begins.
            if (!m_backAndForth) Play(m_length);
            StartRound(round);
        }
        Play(time);
    }

    private void StartRound(int round)
    {
        m_round = round;
        m_done.Clear();
        if (!m_backAndForth || round == 0)
            foreach (var part in m_parts) part.Part?.StartAnew();
    }

    private void Play(double time)
    {
        var backwards = m_backAndForth && m_round % 2 == 1;
        foreach (var index in Enumerable.Range(0, m_parts.Count).OrderBy(i => m_parts[i].At))
        {
            if (IsFinished) return;
            var (at, part, call) = m_parts[index];
            if (backwards) { part?.Show(Math.Clamp(time - at, 0, part.TotalLength)); continue; }
            if (time < at || m_done.Contains(index)) continue;
            if (part is { IsFinished: true }) { m_done.Add(index); continue; }
            part?.Show(Math.Min(time - at, part.TotalLength));
            if (part != null && time - at < part.TotalLength) continue;
            m_done.Add(index);
            part?.Complete();
            call?.Invoke();
        }
    }
}
