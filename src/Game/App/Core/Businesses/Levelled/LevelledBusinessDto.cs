using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The ladder of a company type, under its name.</summary>
public sealed class LevelledBusinessDto
{
    [JsonProperty("levels")] public List<BusinessLevelDto> Levels { get; private set; } = [];
}

/// <summary>Level of the ladder. Times are in seconds.</summary>
public sealed class BusinessLevelDto
{
    /// <summary>Cents an hour.</summary>
    [JsonProperty("profit"), JsonConverter(typeof(DollarsConverter))] public BigInteger Profit { get; private set; }
    /// <summary>The price of the way to the next level.</summary>
    [JsonProperty("upgrade_price"), JsonConverter(typeof(DollarsConverter))] public BigInteger UpgradePrice { get; private set; }
    [JsonProperty("capitalization"), JsonConverter(typeof(DollarsConverter))] public BigInteger Capitalization { get; private set; }
    [JsonProperty("upgrade_time")] public int UpgradeTime { get; private set; }
}
