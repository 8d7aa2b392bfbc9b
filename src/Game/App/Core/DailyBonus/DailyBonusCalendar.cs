using Utils.Timer;

namespace App.Core.DailyBonus;

/// <summary>The day that it is, and its week. After a missed day the count begins anew.</summary>
public sealed class DailyBonusCalendar(DailyBonusData data, WeeksBonusDto dto)
{
    private DateTime TodaysMoment => TimeMaster.StartOfDay.AddSeconds(dto.TimeToUpdate);
    private DateTime NextMoment => TodaysMoment >= TimeMaster.Now ? TodaysMoment : TodaysMoment.AddDays(1);

    public DailyBonusDto? Week => dto.Weeks.ElementAtOrDefault(data.Week - 1);
    /// <summary>Today's reward; none before the first day.</summary>
    public DayBonusDto? Reward => Week?.DailyRewards.ElementAtOrDefault(data.Day - 1);

    public void StartCycle()
    {
        if (data.WasCreatedJustNow) data.CompletedWeeks = 0;
        data.WasCreatedJustNow = false;
        (data.Day, data.Week) = (0, 1);
        data.DateToUpdate = NextMoment;
        (data.IsShown, data.IsCollected) = (false, false);
    }

    public void BeginNextDay()
    {
        var missed = (TodaysMoment - data.DateToUpdate).Days;
        if (missed >= 2 || missed == 1 && TodaysMoment < TimeMaster.Now) StartCycle();
        else data.DateToUpdate = NextMoment;

        if (data.Day < dto.DaysCount) data.Day++;
        else
        {
            data.Day = 1;
            if (data.Week >= dto.WeeksCount) data.Week = 1;
            else
            {
                data.Week++;
                data.CompletedWeeks++;
            }
        }
        (data.IsShown, data.IsCollected) = (false, false);
    }
}
