using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses.Levelled;

/// What is saved of one business that climbs a ladder of levels.
[JsonObject(MemberSerialization.Fields)]
public abstract class LevelledBusinessData(string companyType, string name) : IBusinessData
{
    private readonly string m_CompanyType = companyType;
    private string m_Name = name;
    private int m_Level;
    private long m_UpgradeEndDate;
    private bool m_UpgradeIsProgress;
    private BigInteger m_TotalIncome;
    private List<IBusinessBoost>? m_Boosts = [];

    public string DisplayName { get => m_Name; set => m_Name = value; }
    /// Index into the levels.
    public int Level { get => m_Level; set => m_Level = value; }
    /// Of the last upgrade that was started.
    public long UpgradeEndDate { get => m_UpgradeEndDate; set => m_UpgradeEndDate = value; }
    public bool UpgradeIsProgress { get => m_UpgradeIsProgress; set => m_UpgradeIsProgress = value; }
    public BigInteger TotalIncome { get => m_TotalIncome; set => m_TotalIncome = value; }
    public List<IBusinessBoost> Boosts => m_Boosts ??= [];

    public string GetCompanyType() => m_CompanyType;
    public abstract string GetCategory();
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
