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

/// <summary>Darkens what lies around the target.</summary>
public sealed class TutorialHighlightAction(TutorialGuide guide, ITutorialTargetFinder finder) : TutorialAction
{
    public override void Invoke()
    {
        if (finder.IsThere) guide.PointAt(finder);
        else TellError("Target not found!");
    }

    public override void Dispose() => guide.StopPointingAt(finder);
}

/// <summary>Lets a hand point at what is lit, or takes it away.</summary>
public sealed class TutorialHandClickAction(TutorialGuide guide, bool isShown = true) : TutorialAction
{
    public override void Invoke() => guide.HasHand = isShown;
}

/// <summary>Says something beside what is lit; without a text, the bubble goes. The first line of the text is its title.</summary>
public sealed class TutorialHintAction(TutorialGuide guide, string? textKey, bool showTapToContinueText = false) : TutorialAction
{
    public override void Invoke() => guide.Say(textKey == null ? "" : TranslationManager.TranslateRaw(textKey, "tutorial"), showTapToContinueText);
}
