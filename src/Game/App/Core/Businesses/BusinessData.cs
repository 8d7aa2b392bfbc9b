using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The saved record of a business. A kind adds plain properties; `Level` is saved as "m_Level".</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class BusinessData(string companyType, string name) : IBusinessData
{
    private readonly string m_CompanyType = companyType;
    private string m_Name = name;

    public string DisplayName { get => m_Name; set => m_Name = value; }
    /// <summary>Money that it has earned in all.</summary>
    public abstract BigInteger TotalIncome { get; set; }

    public string GetCompanyType() => m_CompanyType;
    public abstract string GetCategory();
}

/// <summary>The record of a business that holds boosts.</summary>
public interface IBoostedData
{
    List<IBusinessBoost> Boosts { get; }
}

/// <summary>The record of a business with upgrades that take time, one after the other.</summary>
public interface IUpgradedData
{
    bool IsUpgrading { get; set; }
    /// <summary>The end of the last upgrade that was started, in Unix seconds.</summary>
    long UpgradeEndDate { get; set; }
}
