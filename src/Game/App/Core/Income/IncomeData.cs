using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// Until when income has been paid, and how much in all.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IData, IResettableData
{
    private long m_LastIncomeDate;
    private BigInteger m_TotalIncome;

    /// Unix seconds of the game clock.
    public long LastIncomeDate { get => m_LastIncomeDate; set => m_LastIncomeDate = value; }
    public BigInteger TotalIncome { get => m_TotalIncome; set => m_TotalIncome = value; }

    public string Name() => nameof(IncomeData);
    public void WhenCreateNewData() => (m_LastIncomeDate, m_TotalIncome) = (TimeMaster.UnixNow, 0);
    public void BeforeSerialize() { }
    public void Reset() => WhenCreateNewData();
}
