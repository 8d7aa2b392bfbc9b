using System.Numerics;
using Common.Serialization;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>Saved record of a business that lets vehicles.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class FleetData(string companyType, string name) : BusinessData(companyType, name), IBoostedData, IUpgradedData
{
    public const long FirstCapacity = 5;

    [field: JsonProperty("m_IsStartedUpgrade")] public bool IsUpgrading { get; set; }
    [field: JsonProperty("m_EndUpgradeDate")] public long UpgradeEndDate { get; set; }
    /// <summary>Seconds of the running upgrade; below, the places that it adds.</summary>
    public long UpgradeTime { get; set; }
    public int UpgradeCount { get; set; }
    /// <summary>Places for vehicles.</summary>
    public long Capacity { get; set; } = FirstCapacity;
    public override BigInteger TotalIncome { get; set; }
    public BigInteger Capitalization { get; set; }
    public List<IBusinessBoost> Boosts { get; private set; } = [];

    /// <summary>The oldest purchase first.</summary>
    public abstract IReadOnlyList<Vehicle> Vehicles { get; }
    public abstract void Add(VehicleDto model, long now);
    /// <summary>Drops those whose life has ended; answers whether there were any.</summary>
    public abstract bool RemoveExpired(long now);
}

[JsonObject(MemberSerialization.Fields)]
public abstract class FleetData<T>(string companyType, string name) : FleetData(companyType, name) where T : Vehicle, new()
{
    protected abstract List<T> Owned { get; }

    public override IReadOnlyList<Vehicle> Vehicles => Owned;
    public override void Add(VehicleDto model, long now) =>
        Owned.Add(new T { Name = model.Name, Model = model, CreateDate = now, DestroyDate = now + model.Lifetime });
    public override bool RemoveExpired(long now) => Owned.RemoveAll(vehicle => vehicle.DestroyDate < now) > 0;
}

[SavedName("CarRentalData"), JsonObject(MemberSerialization.Fields)]
public sealed class CarRentalData(string companyType, string name) : FleetData<RentalCar>(companyType, name)
{
    [field: JsonProperty("m_Cars")] protected override List<RentalCar> Owned { get; } = [];
    public override string GetCategory() => CarRentalBusiness.FeatureName;
}

[SavedName("BoatingData"), JsonObject(MemberSerialization.Fields)]
public sealed class BoatingData(string companyType, string name) : FleetData<BoatData>(companyType, name)
{
    [field: JsonProperty("m_Boats")] protected override List<BoatData> Owned { get; } = [];
    public override string GetCategory() => Boating.FeatureName;
}
