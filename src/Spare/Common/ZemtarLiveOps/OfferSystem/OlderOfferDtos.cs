using Newtonsoft.Json;

namespace Common.ZemtarLiveOps.OfferSystem;

/// <summary>An older list of offers, with one pause between all of them.</summary>
public sealed class OffersLiveOpsDto
{
    [JsonProperty("time_between_offers")] public int TimeBetweenOffers { get; private set; }
    [JsonProperty("offers")] public List<OfferConfig> Offers { get; private set; } = [];
}

public sealed class OfferConfig
{
    [JsonProperty("key")] public string Key { get; private set; } = "";
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    [JsonProperty("priority")] public int Priority { get; private set; }
    [JsonProperty("duration")] public int Duration { get; private set; }
    [JsonProperty("cooldown")] public int Cooldown { get; private set; }
}

/// <summary>The number of interstitials, and the pause, after which the offer against them was shown.</summary>
public sealed class NoAdsShowInfo
{
    [JsonProperty("id")] public int Id { get; private set; }
    [JsonProperty("InterstitialsCount")] public int InterstitialsCount { get; private set; }
    [JsonProperty("CooldownTime")] public int CooldownTime { get; private set; }
}
