using System.Numerics;

namespace App.Core.Tutorial;

/// <summary>Calls an operation of another feature.</summary>
public sealed class TutorialCustomAction(Action? action) : TutorialAction
{
    public override void Invoke()
    {
        if (action == null) TellError("Event is empty!");
        else action();
    }
}

/// <summary>Darkens what lies around the target until the step ends.</summary>
public sealed class TutorialHighlightAction(TutorialGuide? guide, ITutorialTargetFinder? finder) : TutorialAction
{
    public override void Invoke()
    {
        if (finder == null) TellError("Finder not found!");
        else if (!finder.IsThere) TellError("Target not found!");
        else if (guide == null) TellError("Parent is null!");
        else guide.Light(finder);
    }

    public override void Dispose() => guide?.PutOutLight();
}

/// <summary>Lets the hand point at the target. It stays until another of these, without a finder, takes it away.</summary>
public sealed class TutorialHandClickAction(TutorialGuide? guide, ITutorialTargetFinder? finder = null, Vector2 offset = default) : TutorialAction
{
    public override void Invoke()
    {
        if (guide == null) TellError("Hand in null!");
        else if (finder == null) guide.HideHand();
        else if (!finder.IsThere) TellError("Target in null!");
        else guide.PointAt(finder, offset);
    }
}

/// <summary>Says something about the target. The bubble stays until another of these, without a finder, takes it away.</summary>
public sealed class TutorialHintAction(TutorialGuide? guide, ITutorialTargetFinder? finder = null, string textKey = "", bool showTapToContinueText = false)
    : TutorialAction
{
    /// <summary>The way from the middle of the screen to that of the bubble.</summary>
    public Vector2 Offset { get; init; }
    /// <summary>What the text names, as it is when the hint comes.</summary>
    public Func<IEnumerable<object>> Values { get; init; } = () => [];

    public override void Invoke()
    {
        if (guide == null) TellError("Hint in null!");
        else if (finder == null) guide.Hint.Hide();
        else guide.Say(finder, Money.Fill(TranslationManager.TranslateRaw(textKey, "tutorial"), Values()), Offset, showTapToContinueText);
    }
}
