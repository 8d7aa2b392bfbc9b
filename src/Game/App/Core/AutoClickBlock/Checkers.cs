using System.Numerics;
using App.Core.Clicker.Signal;

namespace App.Core.AutoClickBlock;

/// <summary>Judges the last taps by one criterion.</summary>
public interface IClickerCriteriaChecker
{
    bool IsTrue { get; }
    void RecordClick(ClickEventInfo click);
    void Clear();
}

public sealed class PositionChecker(PositionCriteria criteria) : IClickerCriteriaChecker
{
    private readonly LastOnes<Vector2> m_Positions = new(criteria.ClickCount);
    private readonly LastOnes<float> m_Intervals = new(criteria.ClickCount - 1);
    private double m_LastTime;

    public bool IsTrue { get; private set; }

    public void RecordClick(ClickEventInfo click)
    {
        if (!criteria.Enabled) return;
        m_Positions.Add(click.ClickPosition);
        m_Intervals.Add((float)(click.ClickTime - m_LastTime));
        m_LastTime = click.ClickTime;
        var mean = m_Positions.Aggregate(Vector2.Zero, (sum, position) => sum + position) / criteria.ClickCount;
        IsTrue = m_Positions.IsFull && m_Positions.All(position => Vector2.Distance(position, mean) <= criteria.MaxDistanceDeviation)
            && m_Intervals.IsFull && m_Intervals.All(interval => interval <= criteria.MaxInterval);
    }

    public void Clear()
    {
        m_Positions.Clear();
        m_Intervals.Clear();
        IsTrue = false;
    }
}

public sealed class IntervalChecker(IntervalCriteria criteria) : IClickerCriteriaChecker
{
    private readonly LastOnes<float> m_Intervals = new(criteria.ClickCount);
    private double? m_LastTime;

    public bool IsTrue { get; private set; }

    public void RecordClick(ClickEventInfo click)
    {
        if (!criteria.Enabled) return;
        if (m_LastTime is { } last) m_Intervals.Add((float)(click.ClickTime - last));
        m_LastTime = click.ClickTime;
        if (!m_Intervals.IsFull) return;
        var mean = m_Intervals.Average();
        IsTrue = m_Intervals.All(interval => MathF.Abs(interval - mean) <= criteria.MaxError);
    }

    public void Clear()
    {
        m_Intervals.Clear();
        m_LastTime = null;
        IsTrue = false;
    }
}

public sealed class FrequencyChecker(FrequencyCriteria criteria) : IClickerCriteriaChecker
{
    private readonly LastOnes<double> m_Times = new(criteria.ClickCount);

    public bool IsTrue { get; private set; }

    public void RecordClick(ClickEventInfo click)
    {
        if (!criteria.Enabled) return;
        m_Times.Add(click.ClickTime);
        if (m_Times.IsFull) IsTrue = criteria.ClickCount / (m_Times.Last() - m_Times.First()) >= criteria.MinFrequency;
    }

    public void Clear()
    {
        m_Times.Clear();
        IsTrue = false;
    }
}

/// <summary>Keeps the last `count` things.</summary>
internal sealed class LastOnes<T>(int count) : Queue<T>
{
    public bool IsFull => count > 0 && Count == count;

    public void Add(T thing)
    {
        Enqueue(thing);
        if (Count > count) Dequeue();
    }
}
