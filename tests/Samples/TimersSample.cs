using Common.Data;
using Engine;
using Hivorn;
using Utils.PelmoTimerSystem.External.Builder;
using Utils.PelmoTimerSystem.External.TimerManagers;
using Utils.PelmoTimerSystem.Runtime;
using Utils.Timer;

namespace Samples;

/// <summary>Three timers, of which two would go on after a restart.</summary>
public sealed class TimersSample() : GameSample("A timer that is saved goes on where it would be. One may follow another clock than the game's.")
{
    private const float Length = 100, LaterLength = 200;

    [Inject] private TimerUpdateManager m_timers = null!;
    [Inject] private IDataManager m_dataManager = null!;

    protected override void OnCreated()
    {
        var saved = m_dataManager.GetData<TimerTestData>();
        if (saved.PelmoTimer != null) Run(new PelmoExactlyTimer(saved.PelmoTimer, End, Show("first")));
        else
        {
            saved.PelmoTimer = new PelmoTimerData(TimeMaster.UtcNow, Length);
            new PelmoTimerBuilder()
                .WithData(saved.PelmoTimer)
                .Counter()
                .WithTimeManager(m_timers)
                .WithTimeTickCallback(Show("first"))
                .WithEndTimerCallback(End)
                .Build();
        }
        CallLater(() => Run(new PelmoExactlyTimer(saved.PelmoTimer2 ??= new PelmoTimerData(TimeMaster.UnixNow, LaterLength), End, Show("second"))), 0.5);

        // Five looks a second are enough for this one. Timers that name no manager go to the last one that began.
        Node.Add(new TimerCoroutineManager()).Init();
        var past = new PastDateTimer();
        new PelmoTimerBuilder()
            .WithData(new PelmoTimerData(past.GetNow(), Length, past))
            .WithDateTimer(past)
            .WithTimeTickCallback(Show("third"))
            .WithEndTimerCallback(End)
            .Build();
    }

    private void Run(IPelmoTimer timer) => m_timers.AddTimer(timer);
    private void End() => Say("a timer ends");

    /// <summary>Every few seconds.</summary>
    private Action<PelmoTimeInfo> Show(string name)
    {
        var last = "";
        return info =>
        {
            var left = Seconds.ToNotLocalizeString(info.TimeLeft, true, true);
            if (left != last && (int)info.TimeLeft % 5 == 0) Say($"{name}: {left} left");
            last = left;
        };
    }
}

/// <summary>A clock that began on a day long ago.</summary>
public sealed class PastDateTimer : IDateTimer
{
    private readonly DateTime m_time = new(1970, 11, 10, 0, 0, 0, DateTimeKind.Utc);
    private readonly double m_offset = Runtime.Current.RealSinceStart;

    public DateTime GetNow() => m_time.AddSeconds(Runtime.Current.RealSinceStart - m_offset);
}
