using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The stages of a merged business.</summary>
public sealed class StagedBusinessDto
{
    [JsonProperty("upgrades")] public StageDto[] Upgrades { get; private set; } = [];
    [JsonProperty("final_description")] public string FinalDescription { get; private set; } = "";
    /// <summary>A format for the name that the player gave it.</summary>
    [JsonProperty("final_title")] public string FinalTitle { get; private set; } = "";
}

/// <summary>Price and time are those of the way to the next stage. What it earns is that of an hour.</summary>
public sealed class StageDto
{
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("description")] public string Description { get; private set; } = "";
    [JsonProperty("upgrade_price"), JsonConverter(typeof(DollarsConverter))] public BigInteger UpgradePrice { get; private set; }
    [JsonProperty("upgrade_time")] public int UpgradeTime { get; private set; }
    [JsonProperty("profit"), JsonConverter(typeof(DollarsConverter))] public BigInteger Profit { get; private set; }
    [JsonProperty("capitalization"), JsonConverter(typeof(DollarsConverter))] public BigInteger Capitalization { get; private set; }
}
