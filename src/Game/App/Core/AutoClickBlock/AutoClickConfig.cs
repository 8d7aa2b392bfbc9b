namespace App.Core.AutoClickBlock;

/// <summary>The criteria by which taps count as a machine's.</summary>
public interface IAutoClickConfig
{
    bool Enabled { get; }
    PositionCriteria PositionCriteria { get; }
    IntervalCriteria IntervalCriteria { get; }
    FrequencyCriteria FrequencyCriteria { get; }
    /// <summary>The length of one window of observation, in seconds.</summary>
    float RecordTime { get; }
}

/// <summary>The last taps all fall on one spot, without a pause.</summary>
public readonly record struct PositionCriteria(bool Enabled, int ClickCount, float MaxDistanceDeviation, float MaxInterval);
/// <summary>The last taps follow each other in one rhythm.</summary>
public readonly record struct IntervalCriteria(bool Enabled, int ClickCount, float MaxError);
/// <summary>The last taps came this many a second.</summary>
public readonly record struct FrequencyCriteria(bool Enabled, int ClickCount, int MinFrequency);
