using System.Numerics;
using Newtonsoft.Json;
using SkiaSharp;

namespace App.Core.Businesses;

public sealed class RentalCarsDto { [JsonProperty("cars")] public VehicleDto[] Cars { get; private set; } = []; }
public sealed class BoatsDto { [JsonProperty("boats")] public VehicleDto[] Boats { get; private set; } = []; }
public sealed class FleetUpgradesDto { [JsonProperty("upgrades")] public FleetUpgradeDto[] Upgrades { get; private set; } = []; }

/// A model to buy. Saved vehicles find it by its name.
public sealed class VehicleDto
{
    [JsonProperty("icon")] private string? m_Icon = null;
    [JsonProperty("price")] private float m_Price = 0;
    [JsonProperty("income")] private float m_Income = 0;

    [JsonProperty("name")] public string Name { get; private set; } = "";
    /// Of a ship: the key of its text.
    [JsonProperty("type")] public string Type { get; private set; } = "";
    /// What it drives in its whole life, in km.
    [JsonProperty("durability")] public long Durability { get; private set; }
    /// In seconds.
    [JsonProperty("lifetime")] public int Lifetime { get; private set; }

    /// Behind it: the dearer, the warmer.
    [JsonIgnore] public SKColor Light { get; set; } = Look.Blue;
    [JsonIgnore] public BigInteger Price => new(m_Price * 100f);
    /// An hour.
    [JsonIgnore] public BigInteger Income => new(m_Income * 100f);
    [JsonIgnore] public Sprite? Picture => m_Icon == null ? null : AssetCatalog.Picture(m_Icon);
}

/// More places for vehicles. It can be bought again and again.
public sealed class FleetUpgradeDto
{
    [JsonProperty("icon")] private string? m_Icon = null;
    [JsonProperty("price")] private long m_Price = 0;

    [JsonProperty("count")] public int Count { get; private set; }
    /// In seconds.
    [JsonProperty("time")] public long Time { get; private set; }

    [JsonIgnore] public BigInteger Price => new BigInteger(m_Price) * 100;
    [JsonIgnore] public Sprite? Picture => m_Icon == null ? null : AssetCatalog.Picture(m_Icon);
}
