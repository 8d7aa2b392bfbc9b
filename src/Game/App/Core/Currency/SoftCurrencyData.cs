using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;

namespace App.Core.Currency;

/// <summary>The player's money, in cents.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SoftCurrencyData : IResettableData
{
    public bool WasCreatedJustNow { get; private set; }
    public BigInteger Value { get; set; }

    public void WhenCreateNewData() => (WasCreatedJustNow, Value) = (true, 0);
}
