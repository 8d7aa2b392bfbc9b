using Utils.Timer;

namespace App.Core.Notifications;

/// <summary>How businesses say that an upgrade is running. Times are the upgrade's end in Unix seconds.</summary>
public interface IBusinessNotificationsScheduler
{
    /// <summary>Plans the news that an upgrade has ended. Of several that end together the first one counts. `businessType` is the name of the kind.</summary>
    void ActivateUpgradeNotification(string businessType, long pushTimeUnix);
    void DeactivateUpgradeNotification(long pushTimeUnix);
}

/// <summary>Has a scheduler for each kind of notification that the configuration names.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class NotificationsConfigurator : Component, IBusinessNotificationsScheduler
{
    public const string Tag = "notifications_localization";

    private readonly List<INotificationsScheduler> m_Schedulers = [];
    private BusinessNotificationsScheduler? m_Businesses;

    public void Configure(NotificationsDto config)
    {
        if (config.Features.TryGetValue("absence", out var absence)) m_Schedulers.Add(new AbsenceNotificationsScheduler(absence, Runtime.Host));
        if (config.Features.TryGetValue("business_upgrade_completed", out var upgrades))
            m_Schedulers.Add(m_Businesses = new BusinessNotificationsScheduler(upgrades));
        if (config.Features.TryGetValue("raid", out var raid)) m_Schedulers.Add(new RaidNotificationsScheduler(raid));
    }

    public IEnumerable<PushInfo> GetNotifications() =>
        m_Schedulers.SelectMany(scheduler => scheduler.GetNotifications()).Where(push => TimeMaster.IsCredible(push.OriginalDateUnix));

    public void ActivateUpgradeNotification(string businessType, long pushTimeUnix) => m_Businesses?.Activate(businessType, pushTimeUnix);
    public void DeactivateUpgradeNotification(long pushTimeUnix) => m_Businesses?.Deactivate(pushTimeUnix);
}
