namespace App.Core.Notifications;

/// <summary>Puts notifications into the hours of the day in which they may come, and apart from each other.</summary>
public sealed class NotificationsScheduler(NotificationsDto config, IHost host, NotificationsDataController data)
{
    /// <summary>Gives each notification its time, the important kinds first; answers them in the order of these times.</summary>
    public List<PushInfo> Arrange(IEnumerable<PushInfo> pushes)
    {
        data.DropOutdated();
        var reference = data.LatestPlanned;
        // What had a time already comes after what is new in its kind.
        var arranged = pushes.OrderBy(push => push.PriorityIndex).ThenBy(push => push.PlannedDateUnix).ToList();
        foreach (var push in arranged) reference = push.PlannedDateUnix = SchedulePush(push.OriginalDateUnix, reference);
        return [.. arranged.OrderBy(push => push.PlannedDateUnix)];
    }

    private long SchedulePush(long due, long reference)
    {
        var planned = MoveIntoDay(Math.Max(due, reference + config.Cooldown));
        data.Add(due, planned);
        return planned;
    }

    private long MoveIntoDay(long time)
    {
        var local = TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(time), host.Zone).DateTime;
        var (start, end) = (TimeSpan.FromSeconds(config.StartTimeRange), TimeSpan.FromSeconds(config.EndTimeRange));
        if (local.TimeOfDay >= start && local.TimeOfDay < end) return time;
        var moved = DateTime.SpecifyKind(local.Date + start + (local.TimeOfDay >= end ? TimeSpan.FromDays(1) : TimeSpan.Zero), DateTimeKind.Unspecified);
        // On the day when clocks go forward that hour does not exist.
        if (host.Zone.IsInvalidTime(moved)) moved += TimeSpan.FromHours(1);
        return new DateTimeOffset(moved, host.Zone.GetUtcOffset(moved)).ToUnixTimeSeconds();
    }
}
