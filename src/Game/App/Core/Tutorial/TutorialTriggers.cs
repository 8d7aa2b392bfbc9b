using System.Collections;
using App.Core.Raid;

namespace App.Core.Tutorial;

/// <summary>Ends a step when the player has done what it asks for, in whatever way. The next one comes when he has watched what that brought.</summary>
public sealed class TutorialDoneTrigger(Func<bool> isDone, double secondsToWatch = 0) : CompleteStepTrigger
{
    private TaskHandle? m_CheckTask;

    public override bool IsDone => isDone();

    public override void Init()
    {
        if (isDone()) TellComplete();
        else m_CheckTask = GlobalCoroutineProvider.DoCoroutine(TellWhenDone());
    }

    public override void Dispose() => m_CheckTask?.Stop();

    private IEnumerator TellWhenDone()
    {
        yield return Wait.Until(isDone);
        yield return Wait.Seconds(secondsToWatch);
        TellComplete();
    }
}

/// <summary>The player taps a button: the one that is found, else the one that is given, else the bubble of the hint.</summary>
public class ClickButtonTrigger(TutorialGuide guide) : CompleteStepTrigger
{
    private Button? m_Heard;

    public ITutorialTargetFinder? Finder { get; init; }
    public Button? TargetButton { get; init; }

    public override void Init()
    {
        m_Heard = Finder?.GetTarget().Object?.GetInChildren<Button>() ?? TargetButton ?? guide.Hint.Button;
        m_Heard.OnClick.Add(TellComplete);
    }

    public override void Dispose() => m_Heard?.OnClick.Remove(TellComplete);
}

/// <summary>Ends a step by a tap, and when the player opens the raids' window for the first time or has opened it before.</summary>
public sealed class TutorialRaidTrigger(TutorialGuide guide, RaidController raids) : TutorialWishTrigger(guide)
{
    public override bool IsDone => raids.WasShown;

    public override void Init()
    {
        if (IsDone)
        {
            TellComplete();
            return;
        }
        base.Init();
        raids.OnShown += TellComplete;
    }

    public override void Dispose()
    {
        base.Dispose();
        raids.OnShown -= TellComplete;
    }
}

/// <summary>
/// Ends a step by a tap, and for good once the player has what it speaks of, or is long past it. Who leaves the bubble alone has read it
/// after some minutes: it holds up no other hint.
/// </summary>
public class TutorialWishTrigger : ClickButtonTrigger
{
    private const double SecondsToRead = 180, LeastToRead = 10;

    private readonly TutorialGuide m_Guide;
    private readonly Func<bool> m_IsOver;
    private readonly TutorialDoneTrigger m_Over;
    private double m_ReadAt, m_Left = SecondsToRead;

    public TutorialWishTrigger(TutorialGuide guide, Func<bool>? isOver = null) : base(guide)
    {
        (m_Guide, m_IsOver) = (guide, isOver ?? (() => false));
        m_Over = new(() => m_IsOver() || guide.SecondsSeen > m_ReadAt);
    }

    public override bool IsDone => m_IsOver();

    public override void Init()
    {
        base.Init();
        m_ReadAt = m_Guide.SecondsSeen + Math.Max(m_Left, LeastToRead);
        m_Over.OnComplete += TellComplete;
        m_Over.Init();
    }

    public override void Dispose()
    {
        base.Dispose();
        m_Left = m_ReadAt - m_Guide.SecondsSeen;
        m_Over.Dispose();
        m_Over.OnComplete -= TellComplete;
    }
}
