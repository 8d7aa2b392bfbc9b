using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Saved record of a jewelry house: its gems, and the jewels that are made or wait for a buyer.</summary>
[SavedName("JewelryData"), JsonObject(MemberSerialization.Fields)]
public sealed class JewelryData(string companyType, string name) : BusinessData(companyType, name)
{
    public List<ProjectData> Projects { get; private set; } = [];
    public ResourcesDictionary StoredResources { get; private set; } = new()
    {
        ["gold"] = 0,
        ["silver"] = 0,
        ["ruby"] = 0,
        ["topaz"] = 0,
        ["emerald"] = 0,
        ["garnet"] = 0
    };
    public override BigInteger TotalIncome { get; set; }

    public override string GetCategory() => Jewelry.FeatureName;

    public BigInteger GetResource(string key) => StoredResources.GetValueOrDefault(key);
    public void AddResource(string key, BigInteger amount) => StoredResources[key] = GetResource(key) + amount;
    public void AddResources(IReadOnlyDictionary<string, BigInteger> amounts)
    {
        foreach (var (key, amount) in amounts) AddResource(key, amount);
    }

    public void RemoveResource(string key, BigInteger amount) => StoredResources[key] = BigInteger.Max(0, GetResource(key) - amount);

    public ProjectData? GetProject(int projectId) => Projects.Find(project => project.ProjectIndex == projectId);

    public void AddProject(ProjectDto project, long now)
    {
        var index = Projects.Count;
        if (Projects.Exists(made => made.ProjectIndex == index)) index = Projects.Max(made => made.ProjectIndex) + 1;
        Projects.Add(
            new ProjectData { ProjectName = project.Name, Profit = project.Profit, StartDate = now, EndDate = now + project.Time, ProjectIndex = index });
    }
}

/// <summary>One jewel on its way, or finished.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class ProjectData
{
    private const int BoostMultiplier = 3;

    public string ProjectName { get; init; } = "";
    /// <summary>Price in whole dollars, as it was when the work began.</summary>
    public double Profit { get; init; }
    public long StartDate { get; set; }
    public long EndDate { get; set; }
    public bool IsBoosted { get; set; }
    /// <summary>The jewel's number in this house.</summary>
    public int ProjectIndex { get; init; }
    public bool IsCompleted { get; set; }

    /// <summary>Price in cents.</summary>
    public BigInteger Price => new(Profit * 100);

    /// <summary>Progress from 0 to 1.</summary>
    public float ProgressAt(long now) => (float)(now - StartDate) / Math.Max(1, EndDate - StartDate);
    /// <summary>Tells whether the jewel is finished. It stays so, whatever the clock says.</summary>
    public bool CheckCompletion(long now) => IsCompleted |= now >= EndDate;

    /// <summary>Speeds the work up: what is left takes a third of the time.</summary>
    public void Boost(long now) => (IsBoosted, EndDate) = (true, now + (EndDate - now) / BoostMultiplier);
}

public sealed class ResourcesDictionary : SerializableDictionary<string, BigInteger>;
