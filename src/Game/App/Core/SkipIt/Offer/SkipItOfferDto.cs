using App.Core.Offers;
using Newtonsoft.Json;

namespace App.Core.SkipIt;

/// <summary>The configuration "SkipItOfferConfig": how often tickets are offered.</summary>
public sealed class SkipItOfferDto
{
    [JsonProperty("cooldowns")] private readonly List<int> m_Cooldowns = [];
    [JsonProperty("start_loop_index")] private readonly int m_StartLoopIndex = 0;
    /// <summary>Places whose breaks bring no offer.</summary>
    [JsonProperty("skip_places")] public List<string> SkipPlaces { get; private set; } = [];

    public long? GetCooldown(int showings) => OfferCooldowns.After(showings, m_Cooldowns, m_StartLoopIndex);
}
