using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Saved record of a mine. Stocks are in hundredths.</summary>
[SavedName("MiningData"), JsonObject(MemberSerialization.Fields)]
public sealed class MiningData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    /// <summary>Counted from 1.</summary>
    public int Level { get; set; } = 1;
    [field: JsonProperty("m_UpgradeInProgress")] public bool IsUpgrading { get; set; }
    public long UpgradeEndDate { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public BigInteger Capitalization { get; set; }
    public BigInteger Diamonds { get; set; }
    public BigInteger Gold { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];
    /// <summary>The mine's first stock is still to come.</summary>
    public bool IsNewData { get; set; } = true;

    public override string GetCategory() => Mining.FeatureName;
}
