using Newtonsoft.Json;

namespace Common.Advertisement.Dto;

/// How long the player is left alone, in seconds.
public sealed class InterstitialBalance
{
    public static InterstitialBalance Default() => new() { StartDelay = 150, InterstitialsCooldown = [60] };

    /// Before the first interstitial.
    [JsonProperty("start_delay")] public int StartDelay { get; set; }
    /// After the first one.
    [JsonProperty("second_delay")] public int SecondDelay { get; set; }
    /// After a rewarded video.
    [JsonProperty("after_reward_delay")] public int AfterRewardDelay { get; set; }
    /// After the second and all later ones, in turn.
    [JsonProperty("interstitials_cooldown")] public List<int> InterstitialsCooldown { get; set; } = [];

    public override string ToString() =>
        string.Join("\n", InterstitialsCooldown.Select((seconds, i) => $"Interstitial cooldown #{i + 1}: {seconds}").Prepend($"Start delay: {StartDelay}"));
}
