using SkiaSharp;

namespace App.Core.Windows;

/// <summary>All that is known of one registered window.</summary>
internal sealed class WindowRegistrationNode
{
    public required string WindowKey { get; init; }
    public Type ContextType = typeof(SceneWindowContext);
    public bool IsListenToCloseButtonClick;
    public bool IsPopAllowed;
    public bool IsUniqueInStack;
    public bool IsRemainVisibleWhenOverlaid;
    public bool IsPopup;
    public bool IsForegroundOnOpen;
    public SKColor? WindowBackgroundColor;
    public Action<IWindowGraphics>? PreOpenConfigurator;
    /// <summary>Writes what the open window shows; forgotten when the window closes.</summary>
    public Action? Fill;
    public required Func<IWindowGraphics, ObjectAnimatableEntity?> CreateAnimatableEntityFunc;

    /// <summary>The key is the state that the animation leads to.</summary>
    public readonly Dictionary<string, IWindowAnimation> Animations = [];
    public readonly List<IWindowSignalsObserver> SignalsObservers = [];
    public readonly List<IWindowStatementObserver> StatementObservers = [];

    /// <summary>Set when the window is submitted.</summary>
    public WindowController Controller = null!;
    public WindowWrapper? Wrapper;
    public bool IsSubmitted => Wrapper != null;

    public static WindowRegistrationNode From(WindowsManagerSettings settings, string key)
    {
        var window = new WindowRegistrationNode
        {
            WindowKey = key,
            ContextType = settings.ContextType,
            IsListenToCloseButtonClick = settings.IsListenToCloseButtonClick,
            IsPopAllowed = settings.IsPopAllowed,
            IsUniqueInStack = settings.IsUniqueInStack,
            IsRemainVisibleWhenOverlaid = settings.IsRemainVisibleWhenOverlaid,
            IsPopup = settings.IsPopup,
            IsForegroundOnOpen = settings.IsForegroundOnOpen,
            CreateAnimatableEntityFunc = settings.CreateAnimatableEntityFunc,
        };
        window.Animations[WindowStates.Opening] = settings.OpenAnimationFactory();
        window.Animations[WindowStates.Closing] = settings.CloseAnimationFactory();
        window.Animations[WindowStates.Revealing] = settings.RevealAnimationFactory();
        window.Animations[WindowStates.Hiding] = settings.HideAnimationFactory();
        window.SignalsObservers.AddRange(settings.SignalsObservers);
        window.StatementObservers.AddRange(settings.StatementObservers);
        return window;
    }
}
