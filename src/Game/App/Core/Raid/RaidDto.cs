using Newtonsoft.Json;

namespace App.Core.Raid;

/// <summary>The configuration "Raid Config". Times are in seconds.</summary>
public sealed class RaidDto
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    /// <summary>Level at which raids begin, counted from 1 as the player sees it.</summary>
    [JsonProperty("clicker_level")] public int ClickerLevel { get; private set; }
    [JsonProperty("tutorial_enabled")] public bool TutorialEnabled { get; private set; }
    [JsonProperty("max_lawsuit_value")] public long MaxLawsuitValue { get; private set; }
    [JsonProperty("max_insurance_value")] public long MaxInsuranceValue { get; private set; }
    /// <summary>Chance in percent that a rival is insured.</summary>
    [JsonProperty("enemy_insurance_chance")] public int EnemyInsuranceChance { get; private set; }
    /// <summary>Time from a raid until the income stops.</summary>
    [JsonProperty("wait_lock_income_duration")] public long WaitLockIncomeDuration { get; private set; }
    /// <summary>Bounds of a raid's time after a full hour.</summary>
    [JsonProperty("raid_min_interval")] public long RaidMinInterval { get; private set; }
    [JsonProperty("raid_max_interval")] public long RaidMaxInterval { get; private set; }
    [JsonProperty("debug_enabled")] public bool DebugEnabled { get; private set; }
    /// <summary>Bounds of a fine as shares of the hourly income.</summary>
    [JsonProperty("min_fine_coefficient")] public double MinFineCoefficient { get; private set; }
    [JsonProperty("max_fine_coefficient")] public double MaxFineCoefficient { get; private set; }
}

/// <summary>The configuration "Raid Names": what rivals are called.</summary>
public sealed class RaidNamesDto
{
    [JsonProperty("first_names")] public List<string> FirstNames { get; private set; } = [];
    [JsonProperty("second_names")] public List<string> SecondNames { get; private set; } = [];
    [JsonProperty("nicknames")] public List<string> Nicknames { get; private set; } = [];
}
