using App.Core.Raid;
using App.Core.Raid.Bots;
using Utils.Timer;

namespace App.Core.Notifications;

/// <summary>How businesses say that an upgrade is running.</summary>
public interface IBusinessNotificationsScheduler
{
    /// <summary>
    /// `business` is the name that the player gave it, the time is the upgrade's end in Unix seconds. Of several that end together the first one is told.
    /// </summary>
    void ActivateUpgradeNotification(string business, long pushTimeUnix);
    void DeactivateUpgradeNotification(string business, long pushTimeUnix);
}

/// <summary>Knows the reasons for which the game may call the player back.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class NotificationsConfigurator : Component, IBusinessNotificationsScheduler
{
    private const string Tag = "notifications_localization", RaidTag = "raid";

    /// <summary>The businesses whose upgrades end at a time.</summary>
    private readonly SortedDictionary<long, List<string>> m_Upgrades = [];
    private NotificationsFeatureDto? m_Absence, m_UpgradeCompleted, m_Raid;

    public void Configure(NotificationsDto config)
    {
        m_Absence = config.Features.GetValueOrDefault("absence");
        m_UpgradeCompleted = config.Features.GetValueOrDefault("business_upgrade_completed");
        m_Raid = config.Features.GetValueOrDefault("raid");
    }

    public IEnumerable<PushInfo> GetNotifications() =>
        GetAbsence().Concat(GetUpgrades()).Concat(GetRaids()).Where(push => TimeMaster.IsCredible(push.OriginalDateUnix));

    public void ActivateUpgradeNotification(string business, long pushTimeUnix)
    {
        if (!m_Upgrades.TryGetValue(pushTimeUnix, out var businesses)) m_Upgrades[pushTimeUnix] = businesses = [];
        businesses.Add(business);
    }

    public void DeactivateUpgradeNotification(string business, long pushTimeUnix)
    {
        if (!m_Upgrades.TryGetValue(pushTimeUnix, out var businesses)) return;
        businesses.Remove(business);
        if (businesses.Count == 0) m_Upgrades.Remove(pushTimeUnix);
    }

    private IEnumerable<PushInfo> GetUpgrades() => m_UpgradeCompleted == null ? [] :
        from upgrade in m_Upgrades
        from push in m_UpgradeCompleted.PushNotifications
        select new PushInfo
        {
            Title = TranslationManager.TranslateRaw(push.Title, Tag),
            Text = TranslationManager.Format(push.Description, Tag, upgrade.Value[0]),
            OriginalDateUnix = upgrade.Key,
            PriorityIndex = m_UpgradeCompleted.Priority,
        };

    private IEnumerable<PushInfo> GetAbsence() => m_Absence == null ? [] : m_Absence.PushNotifications.Select(push => new PushInfo
    {
        Title = TranslationManager.TranslateRaw(push.Title, Tag),
        Text = TranslationManager.TranslateRaw(push.Description, Tag),
        OriginalDateUnix = Runtime.Host.UtcNow.ToUnixTimeSeconds() + push.Interval,
        PriorityIndex = m_Absence.Priority,
        RepeatInterval = TimeSpan.FromSeconds(push.Interval),
        CountRepeats = push.RepeatsCount,
    });

    private IEnumerable<PushInfo> GetRaids()
    {
        if (m_Raid == null) yield break;
        if (Ask<IRaidBotNotificationScheduler>(bots => bots.GetLastInsuranceRaidDate()) is { IsExist: true } insurance
            && GetRaid("raid/push_text1", insurance.Object) is { } ends) yield return ends;
        if (Ask<IRaidNotificationScheduler>(raids => raids.GetNextRestoreDate()) is { IsExist: true } lawsuits
            && GetRaid("raid/push_text3", lawsuits.Object) is { } restored) yield return restored;
    }

    private static Result<long> Ask<T>(Func<T, Result<long>> question) where T : class =>
        ApplicationContext.GetContext()?.GetBeansByInterface<T>() is [var source, ..] ? question(source) : default;

    private PushInfo? GetRaid(string title, long time)
    {
        if (m_Raid!.PushNotifications.Find(push => push.Title == title) is { } push)
            return new PushInfo
            {
                Title = TranslationManager.TranslateRaw(push.Title, RaidTag),
                Text = TranslationManager.TranslateRaw(push.Description, RaidTag),
                OriginalDateUnix = time,
                PriorityIndex = m_Raid.Priority,
            };
        Log.Error(this, $"there is no notification {title}");
        return null;
    }
}
