using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Configuration "CinemaUpgradesConfig".</summary>
public sealed class CinemaUpgradesDto
{
    [JsonProperty("upgrades")] public CinemaUpgradeDto[] Upgrades { get; private set; } = [];
}

/// <summary>Further places for staff.</summary>
public sealed class CinemaUpgradeDto
{
    [JsonProperty("count")] public int Count { get; private set; }
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    [JsonProperty("time")] public long Time { get; private set; }
}
