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

    public void StartAutoClick()
    {
        (IsActive, m_ClickCount, RemainingTime) = (true, 0, settings.DurationSeconds);
        Resume();
    }

    public void StopAutoClick()
    {
        m_Task?.Stop();
        Complete();
    }

    public void Pause() => m_Task?.Stop();

    /// <summary>Goes on with the time that is left. Minimised time does not count: all its taps would come at once.</summary>
    public void Resume()
    {
        if (!IsActive) return;
        m_Task?.Stop();
        m_LastCheck = Runtime.Current.Time;
        m_Task = GlobalCoroutineProvider.DoCoroutine(Run());
    }

    public void Dispose() => m_Task?.Stop();

    private IEnumerator Run()
    {
        while (RemainingTime > 0)
        {
            yield return Wait.Seconds(settings.IntervalSeconds / 2);
            var now = Runtime.Current.Time;
            RemainingTime -= (float)(now - m_LastCheck);
            m_LastCheck = now;
            for (; RemainingTime <= settings.DurationSeconds - settings.IntervalSeconds * (m_ClickCount + 1); m_ClickCount++) onClick();
        }
        Complete();
    }

    private void Complete()
    {
        IsActive = false;
        onComplete();
    }
}
