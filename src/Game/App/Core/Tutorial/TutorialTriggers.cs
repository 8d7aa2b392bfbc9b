using System.Collections;

namespace App.Core.Tutorial;

/// <summary>The player did it, whichever way he took.</summary>
public sealed class TutorialDoneTrigger(Func<bool> isDone) : CompleteStepTrigger
{
    private TaskHandle? m_CheckTask;

    public override void Init()
    {
        if (isDone()) TellComplete();
        else m_CheckTask = GlobalCoroutineProvider.DoCoroutine(TellWhenDone());
    }

    public override void Dispose() => m_CheckTask?.Stop();

    private IEnumerator TellWhenDone()
    {
        yield return Wait.Until(isDone);
        TellComplete();
    }
}
