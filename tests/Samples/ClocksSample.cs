using App.Core.ServerTime.Runtime;
using Engine;
using Utils;
using Utils.Timer;

namespace Samples;

/// <summary>A cake in the oven, and the ways to say how long it takes.</summary>
public sealed class ClocksSample()
    : GameSample(
        "A timer knows its start and its length, so it needs nobody to run it. For the screen there are countdowns and many ways to write a time."), IUpdate
{
    private const int Baking = 8;

    /// <summary>The dough's owner lets it run.</summary>
    private readonly MasterTimer m_dough = new(0, 3, speed: 1);
    private Slider m_bar = null!;

    protected override void OnCreated()
    {
        var local = new AnimatedSliderToggle();
        Stage.Add(Kit.Column(Look.Gap,
            Kit.Bar(out m_bar, Look.GoldFill),
            Kit.Row(20, local.Node, Kit.Text(Look.Label, "by the computer's clock"))).Fills());
        Node.Add(new ServerTimeCheatToggle(local));

        // Somebody pays to skip half of it.
        var cake = new RefSkipableTimer(Baking);
        CallLater(() => cake.Skipped = Baking / 2, 2);
        CallLater(() => Say(cake.IsCompleted ? "the cake is done" : $"the cake needs {cake.TimeLeft:0} s more"), 3);
        CallLater(() => Say(cake.IsCompleted ? "the cake is done" : $"the cake needs {cake.TimeLeft:0} s more"), 5);

        // A countdown can rest.
        var coffee = new TweenTimer(new RefTimer(4),
            () => Say("the coffee is ready"),
            status => Say($"coffee: {status.PercentLeft:P0} left"),
            tickFrequency: 1);
        CallLater(() => coffee.Pause(), 1.5);
        CallLater(() => coffee.Play(), 3.5);

        // Bread for two hours, cakes for three, and again, since the first noon after the opening.
        var plan = TimeMaster.GenerateTimer([2 * Seconds.Hour, 3 * Seconds.Hour], TimeMaster.Now.AddDays(-2));
        Say($"{(plan.GetPeriod == 0 ? "bread" : "cakes")} for another {Seconds.ToClockString(plan.GetResultTimer!.TimeLeft)}");

        const long time = 27 * 3600 + 5 * 60 + 9;
        Say(string.Join(" / ", TimeText.Of(time), Seconds.ToClockString(time), TimeExtensions.ShortTimeFormat(time), TimeExtensions.TimeFormat(time),
            new TimerTextFormatter().Format(time), new TimeLocalizer().Localize(27, 5, 9)));
    }

    void IUpdate.Update()
    {
        if (m_dough.Tack())
        {
            m_dough.Stop();
            m_dough.SetTimer(0);
            Say("the dough has risen");
        }
        m_bar.Value = m_dough.GetValueForSlider();
    }
}
