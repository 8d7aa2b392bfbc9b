using Common.Platform;

namespace Game.Tests;

/// <summary>A notification service in one of its moods.</summary>
internal sealed class UnwillingNotifications : ILocalNotificationService
{
    public bool IsPermissionGranted { get; set; } = true;
    public bool Works { get; init; } = true;
    public int Questions { get; private set; }
    public int Planned { get; private set; }

    public void RequestPermission() => Questions++;
    public bool Initialize(string channel, string description) => Works;
    public int Schedule(string title, string text, string smallIcon, string largeIcon, DateTimeOffset when)
    {
        Planned++;
        throw new InvalidOperationException("the service is gone");
    }
    public void CancelScheduled() { }
    public void CancelAll() { }
}
