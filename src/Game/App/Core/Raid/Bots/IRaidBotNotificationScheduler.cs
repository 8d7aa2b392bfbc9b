namespace App.Core.Raid.Bots;

/// <summary>Source of the notification about insurance.</summary>
public interface IRaidBotNotificationScheduler
{
    /// <summary>The last raid that insurance will cover, in Unix seconds.</summary>
    Result<long> GetLastInsuranceRaidDate();
}
