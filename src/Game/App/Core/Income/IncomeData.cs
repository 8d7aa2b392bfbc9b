using System.Numerics;
using App.Core.ResetProgress.Runtime;
using Newtonsoft.Json;
using Utils.Timer;

namespace App.Core.Income;

/// <summary>Until when income has been paid, and how much in all.</summary>
[Controller, JsonObject(MemberSerialization.Fields)]
public sealed class IncomeData : IResettableData
{
    /// <summary>One wrong clock must not cost a player more income than this.</summary>
    private const long Week = 7 * 24 * 3600;

    private List<LaterClock> m_LaterClocks = [];
    /// <summary>So far ahead is a clock beyond belief, in seconds. All dates here are without it.</summary>
    private long m_Beyond;

    /// <summary>Unix seconds of the game clock.</summary>
    public long LastIncomeDate { get; private set; }
    /// <summary>As the clock showed it then.</summary>
    public long LastShownDate => LastIncomeDate + m_Beyond;
    public BigInteger TotalIncome { get; set; }

    public void WhenCreateNewData() => (LastIncomeDate, TotalIncome, m_LaterClocks, m_Beyond) = (TimeMaster.UnixNow, 0, [], 0);

    /// <summary>
    /// The date of the last payment by the clock as it is now: after a clock that was behind is right again, it lies later than was written.
    /// A date that lies ahead tells nothing: then it is now.
    /// </summary>
    public long GetLastDate(long now)
    {
        var beyond = GetBeyond(now);
        return (FindLastDate(now - beyond) ?? now - beyond) + beyond;
    }

    /// <summary>By a clock beyond belief time goes on from the last payment; as long as it runs on, its nights count.</summary>
    private long GetBeyond(long now) =>
        !TimeMaster.IsBeyondBelief(now) ? 0 : now - LastShownDate is >= 0 and <= Week ? m_Beyond : now - LastIncomeDate;

    /// <summary>
    /// None after a clock that told nothing: it had no battery, or it jumps by more than a week to shortly before a date that was paid already.
    /// </summary>
    private long? FindLastDate(long now)
    {
        var dates = Enumerable.Range(0, m_LaterClocks.Count + 1).Select(LastDateBy).ToArray();
        var last = dates.Where(date => date <= now && (TimeMaster.IsCredible(date) || !TimeMaster.IsCredible(now))).Max(date => (long?)date);
        return now - last > Week && Array.Exists(dates, date => date > now && date - now < Week) ? null : last;
    }

    /// <summary>
    /// From when on a start has to pay. Time that a clock ahead had paid in advance is set off against the time away; if that clock had been right
    /// and the later ones behind, it is paid as soon as they are right again.
    /// </summary>
    public long TakeStartOfUnpaid(long now)
    {
        m_Beyond = GetBeyond(now);
        return FindStartOfUnpaid(now - m_Beyond) + m_Beyond;
    }

    private long FindStartOfUnpaid(long now)
    {
        if (FindLastDate(now) == null) MoveClockTo(now);
        var last = FindLastDate(now) ?? now;
        var start = last;
        foreach (var (i, clock) in m_LaterClocks.Index())
        {
            var isRightAgain = LastDateBy(i) <= last;
            var seconds = isRightAgain ? -clock.SetOff : TimeMaster.IsCredible(now) ? Math.Min(now - start, clock.Owed) : 0;
            start += seconds;
            clock.SetOff = isRightAgain ? clock.Ahead : clock.SetOff + seconds;
        }
        m_LaterClocks.RemoveAll(clock => clock.SetOff == clock.Ahead);
        return start;
    }

    /// <summary>The date of the last payment by the clock as it was before it was set back that time, and each time after it.</summary>
    private long LastDateBy(int clock)
    {
        var date = LastIncomeDate;
        for (var i = clock; i < m_LaterClocks.Count; i++) date += m_LaterClocks[i].Ahead;
        return date;
    }

    /// <summary>Time away did not pass, the clock was set: the later ones are ahead by so much less.</summary>
    private void MoveClockTo(long now)
    {
        for (var i = m_LaterClocks.Count - 1; i >= 0 && LastIncomeDate < now; i--)
        {
            var seconds = Math.Min(now - LastIncomeDate, m_LaterClocks[i].Ahead);
            m_LaterClocks[i].Ahead -= seconds;
            LastIncomeDate += seconds;
        }
    }

    public void SetPaid(long now)
    {
        now -= m_Beyond;
        if (LastIncomeDate > now) m_LaterClocks.Add(new LaterClock { PaidUntil = LastIncomeDate, Ahead = LastIncomeDate - now });
        m_LaterClocks.RemoveAll(clock => clock.PaidUntil <= now && clock.Owed <= 0);
        LastIncomeDate = now;
    }

    /// <summary>The clock was set back: until when was paid by then, how far it was ahead, and how many seconds of that have been set off.</summary>
    [JsonObject(MemberSerialization.Fields)]
    private sealed class LaterClock
    {
        public long PaidUntil { get; init; }
        public long Ahead { get; set; }
        public long SetOff { get; set; }
        public long Owed => Math.Min(Ahead, Week) - SetOff;
    }
}
