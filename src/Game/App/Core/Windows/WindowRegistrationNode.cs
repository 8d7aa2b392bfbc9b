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

    public required IWindowAnimation OpenAnimation, CloseAnimation, RevealAnimation, HideAnimation;
    public readonly List<IWindowSignalsObserver> SignalsObservers = [];
    public readonly List<IWindowStatementObserver> StatementObservers = [];

    // Set when the window is submitted.
    public Func<IWindowGraphics?> CreateWindowFunc = null!;
    public WindowController Controller = null!;
    public WindowWrapper? Wrapper;
    public bool IsSubmitted => Wrapper != null;
}
