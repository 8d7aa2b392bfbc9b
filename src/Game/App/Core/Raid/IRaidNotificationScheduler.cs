namespace App.Core.Raid;

/// <summary>What the player is told while he is away: lawsuits.</summary>
public interface IRaidNotificationScheduler
{
    /// <summary>When lawsuits are restored next, in Unix seconds; nothing while none is missing.</summary>
    Result<long> GetNextRestoreDate();
}
