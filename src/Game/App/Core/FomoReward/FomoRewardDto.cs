using Newtonsoft.Json;

namespace App.Core.FomoReward;

/// The configuration "FomoRewardConfig".
public sealed class FomoRewardDto
{
    [JsonProperty("enabled")] public bool Enabled { get; private set; }
    /// Seconds without an offer.
    [JsonProperty("interval")] public long Interval { get; private set; }
    /// Seconds that an offer stays.
    [JsonProperty("duration")] public long Duration { get; private set; }
    [JsonProperty("order")] public List<string> Order { get; private set; } = [];

    public bool HasOffers => Order.Count > 0 && Interval + Duration > 0;
}
