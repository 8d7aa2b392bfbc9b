namespace App.Core.Raid.Bots;

/// <summary>What the player is told while he is away: insurance.</summary>
public interface IRaidBotNotificationScheduler
{
    /// <summary>The last raid that insurance will cover, in Unix seconds.</summary>
    Result<long> GetLastInsuranceRaidDate();
}
