using System.Collections;
using App.Core.Clicker.Controller;
using App.Core.Raid;

namespace App.Core.Tutorial;

/// <summary>Tells each time something begins to hold, and each time it ends.</summary>
public class TutorialWhenCondition(Func<bool> holds) : TutorialCondition
{
    private const double SecondsBetweenLooks = 0.25;

    private TaskHandle? m_CheckTask;

    public override bool Check() => holds();
    public override void Init() => m_CheckTask = GlobalCoroutineProvider.DoCoroutine(Watch());

    public override void Dispose() => m_CheckTask?.Stop();

    private IEnumerator Watch()
    {
        for (var (before, now) = (Check(), false); ; before = now)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            now = Check();
            if (now != before) TellReady();
        }
    }
}

/// <summary>Raids begin, and the player has not heard of them.</summary>
public sealed class TutorialRaidCondition(RaidController raids, ClickerController clicker) : TutorialWhenCondition(() =>
    raids is { IsFeatureEnabled: true, TutorialEnabled: true, WasShown: false } && clicker.Level + 1 >= raids.ClickerLevel && clicker.Check());

/// <summary>Holds when one of these steps was done, or the group it belongs to.</summary>
public sealed class TutorialCompleteStepCondition(params IReadOnlyList<TutorialStep> steps) : TutorialCondition
{
    /// <summary>The step itself must be done; the end of its group is not enough.</summary>
    public bool LooksAtStepAlone { get; init; }

    public override bool Check() => steps.Any(step => LooksAtStepAlone ? step.Data.IsComplete : step.IsComplete);

    public override void Init()
    {
        foreach (var step in steps) step.OnCompleteStep += TellReady;
    }

    public override void Dispose()
    {
        foreach (var step in steps) step.OnCompleteStep -= TellReady;
    }
}
