using System.Globalization;
using Common.Platform;

namespace App.Core.Notifications;

/// <summary>Hands notifications to the system.</summary>
public interface INotificationSender
{
    bool Initialize();
    bool IsInitialized();
    /// <summary>The system's number for it.</summary>
    int SendNotification(PushInfo push);
    void CancelAllScheduledNotifications();
    /// <summary>Cancels those that are shown as well.</summary>
    void CancelAllNotifications();
    bool IsNotificationsAccepted();
}

public sealed class AndroidNotificationSender(ILocalNotificationService service) : INotificationSender
{
    private const string SmallIcon = "icon_push", LargeIcon = "large_icon";

    private bool m_IsInitialized;

    public bool Initialize() => m_IsInitialized = service.Initialize(AppInfo.Identifier, $"{AppInfo.Identifier} Notifications");
    public bool IsInitialized() => m_IsInitialized;
    public bool IsNotificationsAccepted() => service.IsPermissionGranted;

    public int SendNotification(PushInfo push)
    {
        if (!CheckInitialized(nameof(SendNotification))) return -1;
        var planned = DateTimeOffset.FromUnixTimeSeconds(push.PlannedDateUnix);
        Log.Info(null, string.Create(CultureInfo.InvariantCulture, $"Android Notification send\nTitle: {push.Title}\nText: {push.Text}\n"
            + $"Original UTC date: {DateTimeOffset.FromUnixTimeSeconds(push.OriginalDateUnix):u}\nPlanned local date: {TimeZoneInfo.ConvertTime(planned, Runtime.Current.Host.Zone):yyyy-MM-dd HH:mm:ss}\n"));
        return service.Schedule(push.Title, push.Text, SmallIcon, push.LargeIcon == "" ? LargeIcon : push.LargeIcon, planned);
    }

    public void CancelAllScheduledNotifications()
    {
        if (CheckInitialized(nameof(CancelAllScheduledNotifications))) service.CancelScheduled();
    }

    public void CancelAllNotifications()
    {
        if (CheckInitialized(nameof(CancelAllNotifications))) service.CancelAll();
    }

    private bool CheckInitialized(string method)
    {
        if (!m_IsInitialized) Log.Error(this, $"In method {method}, AndroidNotificationSender was not Initialized");
        return m_IsInitialized;
    }
}
