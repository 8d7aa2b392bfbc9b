using System.Collections;
using App.Core.Clicker.Dto;

namespace App.Core.Clicker.Controller;

/// <summary>Taps by itself for a while. Taps that a long frame held up are made good.</summary>
public sealed class AutoClicker(AutoClickerDto settings, Action onClick, Action onComplete) : IDisposable
{
    private TaskHandle? m_Task;
    private long m_ClickCount;
    private double m_LastCheck;

    public bool IsActive { get; private set; }
    public float RemainingTime { get; private set; }

    public void StartAutoClick(float seconds)
    {
        if (settings.IntervalMilliseconds <= 0)
        {
            Log.Error(this, "an interval of 0 switches the auto-clicker off");
            return;
        }
        m_Task?.Stop();
        IsActive = true;
        RemainingTime = Math.Min(seconds, settings.DurationSeconds);
        m_ClickCount = (long)((settings.DurationSeconds - RemainingTime) / settings.IntervalSeconds);
        m_Task = GlobalCoroutineProvider.DoCoroutine(Run());
    }

    public void StopAutoClick()
    {
        IsActive = false;
        m_Task?.Stop();
        onComplete();
    }

    public void Pause() => m_Task?.Stop();

    public void Resume()
    {
        if (!IsActive) return;
        m_Task?.Stop();
        m_Task = GlobalCoroutineProvider.DoCoroutine(Run());
    }

    public void Dispose() => m_Task?.Stop();

    private IEnumerator Run()
    {
        // The time without it does not count.
        m_LastCheck = Runtime.Current.Time;
        while (IsActive)
        {
            if (RemainingTime <= 0)
            {
                IsActive = false;
                onComplete();
                yield break;
            }
            yield return Wait.Seconds(settings.IntervalSeconds / 2);
            var now = Runtime.Current.Time;
            RemainingTime -= (float)(now - m_LastCheck);
            while (RemainingTime <= settings.DurationSeconds - settings.IntervalSeconds * (m_ClickCount + 1))
            {
                onClick();
                m_ClickCount++;
            }
            m_LastCheck = now;
        }
    }
}
