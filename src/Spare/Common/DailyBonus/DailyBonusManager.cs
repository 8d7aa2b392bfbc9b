namespace Common.DailyBonus;

public interface ITimeRequest { DateTime GetTimeNow(); }

/// <summary>Where a day counter keeps its state.</summary>
public interface IDailyBonusDataController
{
    DateTime GetDate();
    int GetContainerIndex();
    bool IsFirstTime();
    void SetDate(DateTime date);
    void SetContainerIndex(int index);
    void SetFirstTimeFalse();
}

public enum GapState { NotPassed = -1, Passed = 0, OverPassed = 1, End = 2 }

/// <summary>The slot whose reward is due; -1 for none.</summary>
public readonly record struct DailyReward(int Index);

/// <summary>Counts seven slots, one a day. Whoever misses a day begins at the first.</summary>
public sealed class DailyBonusManager(ITimeRequest clock, IDailyBonusDataController data)
{
    private const int m_MaxDayCount = 7;

    public DailyReward CheckNextDay()
    {
        var now = clock.GetTimeNow();
        switch (GapUntil(now))
        {
            case GapState.NotPassed: return new DailyReward(-1);
            case GapState.Passed: return Store((data.GetContainerIndex() + 1) % m_MaxDayCount);
            default:
                if (data.IsFirstTime()) data.SetFirstTimeFalse();
                return Store(0);
        }

        DailyReward Store(int index)
        {
            data.SetContainerIndex(index);
            data.SetDate(now);
            return new DailyReward(index);
        }
    }

    public static string TimeSpanToString(TimeSpan span) => $"{span.Days}d {span.Hours}h {span.Minutes}m {span.Seconds}s";

    private GapState GapUntil(DateTime now) => (now - data.GetDate()).Days switch
    {
        <= 0 => GapState.NotPassed,
        1 => GapState.Passed,
        _ => GapState.OverPassed,
    };
}
