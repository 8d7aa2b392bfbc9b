using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// <summary>Until when income has been paid, and how much in all.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IResettableData
{
    private List<LaterClock> m_LaterClocks = [];

    /// <summary>Unix seconds of the game clock.</summary>
    public long LastIncomeDate { get; private set; }
    public BigInteger TotalIncome { get; set; }

    public void WhenCreateNewData() => (LastIncomeDate, TotalIncome, m_LaterClocks) = (TimeMaster.UnixNow, 0, []);

    /// <summary>The latest date up to which was paid, by the clock as it is now. Without one that can be right, nothing is owed.</summary>
    public long GetStartOfUnpaid(long now) => m_LaterClocks.SelectMany(clock => new[] { clock.PaidUntil, LastIncomeDate + clock.Ahead }).Append(LastIncomeDate)
        .Where(date => date <= now && (TimeMaster.IsCredible(date) || !TimeMaster.IsCredible(now))).DefaultIfEmpty(now).Max();

    public void SetPaid(long now)
    {
        if (LastIncomeDate > now) m_LaterClocks.Add(new LaterClock { PaidUntil = LastIncomeDate, Ahead = LastIncomeDate - now });
        m_LaterClocks.RemoveAll(clock => clock.PaidUntil <= now);
        LastIncomeDate = now;
    }

    /// <summary>
    /// The clock was set back: until when was paid by then, and how far it was ahead. When it is right again, what was paid meanwhile counts too.
    /// </summary>
    [JsonObject(MemberSerialization.Fields)]
    private sealed class LaterClock
    {
        public long PaidUntil { get; init; }
        public long Ahead { get; init; }
    }
}
