using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Currency;

/// The player's money, in cents.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SoftCurrencyData : IData, IResettableData
{
    private bool m_WasCreatedJustNow;

    public bool WasCreatedJustNow => m_WasCreatedJustNow;
    public BigInteger Value { get; set; }

    public string Name() => nameof(SoftCurrencyData);
    public void WhenCreateNewData() => (m_WasCreatedJustNow, Value) = (true, 0);
    public void BeforeSerialize() { }
    public void Reset() => WhenCreateNewData();
}
