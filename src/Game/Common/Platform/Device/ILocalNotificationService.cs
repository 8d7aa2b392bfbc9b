namespace Common.Platform;

/// <summary>Speaks to the player through the system while the game cannot be seen.</summary>
public interface ILocalNotificationService
{
    bool IsPermissionGranted { get; }
    void RequestPermission();
    bool Initialize(string channel, string description);
    int Schedule(string title, string text, DateTimeOffset when);
    /// <summary>What is planned and what is shown.</summary>
    void CancelAll();
}
