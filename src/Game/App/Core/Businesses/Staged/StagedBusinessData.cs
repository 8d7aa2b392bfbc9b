using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The saved record of a merged business, of any of the three kinds.</summary>
[SavedName("StagedBusinessData"), JsonObject(MemberSerialization.Fields)]
public sealed class StagedBusinessData(string category, string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    private readonly string m_Category = category;

    /// <summary>The current stage, counted from 0.</summary>
    public int CurrentStage { get; set; }
    public long UpgradeEndDate { get; set; }
    [field: JsonProperty("m_UpgradeInProgress")] public bool IsUpgrading { get; set; }
    /// <summary>The running upgrade was sped up.</summary>
    public bool UpgradeBoosted { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];

    public override string GetCategory() => m_Category;
}
