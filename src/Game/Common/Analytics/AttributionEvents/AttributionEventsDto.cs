using Newtonsoft.Json;

namespace Common.Analytics.AttributionEvents;

/// <summary>The milestones that are told to the attribution service, and from which value on.</summary>
public sealed class AttributionEventsDto
{
    [JsonProperty("is_enabled")] public bool IsEnabled { get; set; }
    [JsonProperty("events_conditions")] public List<AttributionEventDto> EventsConditions { get; set; } = [];
}

public sealed class AttributionEventDto
{
    [JsonProperty("event_name")] public string EventName { get; set; } = "";
    [JsonProperty("event_condition")] public int EventCondition { get; set; }
}
