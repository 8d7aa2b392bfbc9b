using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Notifications;

/// <summary>Notifications planned when the game was left last: the next one keeps its distance.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NotificationsData : IResettableData
{
    public List<PushData> CachedNotifications { get; set; } = [];

    public void WhenCreateNewData() => CachedNotifications = [];
}

[JsonObject(MemberSerialization.Fields)]
public sealed class PushData(long originalTimeUnix, long plannedTimeUnix)
{
    public long OriginalTimeUnix { get; } = originalTimeUnix;
    public long PlannedTimeUnix { get; } = plannedTimeUnix;
}
