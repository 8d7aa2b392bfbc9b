using Newtonsoft.Json;

namespace App.Core.Notifications;

/// <summary>The notifications that the game may show while it is not seen, and their hours.</summary>
public sealed class NotificationsDto
{
    /// <summary>The hours of the day, in seconds after local midnight. The end does not belong to them.</summary>
    [JsonProperty("start_time_range_in_seconds")] public int StartTimeRange { get; set; }
    [JsonProperty("end_time_range_in_seconds")] public int EndTimeRange { get; set; }
    /// <summary>The least time between two notifications.</summary>
    [JsonProperty("cooldown_in_seconds")] public int Cooldown { get; set; }
    /// <summary>The kinds of notifications; one that is missing is off.</summary>
    [JsonProperty("features")] public Dictionary<string, NotificationsFeatureDto> Features { get; set; } = [];
}

public sealed class NotificationsFeatureDto
{
    /// <summary>Lower ones are planned first.</summary>
    [JsonProperty("priority")] public int Priority { get; set; }
    [JsonProperty("push_notifications")] public List<NotificationPushDto> PushNotifications { get; set; } = [];
}

/// <summary>`Title` and `Description` are text keys.</summary>
public sealed class NotificationPushDto
{
    /// <summary>Read, and used by no kind.</summary>
    [JsonProperty("time_in_seconds")] public int Time { get; set; }
    [JsonProperty("interval_in_seconds")] public int Interval { get; set; }
    [JsonProperty("repeats_count")] public int RepeatsCount { get; set; }
    [JsonProperty("title")] public string Title { get; set; } = "";
    [JsonProperty("description")] public string Description { get; set; } = "";
}
