using System.Collections;

namespace App.Core.Windows;

/// <summary>Shows and hides one window, and runs the animation of each change.</summary>
internal sealed class WindowController(WindowRegistrationNode window, ILogger logger)
{
    /// <summary>The key is the state that the animation leads to.</summary>
    private readonly Dictionary<string, IWindowAnimation> m_WindowAnimations = new()
    {
        [WindowStates.Opening] = window.OpenAnimation,
        [WindowStates.Closing] = window.CloseAnimation,
        [WindowStates.Revealing] = window.RevealAnimation,
        [WindowStates.Hiding] = window.HideAnimation,
    };
    private IWindowGraphics? m_WindowGraphics;
    private ObjectAnimatableEntity? m_AnimatableEntity;
    private SignalEventsProducer? m_Heard;
    private SignalsTransmitter? m_SignalsTransmitter;
    private AnimationTransition? m_Transition;
    private string? m_UntoldRest;
    private bool m_HasGraphics;

    public WindowStateEventsProducer StateEvents { get; } = new(window.WindowKey);
    public WindowSignalsProducer Signals { get; } = new();

    /// <summary>The window's object, for what moves it. Makes the view if need be.</summary>
    public ObjectAnimatableEntity? GetAnimatableEntity()
    {
        Create();
        return m_AnimatableEntity;
    }

    public bool IsVisible { get; private set; }
    public bool HearsTaps { set { if (m_AnimatableEntity != null) m_AnimatableEntity.HearsTaps = value; } }

    public void PressBack() => (m_WindowGraphics as WindowView)?.BackButton?.Press();
    public bool TryGoBack() => m_WindowGraphics is WindowView view && view.TryGoBack();

    /// <summary>The window's owner writes its content anew.</summary>
    public void Fill()
    {
        (m_WindowGraphics as WindowView)?.AllowAgain();
        try { window.Fill?.Invoke(); }
        catch (Exception e) { Log.Exception(m_WindowGraphics, e, "fill"); }
    }

    /// <summary>Starts the change. None when there is nothing to show.</summary>
    public AnimationTransition? ChangeState(string state)
    {
        Create();
        if (m_WindowGraphics == null)
        {
            logger.Log(LogKind.Error, $"Instance of IWindowGraphics can't be null! Window key '{window.WindowKey}'");
            return null;
        }
        TellRest();
        if (state == WindowStates.Opening) window.PreOpenConfigurator?.Invoke(m_WindowGraphics);
        if (WindowStates.Shows(state)) Fill();

        m_Transition?.Abandon();
        var animation = m_WindowAnimations[state];
        var transition = m_Transition = new AnimationTransition(window.WindowKey, state, animation.Duration, Finish);
        StateEvents.NotifyOnStateChanged(state);
        if (WindowStates.Shows(state)) Show(true);
        transition.Run(animation);
        return transition;
    }

    /// <summary>Connects the view's signals to this window, before it first shows.</summary>
    public void Hear(IWindowGraphics view)
    {
        if (view is WindowView own) own.Wrapper = window.Wrapper;
        m_Heard = view.SignalEvents;
        m_Heard?.Attach(m_SignalsTransmitter ??= new SignalsTransmitter(window.WindowKey, Signals));
    }

    /// <summary>The view no longer speaks for this window.</summary>
    public void Dispose() => m_Heard?.Detach(m_SignalsTransmitter!);

    private void Finish(AnimationTransition transition)
    {
        m_Transition = null;
        var rest = WindowStates.RestOf(transition.FromState);
        if (rest != WindowStates.Opened) Show(false);
        if (rest == WindowStates.Closed) m_AnimatableEntity?.ScrollToTop();
        m_UntoldRest = rest;
        // The next window starts to move before this one's observers hear where it came to rest.
        transition.Complete();
        TellRest();
    }

    private void TellRest()
    {
        if (m_UntoldRest is not { } rest) return;
        m_UntoldRest = null;
        StateEvents.NotifyOnStateChanged(rest);
    }

    private void Show(bool isVisible)
    {
        IsVisible = isVisible;
        try { m_WindowGraphics!.SetActive(isVisible); }
        catch (Exception e) { Log.Exception(m_WindowGraphics, e, isVisible ? "show" : "hide"); }
    }

    private void Create()
    {
        if (m_HasGraphics) return;
        m_HasGraphics = true;
        m_WindowGraphics = window.CreateWindowFunc();
        if (m_WindowGraphics == null) return;
        Show(false);
        m_AnimatableEntity = window.CreateAnimatableEntityFunc(m_WindowGraphics);
        if (m_AnimatableEntity != null)
            foreach (var animation in m_WindowAnimations.Values.Distinct()) animation.SetAnimatableEntity(m_AnimatableEntity);
        Hear(m_WindowGraphics);
    }
}

/// <summary>One change of a window's state, from its first frame until it rests.</summary>
internal sealed class AnimationTransition(string windowKey, string fromState, double duration, Action<AnimationTransition> finish)
{
    private TaskHandle? m_Task;

    public string WindowKey { get; } = windowKey;
    /// <summary>The state that was asked for; it leads to one of rest.</summary>
    public string FromState { get; } = fromState;
    public double Duration { get; } = duration;
    public bool IsCompleted { get; private set; }
    public event Action? OnTransitionCompleted;

    public void Run(IWindowAnimation animation)
    {
        m_Task = Runtime.Current.Tasks.Start(this, Animate());
        IEnumerator Animate()
        {
            yield return animation.Animate();
            if (!IsCompleted) finish(this);
        }
    }

    /// <summary>Ends the animation where it is; the window rests at once.</summary>
    public void BreakCurrentAnimation()
    {
        if (IsCompleted) return;
        m_Task?.Stop();
        finish(this);
    }

    /// <summary>A newer change of the same window has taken over.</summary>
    public void Abandon()
    {
        IsCompleted = true;
        m_Task?.Stop();
    }

    public void Complete()
    {
        IsCompleted = true;
        OnTransitionCompleted?.Invoke();
    }
}
