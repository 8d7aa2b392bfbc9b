namespace App.Core.Notifications;

/// <summary>Remembers when notifications came and when they were due, so that the next one keeps its distance.</summary>
public sealed class NotificationsDataController(NotificationsDto config, IHost host)
{
    /// <summary>Shown within the last cooldown, or planned now: when the reason came, and when the notification did or will.</summary>
    private readonly SortedDictionary<long, long> m_Pushes = [];

    private long Now => host.UtcNow.ToUnixTimeSeconds();

    /// <summary>Moment of the last planned notification; 0 when there is none.</summary>
    public long LatestPlanned => m_Pushes.Count == 0 ? 0 : m_Pushes.Values.Max();

    /// <summary>Remembers a notification. Of several that are due together the first one counts.</summary>
    public void Add(long original, long planned) => m_Pushes.TryAdd(original, planned);

    public void Load(NotificationsData data)
    {
        m_Pushes.Clear();
        foreach (var push in data.CachedNotifications) Add(push.OriginalTimeUnix, push.PlannedTimeUnix);
        DropOutdated();
        Tell("loaded push list", "no push to load");
    }

    public void Save(NotificationsData data)
    {
        data.CachedNotifications = [.. m_Pushes.Select(push => new PushData(push.Key, push.Value))];
        Tell("push list to save", "no push to save");
    }

    /// <summary>Forgets what was never shown, and what is long past.</summary>
    public void DropOutdated()
    {
        foreach (var (original, planned) in m_Pushes.ToArray())
            if (planned >= Now || original >= Now || planned + config.Cooldown < Now) m_Pushes.Remove(original);
    }

    private void Tell(string list, string nothing)
    {
        var lines = string.Join("\n", m_Pushes.Select((push, i) => $"{i + 1}: Original: {Date(push.Key)} | Planned: {Date(push.Value)}"));
        Log.Info(null, "NotificationDataController - " + (lines == "" ? nothing : $"{list}:\nUTC Time Now: {host.UtcNow:u}\n{lines}"));
    }

    private static string Date(long time) => $"{DateTimeOffset.FromUnixTimeSeconds(time):u}";
}
