using System.Collections;
using App.Core.Raid;
using Common.Utils;

namespace App.Core.Tutorial;

/// The player did it, whichever way he took.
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

/// The player presses a button.
public class ClickButtonTrigger(ITutorialTargetFinder finder) : CompleteStepTrigger
{
    private Button? m_TargetButton;

    public override void Init()
    {
        m_TargetButton = finder.GetTarget().Object?.Get<Button>();
        m_TargetButton?.OnClick.Add(TellComplete);
    }

    public override void Dispose() => m_TargetButton?.OnClick.Remove(TellComplete);
}

/// The player looks at the raids for the first time.
public sealed class TutorialRaidTrigger(ITutorialTargetFinder finder, RaidController raids) : ClickButtonTrigger(finder)
{
    public override void Init()
    {
        if (raids.WasShown)
        {
            TellComplete();
            return;
        }
        raids.OnShown += TellComplete;
        base.Init();
    }

    public override void Dispose()
    {
        raids.OnShown -= TellComplete;
        base.Dispose();
    }
}
