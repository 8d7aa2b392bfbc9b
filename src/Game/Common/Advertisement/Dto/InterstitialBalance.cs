using Newtonsoft.Json;

namespace Common.Advertisement.Dto;

/// <summary>How long the player is left alone, in seconds.</summary>
public sealed class InterstitialBalance
{
    public static InterstitialBalance Default() => new() { StartDelay = 150, InterstitialsCooldown = [60] };

    /// <summary>Rest before the first interstitial.</summary>
    [JsonProperty("start_delay")] public int StartDelay { get; set; }
    /// <summary>Rest after the first one.</summary>
    [JsonProperty("second_delay")] public int SecondDelay { get; set; }
    /// <summary>Rest after a rewarded video.</summary>
    [JsonProperty("after_reward_delay")] public int AfterRewardDelay { get; set; }
    /// <summary>Rests after the second and all later ones, in turn.</summary>
    [JsonProperty("interstitials_cooldown")] public List<int> InterstitialsCooldown { get; set; } = [];

    public override string ToString() =>
        string.Join("\n", InterstitialsCooldown.Select((seconds, i) => $"Interstitial cooldown #{i + 1}: {seconds}").Prepend($"Start delay: {StartDelay}"));
}
