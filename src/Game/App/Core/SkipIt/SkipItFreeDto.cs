using Newtonsoft.Json;

namespace App.Core.SkipIt;

/// The configuration "SkipItFreeConfig": when the free tickets come.
public sealed class SkipItFreeDto
{
    /// As the player sees it.
    [JsonProperty("clicker_level")] public int ClickerLevel { get; private set; }
    [JsonProperty("reward_ad_count")] public int RewardAdCount { get; private set; }
}
