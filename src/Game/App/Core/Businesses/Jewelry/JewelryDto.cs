using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The jewels of a company type.</summary>
public sealed class JewelryDto
{
    [JsonProperty("projects")] public ProjectDto[] Projects { get; private set; } = [];
}

public sealed class ProjectDto
{
    [JsonProperty("resources")] public Dictionary<string, long> Resources { get; private set; } = [];
    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    /// <summary>Also the key of its text.</summary>
    [JsonProperty("name")] public string Name { get; private set; } = "";
    /// <summary>In whole dollars.</summary>
    [JsonProperty("profit")] public double Profit { get; private set; }
    [JsonProperty("time")] public long Time { get; private set; }

    /// <summary>What it is sold for, in cents.</summary>
    public BigInteger Price => new(Profit * 100);
}

/// <summary>What gems cost.</summary>
public sealed class JewelryResourcesDto
{
    [JsonProperty("resources")] public ResourceDto[] Resources { get; private set; } = [];

    /// <summary>In cents; whole dollars are charged.</summary>
    public BigInteger PriceOf(string key) => Array.Find(Resources, resource => resource.Key == key) is { } found ? found.Price / 100 * 100 : 0;
    public Sprite? GetResourceIcon(string key) => Array.Find(Resources, resource => resource.Key == key) is { } found ? AssetCatalog.Picture(found.IconName) : null;
}

public sealed class ResourceDto
{
    [JsonProperty("key")] public string Key { get; private set; } = "";
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    [JsonProperty("icon_name")] public string IconName { get; private set; } = "";
}
