namespace App.Core.Raid;

/// What the player is told while he is away: lawsuits.
public interface IRaidNotificationScheduler
{
    /// When lawsuits are restored next, in Unix seconds; nothing while none is missing.
    Result<long> GetNextRestoreDate();
}
