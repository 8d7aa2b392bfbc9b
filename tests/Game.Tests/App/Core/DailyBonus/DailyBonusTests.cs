using App.Core.Currency;
using App.Core.DailyBonus;
using Common.DailyBonus;
using Driver;
using Engine.Tests;
using Hivorn;
using Xunit;

namespace Game.Tests;

public sealed class DailyBonusTests
{
    /// <summary>Days begin at noon. The player was last there on the 2nd, at 13:00.</summary>
    [Theory]
    [InlineData("2026-03-03T13:00Z", 5, 2)]
    [InlineData("2026-03-04T11:00Z", 5, 2)]
    [InlineData("2026-03-04T13:00Z", 1, 1)]
    [InlineData("2026-03-05T09:00Z", 1, 1)]
    public void A_missed_day_ends_the_streak(string comesBack, int day, int week)
    {
        using var run = new TestRun();
        var data = new DailyBonusData { Day = 4, Week = 2, DateToUpdate = new DateTime(2026, 3, 3, 12, 0, 0) };
        run.Host.UtcNow = DateTimeOffset.Parse(comesBack);
        new DailyBonusCalendar(data, new WeeksBonusDto { TimeToUpdate = 12 * 3600, DaysCount = 7, WeeksCount = 4 }).BeginNextDay();
        Assert.Equal((day, week), (data.Day, data.Week));
    }

    [Fact]
    public void The_last_day_of_all_is_followed_by_the_first()
    {
        using var run = new TestRun();
        var data = new DailyBonusData();
        data.WhenCreateNewData();
        var calendar = new DailyBonusCalendar(data, new WeeksBonusDto { DaysCount = 7, WeeksCount = 2 });
        calendar.StartCycle();
        var days = new List<(int, int)>();
        for (var i = 0; i < 15; i++)
        {
            calendar.BeginNextDay();
            days.Add((data.Week, data.Day));
            run.Host.Pass(24 * 3600);
        }
        Assert.Equal([(1, 1), (1, 7), (2, 1), (2, 7), (1, 1)], [days[0], days[6], days[7], days[13], days[14]]);
        Assert.Equal(1, data.CompletedWeeks);
    }

    [Fact]
    public void The_reward_is_offered_once_a_day_and_paid_once()
    {
        using var game = new GameDriver();
        game.Play();
        var bonus = new DailyBonusController();
        ApplicationContext.GetContext()!.ConfigureObject(bonus);
        game.Game.Scenes.AddRoot(bonus.Node);
        game.Get<DailyBonusData>().IsUnlocked = true;
        bonus.Initing();
        game.Pass(1);

        game.Tap("Accept");
        game.Tap("Accept");
        game.Pass(1);
        Assert.False(game.Shows("DAY 1"));
        Assert.Equal(10, game.Get<GoldCurrencyController>().GetValue());

        game.Away(15 * 3600);
        game.Pass(2);
        game.Walk("Accept");
        Assert.Equal(30, game.Get<GoldCurrencyController>().GetValue());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_plain_counter_goes_round_and_starts_anew_after_a_missed_day()
    {
        var store = new Store();
        var counter = new DailyBonusManager(store, store);
        var slots = new List<int>();
        foreach (var days in new[] { 5, 0, 1, 1, 1, 1, 1, 1, 1, 2 })
        {
            store.Now += TimeSpan.FromDays(days);
            slots.Add(counter.CheckNextDay().Index);
        }
        Assert.Equal([0, -1, 1, 2, 3, 4, 5, 6, 0, 0], slots);
    }

    private sealed class Store : ITimeRequest, IDailyBonusDataController
    {
        private DateTime m_date;
        private int m_index;
        private bool m_isFirst = true;

        public DateTime Now = new(2026, 3, 2);

        public DateTime GetTimeNow() => Now;
        public DateTime GetDate() => m_date;
        public int GetContainerIndex() => m_index;
        public bool IsFirstTime() => m_isFirst;
        public void SetDate(DateTime date) => m_date = date;
        public void SetContainerIndex(int index) => m_index = index;
        public void SetFirstTimeFalse() => m_isFirst = false;
    }
}
