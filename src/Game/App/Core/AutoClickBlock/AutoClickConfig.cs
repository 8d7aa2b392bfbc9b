namespace App.Core.AutoClickBlock;

/// When taps count as a machine's.
public interface IAutoClickConfig
{
    bool Enabled { get; }
    PositionCriteria PositionCriteria { get; }
    IntervalCriteria IntervalCriteria { get; }
    FrequencyCriteria FrequencyCriteria { get; }
    /// The length of one window of observation, in seconds.
    float RecordTime { get; }
}

/// The last taps all fall on one spot, without a pause.
public readonly record struct PositionCriteria(bool Enabled, int ClickCount, float MaxDistanceDeviation, float MaxInterval);
/// The last taps follow each other in one rhythm.
public readonly record struct IntervalCriteria(bool Enabled, int ClickCount, float MaxError);
/// The last taps came this many a second.
public readonly record struct FrequencyCriteria(bool Enabled, int ClickCount, int MinFrequency);
