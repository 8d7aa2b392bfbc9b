using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// What is saved of a mine. Stocks are in hundredths.
[SavedName("MiningData"), JsonObject(MemberSerialization.Fields)]
public sealed class MiningData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    /// From 1.
    public int Level { get; set; } = 1;
    [field: JsonProperty("m_UpgradeInProgress")] public bool IsUpgrading { get; set; }
    public long UpgradeEndDate { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public BigInteger Capitalization { get; set; }
    public BigInteger Diamonds { get; set; }
    public BigInteger Gold { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];
    /// Its first stock is still to come.
    public bool IsNewData { get; set; } = true;

    public override string GetCategory() => Mining.FeatureName;
}
