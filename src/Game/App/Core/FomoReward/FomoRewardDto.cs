using Newtonsoft.Json;

namespace App.Core.FomoReward;

/// <summary>The configuration "FomoRewardConfig".</summary>
public sealed class FomoRewardDto
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    /// <summary>Seconds without an offer.</summary>
    [JsonProperty("interval")] public long Interval { get; private set; }
    /// <summary>Seconds that an offer stays.</summary>
    [JsonProperty("duration")] public long Duration { get; private set; }
    [JsonProperty("order")] public List<string> Order { get; private set; } = [];

    public bool HasOffers => Order.Count > 0 && Interval + Duration > 0;
}
