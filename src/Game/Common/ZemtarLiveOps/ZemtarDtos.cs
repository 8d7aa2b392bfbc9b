using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Common.ZemtarLiveOps;

/// <summary>What the live-ops service is told of the player.</summary>
public sealed class ZemtarLiveOpsRequestDto(string playerId, string appsflyerId, string[] userSegments)
{
    [JsonProperty] private readonly string m_PlayerId = playerId;
    [JsonProperty] private readonly string m_ApsFlyerId = appsflyerId;
    [JsonProperty] private string[] m_Segments = userSegments;
    [JsonProperty] private List<Parameter>? m_Parameters;

    public void SetSegments(string[] segments) => m_Segments = segments;
    public void SetJsonProperty(string key, object value) => (m_Parameters ??= []).Add(new Parameter(key, value));

    private sealed record Parameter([property: JsonProperty("key")] string Key, [property: JsonProperty("value")] object Value);
}

/// <summary>Configuration entries by key, each as the server wrote it.</summary>
public sealed class ZemtarLiveOpsResponseDto(string? status, string? error, Dictionary<string, JToken?>? data)
{
    [JsonProperty("status")] public string? Status => status;
    [JsonProperty("error")] public string? Error => error;
    [JsonProperty("data")] public Dictionary<string, JToken?>? Data => data;
}

/// <summary>An event as the calendar service tells it; times in Unix seconds.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class EventsDataResponseDto
{
    [JsonProperty("event_id")] public int EventId { get; private set; }
    [JsonProperty("calendar_id")] public int CalendarId { get; private set; }
    [JsonProperty("event_key")] public string EventKey { get; private set; } = "";
    [JsonProperty("event_name")] public string EventName { get; private set; } = "";
    /// <summary>JSON text.</summary>
    [JsonProperty("event_params")] public string EventParams { get; private set; } = "";
    [JsonProperty("ext_params")] public string ExtParams { get; private set; } = "";
    [JsonProperty("start_time")] public long StartTime { get; private set; }
    [JsonProperty("end_time")] public long EndTime { get; private set; }
}
