using System.Collections;
using App.Core.Clicker.Signal;

namespace App.Core.AutoClickBlock;

/// <summary>Shows taps to the checkers, for as long as a window lasts. The first tap opens it.</summary>
internal sealed class AutoClickBlockRecorder(IClickerCriteriaChecker[] checkers, float recordTime, Action onFinished)
{
    private float m_RemainingTime;
    private TaskHandle? m_Recording;

    public bool IsRecording => m_RemainingTime > 0;

    public void RecordClick(ClickEventInfo click)
    {
        if (!IsRecording) StartWindow();
        foreach (var checker in checkers) checker.RecordClick(click);
    }

    public void StartWindow()
    {
        m_RemainingTime = recordTime;
        Continue();
    }

    public void Stop() => m_Recording?.Stop();

    public void Continue()
    {
        Stop();
        if (IsRecording) m_Recording = GlobalCoroutineProvider.DoCoroutine(Record());
    }

    private IEnumerator Record()
    {
        while (m_RemainingTime > 0)
        {
            yield return Wait.Seconds(1);
            m_RemainingTime--;
        }
        m_RemainingTime = 0;
        onFinished();
    }
}
