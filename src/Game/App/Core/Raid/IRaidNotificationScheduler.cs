namespace App.Core.Raid;

/// <summary>For the notification about lawsuits, while the player is away.</summary>
public interface IRaidNotificationScheduler
{
    /// <summary>When lawsuits are restored next, in Unix seconds; nothing while none is missing.</summary>
    Result<long> GetNextRestoreDate();
}
