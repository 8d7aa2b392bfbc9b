using Core.SceneManagers.MetaScene.Phases;
using Utils.PelmoTimerSystem.External.Builder;
using Utils.PelmoTimerSystem.External.TimerManagers;
using Utils.PelmoTimerSystem.Runtime;
using Utils.Timer;

namespace Utils.PelmoTimerSystem.Example;

/// A developer's sample: three timers on the screen, of which two go on after a restart.
[Unplaced, ComponentBean, Stage(typeof(CoreSceneInitPhase), 52), Stage(typeof(MetaSceneInitPhase), 52)]
public sealed class TimerTestController : Component, IControlEntity
{
    private const float Length = 100;
    private const float LaterLength = 200;

    private readonly Text m_TimerText, m_TimerText2, m_TimerText3;
    private readonly Button m_TimeScaleButton;
    [Inject] private TimerUpdateManager m_TimerManager = null!;
    [Inject] private IDataManager m_DataManager = null!;

    public TimerTestController()
    {
        m_TimerText = Node.Add(new Text());
        m_TimerText2 = Node.Add(new Text());
        m_TimerText3 = Node.Add(new Text());
        m_TimeScaleButton = Node.Add(new Button());
    }

    public OperationStatus Initing()
    {
        var saved = m_DataManager.GetData<TimerTestData>();
        if (saved.PelmoTimer != null) Run(new PelmoExactlyTimer(saved.PelmoTimer, LogEnd, Show(m_TimerText)));
        else
        {
            saved.PelmoTimer = new PelmoTimerData(TimeMaster.UtcNow, Length);
            new PelmoTimerBuilder().WithData(saved.PelmoTimer).Counter().WithTimeManager(m_TimerManager)
                .WithTimeTickCallback(Show(m_TimerText)).WithEndTimerCallback(LogEnd).Build();
        }
        CallLater(() => Run(new PelmoExactlyTimer(saved.PelmoTimer2 ??= new PelmoTimerData(TimeMaster.UnixNow, LaterLength), LogEnd, Show(m_TimerText2))), 0.5);

        var past = new PastDateTimer();
        Run(new PelmoExactlyTimer(new PelmoTimerData(past.GetNow(), Length, past), () => Log.Error(null, "past timer complete"), Show(m_TimerText3), past));
        m_TimeScaleButton.OnClick.Add(() => Runtime.TimeScale = 1 - Runtime.TimeScale);
        return OperationStatus.Done;
    }

    private void Run(IPelmoTimer timer) => m_TimerManager.AddTimer(timer);
    private static void LogEnd() => Log.Error(null, "timer ends");
    private static Action<PelmoTimeInfo> Show(Text text) => info => text.Content = Seconds.ToNotLocalizeString(info.TimeLeft, true, true);
}

/// A clock that began on a day long ago.
public sealed class PastDateTimer : IDateTimer
{
    private readonly DateTime m_Time = new(1970, 11, 10, 0, 0, 0, DateTimeKind.Utc);
    private readonly double m_Offset = Engine.Runtime.Current.RealSinceStart;

    public DateTime GetNow() => m_Time.AddSeconds(Engine.Runtime.Current.RealSinceStart - m_Offset);
}
