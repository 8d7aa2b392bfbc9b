using Newtonsoft.Json;

namespace Common.Advertisement.Dto;

/// <summary>How long the player is left alone, in seconds.</summary>
public sealed class InterstitialBalance
{
    public static InterstitialBalance Default() => new() { StartDelay = 150, InterstitialsCooldown = [60] };

    /// <summary>Before the first interstitial.</summary>
    [JsonProperty("start_delay")] public int StartDelay { get; set; }
    /// <summary>After the first one.</summary>
    [JsonProperty("second_delay")] public int SecondDelay { get; set; }
    /// <summary>After a rewarded video.</summary>
    [JsonProperty("after_reward_delay")] public int AfterRewardDelay { get; set; }
    /// <summary>After the second and all later ones, in turn.</summary>
    [JsonProperty("interstitials_cooldown")] public List<int> InterstitialsCooldown { get; set; } = [];

    public override string ToString() =>
        string.Join("\n", InterstitialsCooldown.Select((seconds, i) => $"Interstitial cooldown #{i + 1}: {seconds}").Prepend($"Start delay: {StartDelay}"));
}
