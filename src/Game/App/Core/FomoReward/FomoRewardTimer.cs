using System.Collections;
using Utils.Timer;

namespace App.Core.FomoReward;

/// <summary>
/// Counts the two phases: an offer stays for a while, then there is none for a while. Ends are dates, so that they pass while the game is away.
/// </summary>
public sealed class FomoRewardTimer(long interval, long duration, Action onIntervalComplete,
    Action onDurationComplete, Action<long> onStart, Action<long> onTick)
{
    private TaskHandle? m_Task;

    /// <summary>A phase does not end meanwhile.</summary>
    public Func<bool> IsHeld { get; init; } = () => false;

    /// <summary>Else the time of an offer stands still.</summary>
    public Func<bool> IsSeen { get; init; } = () => true;

    public bool IsRunning { get; private set; }
    public bool IsDurationActive { get; private set; }
    /// <summary>Unix seconds of the game clock.</summary>
    public long EndTime { get; private set; }
    public long CurrentTime => EndTime - TimeMaster.UnixNow + 1;
    public long MaxTime => IsDurationActive ? duration : interval;

    /// <summary>`addedTime`: seconds of the phase that have passed already.</summary>
    public void StartDuration(long addedTime = 0) => Start(true, duration, addedTime);
    public void StartInterval(long addedTime = 0) => Start(false, interval, addedTime);

    public void Stop()
    {
        IsRunning = false;
        m_Task?.Stop();
    }

    private void Start(bool isDuration, long length, long addedTime)
    {
        Stop();
        IsDurationActive = isDuration;
        EndTime = TimeMaster.UnixNow + length - addedTime;
        IsRunning = true;
        if (length > 0) onStart(length);
        m_Task = GlobalCoroutineProvider.DoCoroutine(Run());
    }

    private IEnumerator Run()
    {
        while (TimeMaster.UnixNow < EndTime || IsHeld())
        {
            onTick(CurrentTime);
            var left = EndTime - TimeMaster.UnixNow;
            yield return Wait.Seconds(0.5);
            if (IsDurationActive && !IsSeen()) EndTime = TimeMaster.UnixNow + left;
        }
        // Not inside the call that started it: two empty phases would call each other for ever.
        yield return null;
        IsRunning = false;
        var wasDuration = IsDurationActive;
        IsDurationActive = false;
        (wasDuration ? onDurationComplete : onIntervalComplete)();
    }
}
