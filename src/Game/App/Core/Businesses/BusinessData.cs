using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// What is saved of every business, whatever its kind.
[JsonObject(MemberSerialization.Fields)]
public abstract class BusinessData(string companyType, string name) : IBusinessData
{
    private readonly string m_CompanyType = companyType;
    private string m_Name = name;
    private List<IBusinessBoost>? m_Boosts = [];

    public string DisplayName { get => m_Name; set => m_Name = value; }
    /// Of the last upgrade that was started.
    public long UpgradeEndDate { get; set; }
    public abstract bool IsUpgrading { get; set; }
    public BigInteger TotalIncome { get; set; }
    public List<IBusinessBoost> Boosts => m_Boosts ??= [];

    public string GetCompanyType() => m_CompanyType;
    public abstract string GetCategory();
}
