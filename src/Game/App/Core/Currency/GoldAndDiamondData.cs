using Newtonsoft.Json;

namespace App.Core.Currency;

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class GoldCurrencyData : ResourceData { public override string Name() => nameof(GoldCurrencyData); }

[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class DiamondCurrencyData : ResourceData { public override string Name() => nameof(DiamondCurrencyData); }

/// A plain count that a reset of the progress leaves alone.
[JsonObject(MemberSerialization.Fields)]
public abstract class ResourceData : IData
{

    public long Value { get; set; }
    public bool WasCreatedJustNow { get; set; }

    public abstract string Name();
    public void WhenCreateNewData() => (Value, WasCreatedJustNow) = (0, true);
    public void BeforeSerialize() { }
}
