using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Notifications;

/// What was planned when the game was left, so that the next one keeps its distance.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class NotificationsData : IData, IResettableData
{
    private List<PushData>? m_CachedNotifications = [];

    public List<PushData> CachedNotifications { get => m_CachedNotifications ??= []; set => m_CachedNotifications = value; }

    public string Name() => nameof(NotificationsData);
    public void WhenCreateNewData() => Reset();
    public void BeforeSerialize() { }
    public void Reset() => m_CachedNotifications = [];
}

[JsonObject(MemberSerialization.Fields)]
public sealed class PushData(long originalTimeUnix, long plannedTimeUnix)
{
    private readonly long m_OriginalTimeUnix = originalTimeUnix;
    private readonly long m_PlannedTimeUnix = plannedTimeUnix;

    public long OriginalTimeUnix => m_OriginalTimeUnix;
    public long PlannedTimeUnix => m_PlannedTimeUnix;
}
