namespace App.Core.Raid.Bots;

/// What the player is told while he is away: insurance.
public interface IRaidBotNotificationScheduler
{
    /// The last raid that insurance will cover, in Unix seconds.
    Result<long> GetLastInsuranceRaidDate();
}
