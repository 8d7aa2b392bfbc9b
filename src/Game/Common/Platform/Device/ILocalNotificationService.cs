namespace Common.Platform;

/// Speaks to the player through the system while the game cannot be seen.
public interface ILocalNotificationService
{
    bool IsPermissionGranted { get; }
    void RequestPermission();
    bool Initialize(string channel, string description);
    int Schedule(string title, string text, DateTimeOffset when);
    /// What is planned and what is shown.
    void CancelAll();
}
