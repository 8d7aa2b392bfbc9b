namespace App.Core.Raid;

public interface IRaidNotificationScheduler
{
    /// When lawsuits are restored next, in Unix seconds; nothing while none is missing.
    Result<long> GetNextRestoreDate();
}
