namespace App.Core.Raid;

/// <summary>Source of the notification about lawsuits.</summary>
public interface IRaidNotificationScheduler
{
    /// <summary>Next restore in Unix seconds; none while no lawsuit is missing.</summary>
    Result<long> GetNextRestoreDate();
}
