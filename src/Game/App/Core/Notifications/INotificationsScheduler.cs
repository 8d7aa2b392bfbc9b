using App.Core.Raid;
using App.Core.Raid.Bots;

namespace App.Core.Notifications;

/// <summary>Knows one kind of reasons to call the player back.</summary>
public interface INotificationsScheduler
{
    IEnumerable<PushInfo> GetNotifications();
}

/// <summary>Tells players who have been away for a while.</summary>
public sealed class AbsenceNotificationsScheduler(NotificationsFeatureDto feature, IHost host) : INotificationsScheduler
{
    public IEnumerable<PushInfo> GetNotifications() => feature.PushNotifications.Select(push =>
        PushInfo.Of(push, NotificationsConfigurator.Tag, feature.Priority, host.UtcNow.ToUnixTimeSeconds() + push.Interval) with
        {
            RepeatInterval = TimeSpan.FromSeconds(push.Interval),
            CountRepeats = push.RepeatsCount,
        });
}

/// <summary>Tells of upgrades that ended while nobody looked.</summary>
public sealed class BusinessNotificationsScheduler(NotificationsFeatureDto feature) : INotificationsScheduler
{
    /// <summary>The notifications of each upgrade, by its end.</summary>
    private readonly SortedDictionary<long, List<PushInfo>> m_Pushes = [];

    public IEnumerable<PushInfo> GetNotifications() => m_Pushes.Values.SelectMany(pushes => pushes);

    public void Activate(string businessType, long end) =>
        m_Pushes.TryAdd(end,
            feature.PushNotifications.ConvertAll(push => PushInfo.Of(push, NotificationsConfigurator.Tag, feature.Priority, end, businessType)));

    public void Deactivate(long end) => m_Pushes.Remove(end);
}

/// <summary>Tells of an insurance that runs out, and of lawsuits that are there again.</summary>
public sealed class RaidNotificationsScheduler(NotificationsFeatureDto feature) : INotificationsScheduler
{
    private const string Tag = "raid";

    public IEnumerable<PushInfo> GetNotifications() =>
        new[]
        {
            Make("raid/push_text1", Ask<IRaidBotNotificationScheduler>(bots => bots.GetLastInsuranceRaidDate())),
            Make("raid/push_text3", Ask<IRaidNotificationScheduler>(raids => raids.GetNextRestoreDate())),
        }.OfType<PushInfo>();

    private static Result<long> Ask<T>(Func<T, Result<long>> question) where T : class =>
        ApplicationContext.GetContext()?.GetBeansByInterface<T>() is [var source, ..] ? question(source) : default;

    private PushInfo? Make(string title, Result<long> date)
    {
        if (!date.IsExist) return null;
        if (feature.PushNotifications.Find(push => push.Title == title) is { } push) return PushInfo.Of(push, Tag, feature.Priority, date.Object);
        Log.Error(this, $"there is no notification {title}");
        return null;
    }
}
