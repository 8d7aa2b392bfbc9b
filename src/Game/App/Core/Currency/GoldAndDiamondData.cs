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
    private long m_Value;
    private bool m_WasCreatedJustNow;

    public long Value { get => m_Value; set => m_Value = value; }
    public bool WasCreatedJustNow { get => m_WasCreatedJustNow; set => m_WasCreatedJustNow = value; }

    public abstract string Name();
    public void WhenCreateNewData() => (m_Value, m_WasCreatedJustNow) = (0, true);
    public void BeforeSerialize() { }
}
