using Newtonsoft.Json;

namespace Common.Analytics;

/// <summary>Carries the attribution environment that a tester was given.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class AnalyticsData : IData
{
    public AnalyticsLiveOpsDto? AnalyticsLiveOpsDto { get; private set; }
}

[JsonObject(MemberSerialization.Fields)]
public sealed class AnalyticsLiveOpsDto
{
    public string AttributionEnvironment { get; private set; } = "";
}
