namespace App.Core.Notifications;

/// <summary>Puts notifications into the hours of the day in which they may come, and apart from each other.</summary>
public sealed class NotificationsPlan(NotificationsDto config, IHost host)
{
    /// <summary>Shown within the last cooldown, or planned now: when the reason came, and when the notification did or will.</summary>
    private readonly SortedDictionary<long, long> m_Pushes = [];

    private long Now => host.UtcNow.ToUnixTimeSeconds();

    public void Load(NotificationsData data)
    {
        m_Pushes.Clear();
        foreach (var push in data.CachedNotifications) m_Pushes.TryAdd(push.OriginalTimeUnix, push.PlannedTimeUnix);
        DropOutdated();
        Tell("loaded push list", "no push to load");
    }

    public void Save(NotificationsData data)
    {
        data.CachedNotifications = [.. m_Pushes.Select(push => new PushData(push.Key, push.Value))];
        Tell("push list to save", "no push to save");
    }

    private void Tell(string list, string nothing)
    {
        var lines = string.Join("\n", m_Pushes.Select((push, i) => $"{i + 1}: Original: {Date(push.Key)} | Planned: {Date(push.Value)}"));
        Log.Info(null, "NotificationDataController - " + (lines == "" ? nothing : $"{list}:\nUTC Time Now: {host.UtcNow:u}\n{lines}"));
    }

    private static string Date(long time) => $"{DateTimeOffset.FromUnixTimeSeconds(time):u}";

    /// <summary>Gives each notification its time, the important kinds first; answers them in the order of these times.</summary>
    public List<PushInfo> Arrange(IEnumerable<PushInfo> pushes)
    {
        DropOutdated();
        var last = m_Pushes.Count == 0 ? 0 : m_Pushes.Values.Max();
        var arranged = pushes.OrderBy(push => push.PriorityIndex).ThenBy(push => push.PlannedDateUnix).ToList();
        foreach (var push in arranged)
        {
            last = push.PlannedDateUnix = MoveIntoDay(Math.Max(push.OriginalDateUnix, last + config.Cooldown));
            m_Pushes.TryAdd(push.OriginalDateUnix, last);
        }
        return [.. arranged.OrderBy(push => push.PlannedDateUnix)];
    }

    /// <summary>What is still to come was never shown, and what is long past keeps nobody waiting.</summary>
    private void DropOutdated()
    {
        foreach (var (original, planned) in m_Pushes.ToArray())
            if (planned >= Now || original >= Now || planned + config.Cooldown < Now) m_Pushes.Remove(original);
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
