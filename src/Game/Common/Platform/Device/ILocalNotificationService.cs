namespace Common.Platform;

/// <summary>Speaks to the player through the system while the game cannot be seen.</summary>
public interface ILocalNotificationService
{
    bool IsPermissionGranted { get; }
    void RequestPermission();
    bool Initialize(string channel, string description);
    /// <summary>Icons are names of the package's own pictures. Answers a number of its own.</summary>
    int Schedule(string title, string text, string smallIcon, string largeIcon, DateTimeOffset when);
    void CancelScheduled();
    /// <summary>Cancels what is planned, and takes back what is shown.</summary>
    void CancelAll();
}
