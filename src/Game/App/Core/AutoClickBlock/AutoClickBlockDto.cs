using Newtonsoft.Json;

namespace App.Core.AutoClickBlock;

/// <summary>The configuration "AutoClickBlockConfig".</summary>
public sealed class AutoClickBlockDto : IAutoClickConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    [JsonProperty("record_time")] public float RecordTime { get; private set; }
    [JsonProperty("position_criteria")] private PositionCriteriaDto m_Position = new();
    [JsonProperty("interval_criteria")] private IntervalCriteriaDto m_Interval = new();
    [JsonProperty("frequency_criteria")] private FrequencyCriteriaDto m_Frequency = new();

    [JsonIgnore]
    public PositionCriteria PositionCriteria =>
        new(m_Position.Enabled, m_Position.ClickCount, m_Position.MaxDistanceDeviation, m_Position.MaxInterval);
    [JsonIgnore] public IntervalCriteria IntervalCriteria => new(m_Interval.Enabled, m_Interval.ClickCount, m_Interval.MaxIntervalDeviation);
    [JsonIgnore] public FrequencyCriteria FrequencyCriteria => new(m_Frequency.Enabled, m_Frequency.ClickCount, m_Frequency.MinFrequency);

    private class CriteriaDto
    {
        [JsonProperty("enabled")] public bool Enabled { get; private set; }
        [JsonProperty("click_count")] public int ClickCount { get; private set; }
    }

    private sealed class PositionCriteriaDto : CriteriaDto
    {
        [JsonProperty("max_distance_deviation")] public float MaxDistanceDeviation { get; private set; }
        [JsonProperty("max_interval")] public float MaxInterval { get; private set; }
    }

    private sealed class IntervalCriteriaDto : CriteriaDto { [JsonProperty("max_interval_deviation")] public float MaxIntervalDeviation { get; private set; } }
    private sealed class FrequencyCriteriaDto : CriteriaDto { [JsonProperty("min_frequency")] public int MinFrequency { get; private set; } }
}
