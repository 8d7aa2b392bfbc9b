using System.Numerics;
using System.Runtime.Serialization;
using App.Core.ResetProgress.Runtime;
using Common.Data;
using Newtonsoft.Json;

namespace App.Core.Currency;

/// The player's money, in cents.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class SoftCurrencyData : IData, IResettableData
{
    private bool m_WasCreatedJustNow;
    private byte[]? m_Value;
    [NonSerialized] private BigInteger m_BigIntegerValue;

    public bool WasCreatedJustNow => m_WasCreatedJustNow;
    public BigInteger Value { get => m_BigIntegerValue; set => m_BigIntegerValue = value; }

    public string Name() => nameof(SoftCurrencyData);

    public void WhenCreateNewData()
    {
        m_WasCreatedJustNow = true;
        m_Value = null;
    }

    public void BeforeSerialize() => m_Value = SavedMoney.ToBytes(m_BigIntegerValue);

    public void Reset()
    {
        WhenCreateNewData();
        TakeFromBytes();
    }

    [OnDeserialized]
    private void AfterDeserialize(StreamingContext _) => TakeFromBytes();

    private void TakeFromBytes() => m_BigIntegerValue = SavedMoney.FromBytes(m_Value);
}
