namespace Engine;

/// <summary>Tweens, calls and other sequences on one line of time.</summary>
public sealed class Sequence : Animation<Sequence>
{
    /// <summary>What is still to be done, in the order of time.</summary>
    private readonly List<(double At, Animation? Part, Action? Call)> m_parts = [];
    private double m_length, m_lastStart;

    internal override double Length => m_length;

    public Sequence Append(Animation part) => Insert(m_length, part);
    /// <summary>Together with the part added last.</summary>
    public Sequence Join(Animation part) => Insert(m_lastStart, part);
    public Sequence AppendInterval(double seconds) { m_lastStart = m_length; m_length += seconds; return this; }
    public Sequence AppendCallback(Action call) => Insert(m_length, 0, null, call);

    public Sequence Insert(double at, Animation part)
    {
        if (double.IsInfinity(part.Length)) throw new ArgumentException("an endless part cannot stand in a sequence");
        Runtime.Current.Tweens.Remove(part);
        m_lastStart = at;
        return Insert(at, part.Length, part, null);
    }

    private Sequence Insert(double at, double length, Animation? part, Action? call)
    {
        m_parts.Insert(m_parts.FindLastIndex(other => other.At <= at) + 1, (at, part, call));
        m_length = Math.Max(m_length, at + length);
        return this;
    }

    internal override void Show(double time)
    {
        for (var i = 0; i < m_parts.Count && m_parts[i].At <= time && !IsFinished;)
        {
            var (at, part, call) = m_parts[i];
            if (part is { IsOver: false } && time < at + part.Length)
            {
                part.Show(time - at);
                i++;
                continue;
            }
            m_parts.RemoveAt(i);
            if (part is { IsOver: false }) part.Finish();
            call?.Invoke();
        }
    }
}
