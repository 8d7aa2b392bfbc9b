/*
 * Runs Pelmo timers on a simulated host and compares what their callbacks report with an exact
 * list. The constructor puts a TimerUpdateManager into the scene and initialises it before any
 * timer is built; after that, frames move the timers and Hear writes each tick into m_heard.
 */
using Common.Balance;
using Engine.Tests;
using Newtonsoft.Json;
using Utils.PelmoTimerSystem.External.Builder;
using Utils.PelmoTimerSystem.External.TimerManagers;
using Utils.PelmoTimerSystem.Runtime;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

public sealed class PelmoTimerTests : IDisposable
{
    private readonly TestRun m_run = new();
    private readonly TimerUpdateManager m_manager = new();
    private readonly List<string> m_heard = [];

    public PelmoTimerTests()
    {
        m_run.Game.Scenes.AddRoot(m_manager.Node);
        m_manager.Initing();
    }

    public void Dispose() => m_run.Dispose();

    [Fact]
    public void A_timer_that_was_saved_goes_on_where_it_would_be()
    {
        var text = JsonConvert.SerializeObject(new PelmoTimerData(TimeMaster.UtcNow, 100));
        // These names are the saved form, so renaming a member would make earlier saves
        // unreadable.
        Assert.Equal(["m_StartTimeStamp", "m_EndTimeStamp", "m_Time"], Newtonsoft.Json.Linq.JObject.Parse(text).Properties().Select(member => member.Name));
        m_run.Host.Pass(30);

        new PelmoTimerBuilder()
            .WithData(new BalanceJsonReader().Deserialize<PelmoTimerData>(text).Object!)
            .WithTimeTickCallback(Hear)
            .WithEndTimerCallback(() => m_heard.Add("end"))
            .Build();
        m_run.Frames(1, 0);
        // The first frame of 70 seconds reaches the end at 100: the end callback comes before the
        // last tick, and the two frames after it add nothing.
        m_run.Frames(3, 70);

        Assert.Equal(["30 70", "end", "100 0"], m_heard);
    }

    [Fact]
    public void A_counting_timer_adds_up_its_ticks()
    {
        var timer = new PelmoTimerBuilder().WithData(new PelmoTimerData(TimeMaster.UtcNow.AddSeconds(-10), 11)).Counter().WithTimeTickCallback(Hear).Build();
        // The ticks go on although the game's time scale is zero.
        m_run.Game.TimeScale = 0;
        m_run.Frames(5, 0.25);
        Assert.Equal(["10.25 0.75", "10.5 0.5", "10.75 0.25", "11 0"], m_heard);

        m_manager.AddTimer(timer);
        m_manager.AddTimer(timer);
        // The finished timer may be added again; the second add reports the one error and stores
        // no duplicate, since a single removal empties the place.
        Assert.Single(m_run.Errors);
        Assert.True(m_manager.RemoveTimer(timer));
        Assert.False(m_manager.RemoveTimer(timer));
    }

    private void Hear(PelmoTimeInfo info) => m_heard.Add(FormattableString.Invariant($"{info.Time} {info.TimeLeft}"));
}
