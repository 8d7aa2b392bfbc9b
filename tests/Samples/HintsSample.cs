using App.Core.Tutorial;

namespace Samples;

/// <summary>Two hints, of which the second waits for the first.</summary>
public sealed class HintsSample() : GameSample("A hint has conditions, actions and something that ends it. They come one at a time.")
{
    private bool m_isDoorOpen, m_isBreadSold;

    protected override void OnCreated()
    {
        var open = new TutorialStep("open_door")
        {
            StartActions = [new TutorialCustomAction(() => Say("open the door!"))],
            CompleteTrigger = new TutorialDoneTrigger(() => m_isDoorOpen),
            CompleteActions = [new TutorialCustomAction(() => Say("the door is open"))],
        };
        var sell = new TutorialStep("sell_bread")
        {
            Conditions = [new TutorialCompleteStepCondition(open)],
            StartActions = [new TutorialCustomAction(() => Say("now sell a bread!"))],
            CompleteTrigger = new TutorialDoneTrigger(() => m_isBreadSold),
            CompleteActions = [new TutorialCustomAction(() => Say("well done"))],
        };
        new TutorialQueue([sell, open]).Start();
        CallLater(() => m_isDoorOpen = true, 2);
        CallLater(() => m_isBreadSold = true, 4);
    }
}
