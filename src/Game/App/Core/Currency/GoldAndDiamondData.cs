using Newtonsoft.Json;

namespace App.Core.Currency;

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class GoldCurrencyData : ResourceData;

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class DiamondCurrencyData : ResourceData;

/// <summary>A plain count that a reset of the progress leaves alone.</summary>
[JsonObject(MemberSerialization.Fields)]
public abstract class ResourceData : IData
{
    public long Value { get; set; }
    public bool WasCreatedJustNow { get; set; }

    public void WhenCreateNewData() => (Value, WasCreatedJustNow) = (0, true);
}
