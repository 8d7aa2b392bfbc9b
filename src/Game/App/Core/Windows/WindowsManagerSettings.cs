namespace App.Core.Windows;

/// <summary>Defaults of every registration.</summary>
public sealed class WindowsManagerSettings
{
    public bool IsListenToCloseButtonClick = true;
    public bool IsPopAllowed = true;
    public bool IsUniqueInStack;
    public bool IsForegroundOnOpen = true;
    public bool IsRemainVisibleWhenOverlaid;
    public bool IsPopup;
    public Type ContextType = typeof(SceneWindowContext);
    public WindowAnimationInteraction WindowAnimationInteraction = WindowAnimationInteraction.None;

    // One animation for each window: it remembers where its window stands.
    public Func<IWindowAnimation> OpenAnimationFactory = () => new EmptyAnimation();
    public Func<IWindowAnimation> CloseAnimationFactory = () => new EmptyAnimation();
    public Func<IWindowAnimation> RevealAnimationFactory = () => new EmptyAnimation();
    public Func<IWindowAnimation> HideAnimationFactory = () => new EmptyAnimation();

    /// <summary>Makes the object that those animations move.</summary>
    public Func<IWindowGraphics, ObjectAnimatableEntity?> CreateAnimatableEntityFunc = ObjectAnimatableEntity.Of;

    public readonly List<IWindowSignalsObserver> SignalsObservers = [];
    public readonly List<IWindowStatementObserver> StatementObservers = [];
}

/// <summary>How a new change of state meets one that is still running.</summary>
public enum WindowAnimationInteraction
{
    /// <summary>Both run.</summary>
    None,
    /// <summary>The running one is ended at once.</summary>
    Break,
    /// <summary>The new one waits for its turn.</summary>
    Wait,
}
