namespace App.Core.Raid.Bots;

public interface IRaidBotNotificationScheduler
{
    /// The last raid that insurance will cover, in Unix seconds.
    Result<long> GetLastInsuranceRaidDate();
}
