using System.Numerics;
using Common.Serialization;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Investments.Estates;

/// <summary>All estates of the game, in the order in which they are listed.</summary>
public sealed class EstatesDto
{
    [JsonProperty("estates")] public List<EstateDto> Estates { get; private set; } = [];
    [JsonProperty("upgrades")] public List<EstateUpgradeDto> Upgrades { get; private set; } = [];
    [JsonProperty("countries")] public List<EstateCountryDto> Countries { get; private set; } = [];
}

public sealed class EstateDto
{
    [JsonProperty("id")] public string Id { get; private set; } = "";
    /// <summary>The sprite's name in the atlas of its country.</summary>
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    [JsonProperty("country")] public string Country { get; private set; } = "";
    [JsonProperty("city")] public string City { get; private set; } = "";
    [JsonProperty("position")] public Position Position { get; set; }
    [JsonProperty("upgrades")] public List<string> Upgrades { get; private set; } = [];
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }

    [JsonIgnore] public Sprite? IconSprite { get; set; }
}

public sealed class EstateUpgradeDto : IUsable
{
    [JsonProperty("id")] public string Id { get; private set; } = "";
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    /// <summary>The key of its text.</summary>
    [JsonProperty("description")] public string Description { get; private set; } = "";
    /// <summary>The estate's price divided by this is the upgrade's price.</summary>
    [JsonProperty("coefficient")] public double Coefficient { get; private set; }
    public bool IsUsable => Coefficient > 0;

    [JsonIgnore] public Sprite? IconSprite { get; set; }
}

public sealed class EstateCountryDto
{
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("localization_key")] public string LocalizationKey { get; private set; } = "";
    /// <summary>The name behind its cities, the same in every language.</summary>
    [JsonProperty("display_name")] public string DisplayName { get; private set; } = "";
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    /// <summary>The address of its map; a country may have none.</summary>
    [JsonProperty("map")] public string Map { get; private set; } = "";
    [JsonProperty("cities")] public List<EstateCityDto> Cities { get; private set; } = [];

    [JsonIgnore] public Sprite? IconSprite { get; set; }
}

public sealed record EstateCityDto([property: JsonProperty("name")] string Name, [property: JsonProperty("position")] Position Position);

/// <summary>A point of a map: (0, 0) is its lower left corner, (1, 1) its upper right one.</summary>
public readonly record struct Position([property: JsonProperty("x")] float X, [property: JsonProperty("y")] float Y)
{
    public static implicit operator Vector2(Position position) => new(position.X, position.Y);
}
