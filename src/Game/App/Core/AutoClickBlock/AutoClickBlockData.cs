using Newtonsoft.Json;

namespace App.Core.AutoClickBlock;

/// <summary>The player's own copy of the configuration.</summary>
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
    public PositionCriteria PositionCriteria =>
        new(m_PositionCriteria.m_Enabled, m_PositionCriteria.m_ClickCount, m_PositionCriteria.m_MaxDistanceDeviation, m_PositionCriteria.m_MaxInterval);
    public IntervalCriteria IntervalCriteria => new(m_IntervalCriteria.m_Enabled, m_IntervalCriteria.m_ClickCount, m_IntervalCriteria.m_MaxError);
    public FrequencyCriteria FrequencyCriteria => new(m_FrequencyCriteria.m_Enabled, m_FrequencyCriteria.m_ClickCount, m_FrequencyCriteria.m_MinFrequency);

    public void WhenCreateNewData() => m_IsNew = true;

    public void SyncWithDto(IAutoClickConfig config)
    {
        var (position, interval, frequency) = (config.PositionCriteria, config.IntervalCriteria, config.FrequencyCriteria);
        (m_IsNew, m_Enabled, m_RecordTime) = (false, config.Enabled, config.RecordTime);
        m_PositionCriteria = new()
        {
            m_Enabled = position.Enabled,
            m_ClickCount = position.ClickCount,
            m_MaxDistanceDeviation = position.MaxDistanceDeviation,
            m_MaxInterval = position.MaxInterval
        };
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
