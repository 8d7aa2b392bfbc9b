using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The ladder of a company type, under its name.</summary>
public sealed class LevelledBusinessDto
{
    [JsonProperty("levels")] public List<BusinessLevelDto> Levels { get; private set; } = [];
}

/// <summary>One step. Money is in whole dollars, times are in seconds.</summary>
public sealed class BusinessLevelDto
{
    [JsonProperty("profit")] private double m_Profit = 0;
    [JsonProperty("upgrade_price")] private double m_UpgradePrice = 0;
    [JsonProperty("capitalization")] private double m_Capitalization = 0;

    /// <summary>Cents an hour.</summary>
    [JsonIgnore] public BigInteger Profit => new(m_Profit * 100);
    /// <summary>To the next level.</summary>
    [JsonIgnore] public BigInteger UpgradePrice => new(m_UpgradePrice * 100);
    [JsonIgnore] public BigInteger Capitalization => new(m_Capitalization * 100);
    [JsonProperty("upgrade_time")] public int UpgradeTime { get; private set; }
}
