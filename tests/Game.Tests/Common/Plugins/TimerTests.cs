/*
 * Runs the plugin timer on simulated frames and compares what its listener heard, in order, with
 * one line of text.
 */
using Common.Plugins;
using Common.Utils;
using Engine.Tests;
using Xunit;
using Timer = Common.Plugins.Timer;

namespace Game.Tests;

public sealed class PluginTimerTests : IDisposable
{
    private readonly TestRun m_run = new();
    private readonly Listener m_heard = new();
    private readonly Timer m_timer;

    public PluginTimerTests()
    {
        // Get is used right afterwards and must not return null, so a coroutine with nothing to do
        // is started first.
        GlobalCoroutineProvider.DoCoroutine(Enumerable.Empty<int>().GetEnumerator());
        m_timer = new(new TimerArgs(TimeSpan.FromSeconds(1), GlobalCoroutineProvider.Get()!));
        m_timer.Attach(m_heard);
    }

    public void Dispose() => m_run.Dispose();

    [Theory]
    [InlineData(3, false, "3 2 1 end")]
    [InlineData(0.5, false, "end")]
    [InlineData(3, true, "3 2 end")]
    public void It_tells_the_time_left_and_then_the_end(double seconds, bool isPaused, string heard)
    {
        m_timer.Run(TimeSpan.FromSeconds(seconds));
        m_run.Frames(5, 0.25);
        // Pauses at 1.25 seconds, after "3 2". The next 5 seconds go by unheard, but they count:
        // once continued, the timer ends without telling 1.
        if (isPaused) m_timer.Pause();
        m_run.Frames(20, 0.25);
        m_timer.Continue();
        m_run.Frames(2, 0.25);
        Assert.Equal(heard, string.Join(' ', m_heard));
    }

    [Fact]
    public void Intervals_must_make_sense()
    {
        var runner = GlobalCoroutineProvider.Get()!;
        // An update interval of 2 seconds does not fit into one of 1 second.
        Assert.Throws<ArgumentException>("UpdateTimerInterval", () => new Timer(new TimerArgs(TimeSpan.FromSeconds(1), runner, TimeSpan.FromSeconds(2))));
        Assert.Throws<ArgumentException>(() => new Timer(new TimerArgs(TimeSpan.Zero, runner)));
    }

    private sealed class Listener : List<string>, ITimerListener
    {
        public void Tick(TimeSpan timeSpan) => Add(timeSpan.TotalSeconds.ToString("0"));
        public void OnTimerCompleted() => Add("end");
    }
}
