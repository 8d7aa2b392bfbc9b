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
    /// <summary>Name, and the key of its text.</summary>
    [JsonProperty("name")] public string Name { get; private set; } = "";
    /// <summary>Price in whole dollars.</summary>
    [JsonProperty("profit")] public double Profit { get; private set; }
    [JsonProperty("time")] public long Time { get; private set; }

    /// <summary>Price in cents.</summary>
    public BigInteger Price => new(Profit * 100);
}

/// <summary>Prices of gems.</summary>
public sealed class JewelryResourcesDto
{
    [JsonProperty("resources")] public ResourceDto[] Resources { get; private set; } = [];

    /// <summary>Price in cents; whole dollars are charged.</summary>
    public BigInteger PriceOf(string key) => Find(key) is { } found ? found.Price / 100 * 100 : 0;
    public BigInteger CostOf(ProjectDto jewel) => jewel.Resources.Aggregate(BigInteger.Zero, (sum, gem) => sum + PriceOf(gem.Key) * gem.Value);
    public Sprite? GetResourceIcon(string key) => Find(key) is { } found ? AssetCatalog.Picture(found.IconName) : null;
    private ResourceDto? Find(string key) => Array.Find(Resources, resource => resource.Key == key);
}

public sealed class ResourceDto
{
    [JsonProperty("key")] public string Key { get; private set; } = "";
    [JsonProperty("price"), JsonConverter(typeof(DollarsConverter))] public BigInteger Price { get; private set; }
    [JsonProperty("icon_name")] public string IconName { get; private set; } = "";
}
