namespace App.Core.Raid.Bots;

/// <summary>For the notification about insurance, while the player is away.</summary>
public interface IRaidBotNotificationScheduler
{
    /// <summary>The last raid that insurance will cover, in Unix seconds.</summary>
    Result<long> GetLastInsuranceRaidDate();
}
