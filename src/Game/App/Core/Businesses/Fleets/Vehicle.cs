using System.Numerics;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>Vehicle of a fleet. It earns until its life ends, whether the game runs or not.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class Vehicle
{
    public long CreateDate { get; set; }
    public long DestroyDate { get; set; }
    /// <summary>Name of its model.</summary>
    public string Name { get; set; } = "";

    /// <summary>Model, while the game still has it; without one a vehicle earns nothing.</summary>
    [field: JsonIgnore] public VehicleDto? Model { get; set; }
    public string Type => Model?.Type ?? "";
    public BigInteger Income => Model?.Income ?? 0;
    public long Durability => Model?.Durability ?? 0;
    public long SecondsLeft => Math.Max(0, DestroyDate - TimeMaster.UnixNow);
    /// <summary>The km it has driven: all that it can when its life ends.</summary>
    public float Progress => (float)Math.Max(0, TimeMaster.UnixNow - CreateDate) / Math.Max(1, DestroyDate - CreateDate) * Durability;
    public bool IsActive => Progress < Durability;
}

[JsonObject(MemberSerialization.Fields)]
public sealed class RentalCar : Vehicle;

[JsonObject(MemberSerialization.Fields)]
public sealed class BoatData : Vehicle;
