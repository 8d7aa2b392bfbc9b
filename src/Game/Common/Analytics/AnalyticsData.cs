using Common.Data;

namespace Common.Analytics;

/// Carries the attribution environment that a tester was given.
[Controller]
public sealed class AnalyticsData : IData
{
    private AnalyticsLiveOpsDto? m_AnalyticsLiveOpsDto = null;

    public AnalyticsLiveOpsDto? AnalyticsLiveOpsDto => m_AnalyticsLiveOpsDto;

    public string Name() => nameof(AnalyticsData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}

public sealed class AnalyticsLiveOpsDto
{
    public string? AttributionEnvironment { get; set; }
}
