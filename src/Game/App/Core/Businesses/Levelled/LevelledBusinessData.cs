using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The saved record of a business that climbs a ladder of levels.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class LevelledBusinessData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    /// <summary>Index into the levels.</summary>
    public int Level { get; set; }
    [field: JsonProperty("m_UpgradeIsProgress")] public bool IsUpgrading { get; set; }
    public long UpgradeEndDate { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];
}

[SavedName("TextileData"), JsonObject(MemberSerialization.Fields)]
public sealed class TextileData(string companyType, string name) : LevelledBusinessData(companyType, name)
{
    public override string GetCategory() => Textile.FeatureName;
}

[SavedName("CateringData"), JsonObject(MemberSerialization.Fields)]
public sealed class CateringData(string companyType, string name) : LevelledBusinessData(companyType, name)
{
    public override string GetCategory() => Catering.FeatureName;
}
