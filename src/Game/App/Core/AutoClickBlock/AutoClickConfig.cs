using Newtonsoft.Json;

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

/// The configuration "AutoClickBlockConfig".
public sealed class AutoClickBlockDto : IAutoClickConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    [JsonProperty("record_time")] public float RecordTime { get; private set; }
    [JsonProperty("position_criteria")] private PositionDto m_Position = new();
    [JsonProperty("interval_criteria")] private IntervalDto m_Interval = new();
    [JsonProperty("frequency_criteria")] private FrequencyDto m_Frequency = new();

    [JsonIgnore] public PositionCriteria PositionCriteria => new(m_Position.Enabled, m_Position.ClickCount, m_Position.MaxDistanceDeviation, m_Position.MaxInterval);
    [JsonIgnore] public IntervalCriteria IntervalCriteria => new(m_Interval.Enabled, m_Interval.ClickCount, m_Interval.MaxIntervalDeviation);
    [JsonIgnore] public FrequencyCriteria FrequencyCriteria => new(m_Frequency.Enabled, m_Frequency.ClickCount, m_Frequency.MinFrequency);

    private class CriteriaDto
    {
        [JsonProperty("enabled")] public bool Enabled { get; private set; }
        [JsonProperty("click_count")] public int ClickCount { get; private set; }
    }

    private sealed class PositionDto : CriteriaDto
    {
        [JsonProperty("max_distance_deviation")] public float MaxDistanceDeviation { get; private set; }
        [JsonProperty("max_interval")] public float MaxInterval { get; private set; }
    }

    private sealed class IntervalDto : CriteriaDto { [JsonProperty("max_interval_deviation")] public float MaxIntervalDeviation { get; private set; } }
    private sealed class FrequencyDto : CriteriaDto { [JsonProperty("min_frequency")] public int MinFrequency { get; private set; } }
}

/// The player's own copy of the configuration.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AutoClickBlockData : IData, IAutoClickConfig
{
    private bool m_IsNew;
    private bool m_Enabled;
    private float m_RecordTime;
    private Position m_PositionCriteria = new();
    private Interval m_IntervalCriteria = new();
    private Frequency m_FrequencyCriteria = new();

    public bool IsNew => m_IsNew || m_PositionCriteria == null || m_IntervalCriteria == null || m_FrequencyCriteria == null;
    public bool Enabled => m_Enabled;
    public float RecordTime => m_RecordTime;
    public PositionCriteria PositionCriteria => new(m_PositionCriteria.m_Enabled, m_PositionCriteria.m_ClickCount, m_PositionCriteria.m_MaxDistanceDeviation, m_PositionCriteria.m_MaxInterval);
    public IntervalCriteria IntervalCriteria => new(m_IntervalCriteria.m_Enabled, m_IntervalCriteria.m_ClickCount, m_IntervalCriteria.m_MaxError);
    public FrequencyCriteria FrequencyCriteria => new(m_FrequencyCriteria.m_Enabled, m_FrequencyCriteria.m_ClickCount, m_FrequencyCriteria.m_MinFrequency);

    public void WhenCreateNewData() => m_IsNew = true;

    public void SyncWithDto(IAutoClickConfig config)
    {
        var (position, interval, frequency) = (config.PositionCriteria, config.IntervalCriteria, config.FrequencyCriteria);
        (m_IsNew, m_Enabled, m_RecordTime) = (false, config.Enabled, config.RecordTime);
        m_PositionCriteria = new() { m_Enabled = position.Enabled, m_ClickCount = position.ClickCount, m_MaxDistanceDeviation = position.MaxDistanceDeviation, m_MaxInterval = position.MaxInterval };
        m_IntervalCriteria = new() { m_Enabled = interval.Enabled, m_ClickCount = interval.ClickCount, m_MaxError = interval.MaxError };
        m_FrequencyCriteria = new() { m_Enabled = frequency.Enabled, m_ClickCount = frequency.ClickCount, m_MinFrequency = frequency.MinFrequency };
    }

    [JsonObject(MemberSerialization.Fields)]
    private sealed class Position { public bool m_Enabled; public int m_ClickCount; public float m_MaxDistanceDeviation; public float m_MaxInterval; }
    [JsonObject(MemberSerialization.Fields)]
    private sealed class Interval { public bool m_Enabled; public int m_ClickCount; public float m_MaxError; }
    [JsonObject(MemberSerialization.Fields)]
    private sealed class Frequency { public bool m_Enabled; public int m_ClickCount; public int m_MinFrequency; }
}
