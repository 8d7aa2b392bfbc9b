using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// Until when income has been paid, and how much in all.
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IResettableData
{
    /// Dates up to which was paid and that are still to come: the clock was set back since.
    private List<long> m_LaterDates = [];

    /// Unix seconds of the game clock.
    public long LastIncomeDate { get; private set; }
    public BigInteger TotalIncome { get; set; }

    public void WhenCreateNewData() => (LastIncomeDate, TotalIncome, m_LaterDates) = (TimeMaster.UnixNow, 0, []);

    /// The latest date up to which was paid. Without one that can be right, nothing is owed.
    public long GetStartOfUnpaid(long now) => m_LaterDates.Append(LastIncomeDate)
        .Where(date => date <= now && (TimeMaster.IsCredible(date) || !TimeMaster.IsCredible(now))).DefaultIfEmpty(now).Max();

    public void SetPaid(long now)
    {
        if (LastIncomeDate > now) m_LaterDates.Add(LastIncomeDate);
        m_LaterDates.RemoveAll(date => date <= now);
        LastIncomeDate = now;
    }
}
