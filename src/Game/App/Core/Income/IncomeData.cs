using System.Numerics;
using System.Runtime.Serialization;
using App.Core.Currency;
using App.Core.ResetProgress.Runtime;
using Common.Data;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// Until when income has been paid, and how much in all.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IData, IResettableData
{
    private long m_LastIncomeDate;
    private byte[]? m_TotalIncome;
    [NonSerialized] private BigInteger m_TotalIncomeBigInteger;

    /// Unix seconds of the game clock.
    public long LastIncomeDate { get => m_LastIncomeDate; set => m_LastIncomeDate = value; }
    public BigInteger TotalIncome { get => m_TotalIncomeBigInteger; set => m_TotalIncomeBigInteger = value; }

    public string Name() => nameof(IncomeData);

    public void WhenCreateNewData()
    {
        m_LastIncomeDate = TimeMaster.UnixNow;
        m_TotalIncome = null;
    }

    public void BeforeSerialize() => m_TotalIncome = SavedMoney.ToBytes(m_TotalIncomeBigInteger);

    public void Reset()
    {
        WhenCreateNewData();
        TakeFromBytes();
    }

    [OnDeserialized]
    private void AfterDeserialize(StreamingContext _) => TakeFromBytes();

    private void TakeFromBytes() => m_TotalIncomeBigInteger = SavedMoney.FromBytes(m_TotalIncome);
}
