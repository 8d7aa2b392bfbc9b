using Newtonsoft.Json;

namespace Common.Analytics;

/// Carries the attribution environment that a tester was given.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AnalyticsData : IData
{
    private AnalyticsLiveOpsDto? m_AnalyticsLiveOpsDto = null;

    public AnalyticsLiveOpsDto? AnalyticsLiveOpsDto => m_AnalyticsLiveOpsDto;

    public string Name() => nameof(AnalyticsData);
    public void WhenCreateNewData() { }
    public void BeforeSerialize() { }
}

[JsonObject(MemberSerialization.Fields)]
public sealed class AnalyticsLiveOpsDto
{
    private string? m_AttributionEnvironment = null;

    public string? AttributionEnvironment => m_AttributionEnvironment;
}
