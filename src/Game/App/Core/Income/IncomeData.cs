using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// <summary>The date until which income has been paid, and how much in all.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IResettableData
{
    /// <summary>Unix seconds of the game clock.</summary>
    public long LastIncomeDate { get; private set; }
    public BigInteger TotalIncome { get; set; }

    public void WhenCreateNewData() => (LastIncomeDate, TotalIncome) = (TimeMaster.UnixNow, 0);

    /// <summary>Nothing is paid when the clock went back, or for a date that is none: a clock without a battery shows 1970.</summary>
    public long GetStartOfUnpaid(long now) =>
        TimeMaster.IsCredible(now) && TimeMaster.IsCredible(LastIncomeDate) ? Math.Min(LastIncomeDate, now) : now;

    public void SetPaid(long now)
    {
        if (TimeMaster.IsCredible(now)) LastIncomeDate = now;
    }
}
