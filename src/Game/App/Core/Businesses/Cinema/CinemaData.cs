using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Saved record of a film studio. Everybody is either free or in the crew of one film.</summary>
[SavedName("CinemaData"), JsonObject(MemberSerialization.Fields)]
public sealed class CinemaData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    public const int FirstCapacity = 5;

    /// <summary>Staff that is free.</summary>
    public List<IEmployee> Employees { get; private set; } = [];
    /// <summary>People who would like to be hired.</summary>
    public List<IEmployee> HrEmployees { get; private set; } = [];
    /// <summary>Films that are being made, or wait to be collected.</summary>
    public List<CinemaProject> Projects { get; private set; } = [];
    public int Capacity { get; set; } = FirstCapacity;
    [field: JsonProperty("m_IsUpgradeStarted")] public bool IsUpgrading { get; set; }
    [field: JsonProperty("m_UpgradeDate")] public long UpgradeEndDate { get; set; }
    public long StartUpgradeDate { get; set; }
    /// <summary>Time from which others may be looked for.</summary>
    public long UpdateHrEmployeesDate { get; set; }
    public int UpgradeEmployeeCount { get; set; }
    public override BigInteger TotalIncome { get; set; }
    public BigInteger Capitalization { get; set; }
    /// <summary>Set until the studio has its first people.</summary>
    public bool IsNewData { get; set; } = true;
    public List<IBusinessBoost> Boosts { get; private set; } = [];

    public override string GetCategory() => Cinema.FeatureName;
    public IReadOnlyList<IEmployee> GetAllEmployees() => [.. Employees, .. Projects.SelectMany(project => project.Employees)];
}
