using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;
using SkiaSharp;

namespace App.Core.Businesses;

public sealed class RentalCarsDto { [JsonProperty("cars")] public VehicleDto[] Cars { get; private set; } = []; }
public sealed class BoatsDto { [JsonProperty("boats")] public VehicleDto[] Boats { get; private set; } = []; }
public sealed class FleetUpgradesDto { [JsonProperty("upgrades")] public FleetUpgradeDto[] Upgrades { get; private set; } = []; }

/// <summary>A model to buy. Saved vehicles find it by its name.</summary>
public sealed class VehicleDto
{
    [JsonProperty("icon")] private string? m_Icon = null;

    [JsonProperty("name")] public string Name { get; private set; } = "";
    /// <summary>Type of a ship, and the key of its text.</summary>
    [JsonProperty("type")] public string Type { get; private set; } = "";
    /// <summary>Km that it drives in its whole life.</summary>
    [JsonProperty("durability")] public long Durability { get; private set; }
    /// <summary>Seconds.</summary>
    [JsonProperty("lifetime")] public int Lifetime { get; private set; }

    /// <summary>Light behind the vehicle: the dearer, the warmer.</summary>
    [JsonIgnore] public SKColor Light { get; set; } = Look.Blue;
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    /// <summary>An hour.</summary>
    [JsonProperty("income"), JsonConverter(typeof(DollarsConverter))] public BigInteger Income { get; private set; }
    [JsonIgnore] public Sprite? Picture => m_Icon == null ? null : AssetCatalog.Picture(m_Icon);
}

/// <summary>Further places for vehicles. They can be bought again and again.</summary>
public sealed class FleetUpgradeDto
{
    [JsonProperty("icon")] private string? m_Icon = null;

    [JsonProperty("count")] public int Count { get; private set; }
    /// <summary>Seconds.</summary>
    [JsonProperty("time")] public long Time { get; private set; }

    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    [JsonIgnore] public Sprite? Picture => m_Icon == null ? null : AssetCatalog.Picture(m_Icon);
}
