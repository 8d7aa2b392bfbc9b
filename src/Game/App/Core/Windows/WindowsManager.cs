using System.Collections;

namespace App.Core.Windows;

/// <summary>Keeps the stack of open windows and turns each change of it into changes of the windows' states, one after another.</summary>
public sealed class WindowsManager(WindowsManagerSettings settings, ILogger logger) : IWindowsManager
{
    private readonly record struct ChangeStateInfo(string WindowKey, string State, StackOperationInfo? StackOperation);

    private readonly WindowsStackController m_WindowsStackController = new(logger);
    private readonly WindowBuilderFactory m_WindowBuilderFactory = new(settings, logger);
    private readonly Dictionary<string, WindowRegistrationNode> m_NodesCacheMap = [];
    private readonly Queue<ChangeStateInfo> m_ChangeStateQueue = new();
    private readonly WindowStackEventsProducer m_WindowStackEventProducer = new();
    private AnimationTransition? m_AnimationTransition;
    private bool m_IsStartingChange;
    private bool m_IsReady;

    public IWindowStackEventsProducer StackEvents => m_WindowStackEventProducer;
    public int WindowsInStackCount => m_WindowsStackController.Count;
    public WindowPeekInfo Peek() => m_WindowsStackController.Peek();
    public bool HasWindow(string windowKey) => m_NodesCacheMap.ContainsKey(windowKey);
    public bool HasWindowInStack(string windowKey) => m_WindowsStackController.Contains(windowKey);
    public void SetReadyState() => m_IsReady = true;
    public bool IsReady() => m_IsReady;

    // ---- registration

    public IWindowBuilder Declare(string windowKey)
    {
        if (string.IsNullOrEmpty(windowKey))
        {
            Error("windowKey cannot be null or empty");
            return WindowBuilder.Invalid;
        }
        if (HasWindow(windowKey))
        {
            Error($"Window with key {windowKey} already registered!");
            return WindowBuilder.Invalid;
        }
        return m_WindowBuilderFactory.Create(this, windowKey);
    }

    internal WindowWrapper RegisterWindow(WindowRegistrationNode window)
    {
        var controller = window.Controller = new WindowController(window, logger);
        if (window.IsListenToCloseButtonClick) controller.Signals.Attach(new CloseButtonClickObserver(this));
        foreach (var observer in window.SignalsObservers) controller.Signals.Attach(observer);
        foreach (var observer in window.StatementObservers) controller.StateEvents.Attach(observer);
        m_NodesCacheMap[window.WindowKey] = window;
        return new WindowWrapper(this, window.WindowKey, controller.StateEvents, controller.Signals);
    }

    internal WindowRegistrationNode? GetNode(string windowKey) => m_NodesCacheMap.GetValueOrDefault(windowKey);

    public bool Unregister(string windowKey)
    {
        if (!HasWindow(windowKey)) return false;
        if (m_WindowsStackController.Peek().TopWindowKey == windowKey) m_WindowsStackController.Remove(windowKey);
        m_NodesCacheMap.Remove(windowKey);
        UpdateTaps();
        return true;
    }

    public int UnsubscribeAllInContext<T>() => UnsubscribeAllInContext(typeof(T));

    public int UnsubscribeAllInContext(Type targetContextType)
    {
        var windows = m_NodesCacheMap.Values.Where(window => window.ContextType == targetContextType).ToArray();
        foreach (var window in windows)
        {
            window.Controller.Dispose();
            m_NodesCacheMap.Remove(window.WindowKey);
            m_WindowsStackController.Remove(window.WindowKey);
        }
        return windows.Length;
    }

    // ---- the stack

    public bool Open(string windowKey, Action? fill = null) => Push(windowKey, WindowStates.Opening, fill);
    public bool AddHiddenWindow(string windowKey, Action? fill = null) => Push(windowKey, WindowStates.Hiding, fill);

    private bool Push(string windowKey, string state, Action? fill)
    {
        if (GetNode(windowKey) is not { } window)
        {
            Error($"Window with key {windowKey} is not registered yet!");
            return false;
        }
        if (window.IsRemainVisibleWhenOverlaid && m_WindowsStackController.Contains(windowKey))
        {
            Error($"Window with key {windowKey} is already opened and visible in stack! It can't be opened second time!");
            return false;
        }
        var push = m_WindowsStackController.Push(new WindowPushArgs(windowKey, window.IsUniqueInStack));
        if (push.Result || fill != null) window.Fill = fill;
        if (!push.Result)
        {
            // The window is in view already, with other content.
            if (fill != null && window.Controller.IsVisible) window.Controller.Fill();
            return false;
        }
        if (!window.IsPopAllowed && !window.Controller.Signals.HasCloseButtonListeners())
            Error(
                $"Well there is no default means to close the '{windowKey}' window! It is recommended to enable window closing via pop function or via the close button!");

        // A popup leaves the window below it visible, unless that is a popup too.
        if (push.ToHideWindowKey is { } covered && (!window.IsPopup || GetNode(covered) is { IsPopup: true }))
            Enqueue(covered, WindowStates.Hiding);
        Enqueue(windowKey, state, StackOperations.Push, windowKey);
        return true;
    }

    /// <summary>"Back" on the keyboard answers also what must be answered.</summary>
    internal void PressBack()
    {
        if (m_WindowsStackController.Peek() is { HasOpenedWindows: true } top && GetNode(top.TopWindowKey) is { IsPopAllowed: false } window)
            window.Controller.PressBack();
        else PopWindow();
    }

    public bool PopWindow()
    {
        var top = m_WindowsStackController.Peek();
        if (!top.HasOpenedWindows) return false;
        if (GetNode(top.TopWindowKey) is not { } window)
        {
            Error($"Window '{top.TopWindowKey}' is not registered yet!");
            return false;
        }
        if (!window.IsPopAllowed)
        {
            logger.Log(LogKind.Info, $"Window with key '{window.WindowKey}' is not allowed to close via PopWindow function! " +
                "You can change the value of this property when configuring WindowManager OR when you register this window.");
            return false;
        }
        return window.Controller.TryGoBack() || Apply(m_WindowsStackController.Pop());
    }

    public bool Close(string windowKey) => Apply(m_WindowsStackController.Pull(windowKey));

    public bool CloseAll()
    {
        if (m_WindowsStackController.Count == 0) return false;
        // Hidden windows below the top may stay as they are. Popups do not: their owners wait to hear that they closed.
        var windows = m_WindowsStackController.Select(GetNode).OfType<WindowRegistrationNode>().ToArray();
        var hasPopup = windows.Any(window => window.IsPopup);
        var others = windows.Where(window => hasPopup || IsSeenNowOrSoon(window)).Select(window => window.WindowKey).ToList();
        others.Remove(m_WindowsStackController.Peek().TopWindowKey);

        var result = Apply(m_WindowsStackController.Clear());
        foreach (var key in others) Enqueue(key, WindowStates.Closing);
        return result;
    }

    private bool IsSeenNowOrSoon(WindowRegistrationNode window) =>
        window.Controller.IsVisible || m_ChangeStateQueue.Any(change => change.WindowKey == window.WindowKey && WindowStates.Shows(change.State));

    private bool Apply(WindowPopArgs pop)
    {
        if (!pop.Result) return false;
        if (pop.ToRevealWindow == null) Enqueue(pop.ToCloseWindow!, WindowStates.Closing, StackOperations.Pop);
        else
        {
            Enqueue(pop.ToCloseWindow!, WindowStates.Closing);
            Enqueue(pop.ToRevealWindow, WindowStates.Revealing, StackOperations.Pop, pop.ToRevealWindow);
        }
        return true;
    }

    // ---- changes of state

    private void Enqueue(string windowKey, string state, string? stackOperation = null, string? topWindow = null)
    {
        if (settings.WindowAnimationInteraction == WindowAnimationInteraction.Break) m_AnimationTransition?.BreakCurrentAnimation();
        m_ChangeStateQueue.Enqueue(new ChangeStateInfo(windowKey, state,
            stackOperation == null ? null : new StackOperationInfo(stackOperation, topWindow, m_WindowsStackController.Count)));
        StartChanges();
    }

    private bool IsWaiting => settings.WindowAnimationInteraction == WindowAnimationInteraction.Wait && m_AnimationTransition is { IsCompleted: false };

    private void StartChanges()
    {
        // Observers may open and close windows while a change starts: those changes come after this one.
        if (m_IsStartingChange) return;
        m_IsStartingChange = true;
        try
        {
            while (!IsWaiting && m_ChangeStateQueue.TryDequeue(out var change))
            {
                try
                {
                    Start(change);
                }
                catch (Exception e)
                {
                    logger.LogException(e); // the next ones still have their turn
                }
            }
        }
        finally { m_IsStartingChange = false; }
        UpdateTaps();
    }

    /// <summary>Windows that were told to close, or are covered, hear no more taps, also while their change waits for its turn.</summary>
    private void UpdateTaps()
    {
        var top = m_WindowsStackController.Peek().TopWindowKey;
        foreach (var window in m_NodesCacheMap.Values)
            window.Controller.HearsTaps = (window.WindowKey == top || !m_WindowsStackController.Contains(window.WindowKey)) && !IsLeaving(window.WindowKey);
    }

    private bool IsLeaving(string windowKey) =>
        m_AnimationTransition is { IsCompleted: false } running && running.WindowKey == windowKey && !WindowStates.Shows(running.FromState)
        || m_ChangeStateQueue.Any(change => change.WindowKey == windowKey && !WindowStates.Shows(change.State));

    private void Start(ChangeStateInfo change)
    {
        if (GetNode(change.WindowKey) is not { } window)
        {
            Error($"Window with key {change.WindowKey} is not registered yet!");
            return;
        }
        if (window.IsForegroundOnOpen && WindowStates.Shows(change.State)) window.Controller.GetAnimatableEntity()?.ToForeground();
        if (change.StackOperation is { } operation) m_WindowStackEventProducer.NotifyOnStackChanged(operation);
        if (window.IsRemainVisibleWhenOverlaid && change.State is WindowStates.Hiding) return;
        if (window.IsRemainVisibleWhenOverlaid && change.State is WindowStates.Revealing && window.Controller.IsVisible)
        {
            window.Controller.Fill();
            return;
        }

        if (window.Controller.ChangeState(change.State) is not { } transition)
        {
            Error(
                $"Can't execute animation transition for window {change.WindowKey} from state {change.State}! Reason: Transition isn't valid.\nMove to next transition...");
            return;
        }
        m_AnimationTransition = transition;
        if (transition.IsCompleted) return;
        transition.OnTransitionCompleted += StartChanges;
        Runtime.Current.Tasks.Start(this, EndInTime(transition));
    }

    /// <summary>An animation that never ends would keep every later window waiting.</summary>
    private IEnumerator EndInTime(AnimationTransition transition)
    {
        yield return Wait.Seconds(transition.Duration);
        yield return null; // one that ends exactly in time may take this frame
        if (transition.IsCompleted) yield break;
        Error(
            $"Animation transition for window '{transition.WindowKey}' from state '{transition.FromState}' is not completed by duration! Force break the animation to complete the transition!");
        transition.BreakCurrentAnimation();
    }

    private void Error(string message) => logger.Log(LogKind.Error, message);
}
