using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// The configuration "CinemaUpgradesConfig".
public sealed class CinemaUpgradesDto
{
    [JsonProperty("upgrades")] public CinemaUpgradeDto[] Upgrades { get; private set; } = [];
}

/// More places. Each can be bought again and again.
public sealed class CinemaUpgradeDto
{
    [JsonProperty("count")] public int Count { get; private set; }
    /// In whole dollars.
    [JsonProperty("price")] public long Price { get; private set; }
    [JsonProperty("time")] public long Time { get; private set; }

    public BigInteger PriceInCents => new BigInteger(Price) * 100;
}
