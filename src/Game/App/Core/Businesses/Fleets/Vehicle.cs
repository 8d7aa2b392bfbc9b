using System.Numerics;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Businesses;

/// One that was bought. It earns until its life ends, whether the game runs or not.
[JsonObject(MemberSerialization.Fields)]
public abstract class Vehicle
{
    public long CreateDate { get; set; }
    public long DestroyDate { get; set; }
    /// That of its model.
    public string Name { get; set; } = "";

    /// None when the game has it no more: then the vehicle earns nothing.
    [field: JsonIgnore] public VehicleDto? Model { get; set; }
    public string Type => Model?.Type ?? "";
    public BigInteger Income => Model?.Income ?? 0;
    public long Durability => Model?.Durability ?? 0;
    public long SecondsLeft => Math.Max(0, DestroyDate - TimeMaster.UnixNow);
    /// The km it has driven: all that it can when its life ends.
    public float Progress => (float)(TimeMaster.UnixNow - CreateDate) / Math.Max(1, DestroyDate - CreateDate) * Durability;
    public bool IsActive => Progress < Durability;
}

[JsonObject(MemberSerialization.Fields)]
public sealed class RentalCar : Vehicle;

[JsonObject(MemberSerialization.Fields)]
public sealed class BoatData : Vehicle;
