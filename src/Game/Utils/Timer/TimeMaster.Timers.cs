namespace Utils.Timer;

// Makers of timers.
public static partial class TimeMaster
{
    private const int Noon = 12;

    public static RefTimer DefaultTimer => new(0, Default);
    public static RefTimer GetRefTimer(float time) => new(time);
    public static RefTimer GetRefTimer(float time, DateTime startTime) => new(time, startTime);

    /// <summary>The period that runs now, of those that follow each other from `start` on.</summary>
    public static RefTimer GetTimerAtDate(DateTime start, float period)
    {
        var passed = (Now - start).TotalSeconds;
        var whole = (int)Math.Round((passed - passed % period) / period);
        return new RefTimer(period, start.AddSeconds((double)whole * period));
    }

    /// <summary>A schedule of periods that repeats from the first noon after `mainStart` on; the time until then belongs to the first period.</summary>
    public static ResultTimerInPeriods GenerateTimer(IReadOnlyList<float>? periods, DateTime mainStart)
    {
        if (periods == null || periods.Count == 0) return new ResultTimerInPeriods(null, 0);

        var now = Now;
        var anchor = mainStart.Date.AddHours(mainStart.Hour < Noon ? Noon : Noon + 24);
        if (now < anchor) return new ResultTimerInPeriods(new RefTimer(periods[0] + (float)(anchor - mainStart).TotalSeconds, mainStart), 0);

        double sum = periods.Sum();
        var passed = (now - anchor).TotalSeconds;
        var inCycle = Math.Floor(passed % sum);
        var start = anchor.AddSeconds(Math.Truncate(passed / sum) * sum);
        for (var i = 0; i < periods.Count; i++)
        {
            if (periods[i] > inCycle) return new ResultTimerInPeriods(new RefTimer(periods[i], start), i);
            inCycle -= periods[i];
            start = start.AddSeconds(periods[i]);
        }
        return new ResultTimerInPeriods(null, 0);
    }
}

/// <summary>The running timer of a schedule and which of its periods it is.</summary>
public sealed class ResultTimerInPeriods(RefTimer? timer, int period)
{
    private readonly RefTimer? m_ResultTimer = timer;
    private readonly int m_Period = period;

    public RefTimer? GetResultTimer => m_ResultTimer;
    public int GetPeriod => m_Period;
}
