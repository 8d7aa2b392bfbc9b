using Engine;
using Utils;

namespace Samples;

/// <summary>A pad that feels a finger.</summary>
public sealed class FingersSample() : Sample("Anybody can listen to a finger that rests or swipes, and stop listening.")
{
    protected override void OnCreated()
    {
        var pad = Stage.Add(Kit.Frame(Look.VioletFill, 40, catchesTaps: true).Fills());
        pad.Add(Kit.Text(Look.Title, "Hold, or swipe", TextAlign.Center).Fills());
        var hold = pad.Attach(new HoldHandler());
        var swipes = pad.Attach(new SwipeInputReader());
        hold.AddHoldListener(TellHold);
        hold.AddReleaseListener(TellRelease);
        swipes.AddSwipeListener(TellSwipe);
        Say("the pad listens for ten seconds");
        CallLater(() =>
        {
            hold.RemoveHoldListener(TellHold);
            hold.RemoveReleaseListener(TellRelease);
            swipes.RemoveSwipeListener(TellSwipe);
            Say("it listens no more");
        }, 10);
    }

    private void TellHold() => Say("a finger rests on it");
    private void TellRelease() => Say("the finger is gone");
    private void TellSwipe(int pages) => Say(pages > 0 ? "to the next page" : "to the page before");
}
