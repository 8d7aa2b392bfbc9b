using Newtonsoft.Json;

namespace App.Core.SkipIt;

/// <summary>The configuration "SkipItFreeConfig": when the free tickets come.</summary>
public sealed class SkipItFreeDto
{
    /// <summary>Level as the player sees it, from 1 on.</summary>
    [JsonProperty("clicker_level")] public int ClickerLevel { get; private set; }
    [JsonProperty("reward_ad_count")] public int RewardAdCount { get; private set; }
}
