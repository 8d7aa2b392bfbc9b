using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// The ladder of a company type, under its name.
public sealed class LevelledBusinessDto
{
    [JsonProperty("levels")] public List<BusinessLevelDto> Levels { get; private set; } = [];
}

/// One step. Money is in whole dollars, times are in seconds.
public sealed class BusinessLevelDto
{
    [JsonProperty("profit")] private double m_Profit = 0;
    [JsonProperty("upgrade_price")] private double m_UpgradePrice = 0;
    [JsonProperty("capitalization")] private double m_Capitalization = 0;

    /// Cents an hour.
    [JsonIgnore] public BigInteger Profit => new(m_Profit * 100);
    /// To the next level.
    [JsonIgnore] public BigInteger UpgradePrice => new(m_UpgradePrice * 100);
    [JsonIgnore] public BigInteger Capitalization => new(m_Capitalization * 100);
    [JsonProperty("upgrade_time")] public int UpgradeTime { get; private set; }
}
