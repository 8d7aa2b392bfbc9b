using System.Collections;
using Utils.Timer;

namespace App.Core.FomoReward;

/// <summary>Counts the two phases: an offer stays for a while, then there is none. Ends are dates, so that they pass while the game is away.</summary>
public sealed class FomoRewardTimer(long interval, long duration, Action onIntervalComplete,
    Action onDurationComplete, Action<long> onStart, Action<long> onTick)
{
    private TaskHandle? m_Task;

    public bool IsRunning { get; private set; }
    public bool IsDurationActive { get; private set; }
    /// <summary>Unix seconds of the game clock.</summary>
    public long EndTime { get; private set; }
    public long CurrentTime => EndTime - TimeMaster.UnixNow + 1;
    public long MaxTime => IsDurationActive ? duration : interval;

    /// <summary>`addedTime`: seconds of the phase that have passed already.</summary>
    public void StartDuration(long addedTime = 0) => Start(true, addedTime);
    public void StartInterval(long addedTime = 0) => Start(false, addedTime);

    public void Stop()
    {
        IsRunning = false;
        m_Task?.Stop();
    }

    private void Start(bool isDuration, long addedTime)
    {
        Stop();
        IsDurationActive = isDuration;
        if (MaxTime <= 0)
        {
            Complete();
            return;
        }
        EndTime = TimeMaster.UnixNow + MaxTime - addedTime;
        IsRunning = true;
        onStart(MaxTime);
        m_Task = GlobalCoroutineProvider.DoCoroutine(Run());
    }

    private IEnumerator Run()
    {
        while (TimeMaster.UnixNow < EndTime)
        {
            onTick(CurrentTime);
            yield return Wait.Seconds(0.5);
        }
        Complete();
    }

    private void Complete()
    {
        var wasDuration = IsDurationActive;
        (IsRunning, IsDurationActive) = (false, false);
        (wasDuration ? onDurationComplete : onIntervalComplete)();
    }
}
