using Engine.Tests;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public sealed class TimerTests : IDisposable
{
    private readonly TestRun m_run = new();

    public void Dispose() => m_run.Dispose();

    private static DateTime Ago(double seconds) => TimeMaster.Now.AddSeconds(-seconds);

    [Fact]
    public void A_timer_is_over_right_after_its_end()
    {
        Assert.False(new RefTimer(60, Ago(60)).IsCompleted);
        Assert.True(new RefTimer(60, Ago(60).AddTicks(-1)).IsCompleted);

        var late = new RefTimer(60, Ago(90));
        Assert.Equal((-30, 30, 1.5f), (late.TimeLeft, late.OverTime, late.Percent));
    }

    [Fact]
    public void Skipped_seconds_bring_the_end_nearer()
    {
        var timer = new RefSkipableTimer(100, Ago(80), 30);
        Assert.Equal((true, 110, -10), (timer.IsCompleted, timer.Passed, timer.TimeLeft));
    }

    [Theory, InlineData(150, 2, 30), InlineData(50, 0, 50)]
    public void Whole_periods_that_are_over_are_removed(double ago, int removed, double startsAgo)
    {
        var timer = new RefTimer(60, Ago(ago));
        Assert.Equal(removed, timer.RemovePeriods());
        Assert.Equal(Ago(startsAgo), timer.StartTime);
    }

    [Theory]
    [InlineData("11:00", "09:00", 14400, 0)]
    [InlineData("12:30", "12:00", 3600, 0)]
    [InlineData("13:30", "13:00", 7200, 1)]
    [InlineData("15:30", "15:00", 3600, 0)]
    public void A_schedule_repeats_from_noon_on(string now, string start, float seconds, int period)
    {
        m_run.Host.UtcNow = Today(now);
        var result = TimeMaster.GenerateTimer([3600, 7200], Today("09:00").DateTime);
        Assert.Equal((Today(start).DateTime, seconds, period), (result.GetResultTimer!.StartTime, result.GetResultTimer.TotalTime, result.GetPeriod));

        static DateTimeOffset Today(string time) => new(new DateOnly(2026, 3, 2), TimeOnly.Parse(time), TimeSpan.Zero);
    }

    [Theory, InlineData(59.9996f, "01:00"), InlineData(3725, "1:02:05"), InlineData(90000, "25:00:00")]
    public void Seconds_read_like_a_clock(float seconds, string text) => Assert.Equal(text, Seconds.ToClockString(seconds));

    [Theory]
    [InlineData(90061, true, true, "1d 1h")]
    [InlineData(90061, false, true, "1d 1h 1m 1s")]
    [InlineData(3725, true, true, "1h 2m")]
    [InlineData(300, false, false, "  5m")]
    public void Seconds_read_with_units(float seconds, bool isShort, bool needMinute, string text) =>
        Assert.Equal(text, Seconds.ToNotLocalizeString(seconds, isShort, needMinute));

    [Fact]
    public void A_countdown_ticks_each_second_and_ends_once()
    {
        var (ticks, ends) = (0, 0);
        var timer = new TweenTimer(new RefTimer(10), () => ends++, _ => ticks++, 1);
        m_run.Frames(45, 0.25);
        Assert.Equal((11, 1), (ticks, ends));

        (ticks, ends) = (0, 0);
        timer = new TweenTimer(new RefTimer(2), null, null, 1).SetRepeat(true);
        timer.TickCallback += _ => ticks++;
        timer.CompleteCallback += () => ends++;
        m_run.Frames(15, 0.25);
        Assert.Equal((5, 1), (ticks, ends));
        timer.Kill();
        m_run.Frames(20, 0.25);
        Assert.Equal((5, 1), (ticks, ends));
    }
}
