using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The stages of a merged business.</summary>
public sealed class StagedBusinessDto
{
    [JsonProperty("upgrades")] public StageDto[] Upgrades { get; private set; } = [];
    [JsonProperty("final_description")] public string FinalDescription { get; private set; } = "";
    /// <summary>With the name that the player gave it.</summary>
    [JsonProperty("final_title")] public string FinalTitle { get; private set; } = "";
}

/// <summary>Price and time are those of the way to the next stage. In whole dollars, an hour.</summary>
public sealed class StageDto
{
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("description")] public string Description { get; private set; } = "";
    [JsonProperty("upgrade_price")] public double UpgradePrice { get; private set; }
    [JsonProperty("upgrade_time")] public int UpgradeTime { get; private set; }
    [JsonProperty("profit")] public double Profit { get; private set; }
    [JsonProperty("capitalization")] public double Capitalization { get; private set; }

    public BigInteger PriceInCents => new(UpgradePrice * 100);
    public BigInteger ProfitInCents => new(Profit * 100);
    public BigInteger CapitalizationInCents => new(Capitalization * 100);
}
