using Newtonsoft.Json;

namespace App.Core.DailyBonus;

/// <summary>The configuration "DailyBonusJson": a reward for each day of each week.</summary>
public sealed class WeeksBonusDto
{
    /// <summary>Seconds after midnight at which the next day begins.</summary>
    [JsonProperty("time_to_update")] public int TimeToUpdate { get; set; }
    [JsonProperty("days_count")] public int DaysCount { get; set; }
    [JsonProperty("weeks_count")] public int WeeksCount { get; set; }
    [JsonProperty("weeks")] public List<DailyBonusDto> Weeks { get; set; } = [];
}

public sealed class DailyBonusDto
{
    [JsonProperty("week_number")] public int WeekNumber { get; set; }
    [JsonProperty("daily_rewards")] public List<DayBonusDto> DailyRewards { get; set; } = [];
}

public sealed class DayBonusDto
{
    [JsonProperty("day_number")] public int DayNumber { get; set; }
    /// <summary>"Soft" is paid as gold, "Hard" as diamonds.</summary>
    [JsonProperty("reward_category")] public string RewardCategory { get; set; } = "";
    /// <summary>A picture.</summary>
    [JsonProperty("reward_id")] public string RewardId { get; set; } = "";
    [JsonProperty("reward_value")] public long RewardValue { get; set; }
}
