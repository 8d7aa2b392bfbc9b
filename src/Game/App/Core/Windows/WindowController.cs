using System.Collections;

namespace App.Core.Windows;

/// Shows and hides one window, and runs the animation of each change.
internal sealed class WindowController(WindowRegistration window, Func<IWindowGraphics?> create, ILogger logger)
{
    private IWindowGraphics? m_graphics;
    private SignalEventsProducer? m_heard;
    private AnimationTransition? m_transition;
    private string? m_untoldRest;
    private bool m_hasGraphics;

    public WindowStateEventsProducer StateEvents { get; } = new(window.Key);
    public WindowSignalsProducer Signals { get; } = new(window.Key);

    /// The window's object, for what moves it. Makes the view if need be.
    public AnimatableEntity? GetAnimatableEntity()
    {
        Create();
        return Entity;
    }

    private AnimatableEntity? Entity { get; set; }

    public bool IsVisible { get; private set; }
    public bool HearsTaps { set { if (Entity != null) Entity.HearsTaps = value; } }

    public bool TryGoBack() => m_graphics is WindowView view && view.TryGoBack();

    /// Its owner writes anew what it shows.
    public void Fill()
    {
        try { window.Fill?.Invoke(); }
        catch (Exception e) { Log.Exception(m_graphics, e, "fill"); }
    }

    /// Starts the change. None when there is nothing to show.
    public AnimationTransition? ChangeState(string state)
    {
        Create();
        if (m_graphics == null)
        {
            logger.Log(LogKind.Error, $"Instance of IWindowGraphics can't be null! Window key '{window.Key}'");
            return null;
        }
        TellRest();
        if (state == WindowStates.Opening) window.PreOpenConfigurator?.Invoke(m_graphics);
        if (WindowStates.Shows(state)) Fill();

        m_transition?.Abandon();
        var animation = window.Animations[state];
        var transition = m_transition = new AnimationTransition(window.Key, state, animation.Duration, Finish);
        StateEvents.NotifyOnStateChanged(state);
        if (WindowStates.Shows(state)) Show(true);
        transition.Run(animation);
        return transition;
    }

    /// From now on, also before it first shows, the view speaks for this window, and can open it.
    public void Hear(IWindowGraphics view)
    {
        if (view is WindowView own) own.Wrapper = window.Wrapper;
        m_heard = view.SignalEvents;
        m_heard?.Attach(Signals);
    }

    /// The view no longer speaks for this window.
    public void Dispose() => m_heard?.Detach(Signals);

    private void Finish(AnimationTransition transition)
    {
        m_transition = null;
        var rest = WindowStates.RestOf(transition.State);
        if (rest != WindowStates.Opened) Show(false);
        if (rest == WindowStates.Closed) Entity?.ScrollToTop();
        m_untoldRest = rest;
        // The next window starts to move before this one's observers hear where it came to rest.
        transition.Complete();
        TellRest();
    }

    private void TellRest()
    {
        if (m_untoldRest is not { } rest) return;
        m_untoldRest = null;
        StateEvents.NotifyOnStateChanged(rest);
    }

    private void Show(bool isVisible)
    {
        IsVisible = isVisible;
        m_graphics!.SetActive(isVisible);
    }

    private void Create()
    {
        if (m_hasGraphics) return;
        m_hasGraphics = true;
        m_graphics = create();
        if (m_graphics == null) return;
        m_graphics.SetActive(false);
        Entity = window.CreateAnimatableEntityFunc(m_graphics);
        if (Entity != null)
            foreach (var animation in window.Animations.Values.Distinct()) animation.SetAnimatableEntity(Entity);
        Hear(m_graphics);
    }
}

/// One change of a window's state, from its first frame until it rests.
internal sealed class AnimationTransition(string windowKey, string state, double duration, Action<AnimationTransition> finish)
{
    private TaskHandle? m_task;

    public string WindowKey { get; } = windowKey;
    public string State { get; } = state;
    public double Duration { get; } = duration;
    public bool IsCompleted { get; private set; }
    public event Action? OnTransitionCompleted;

    public void Run(IWindowAnimation animation)
    {
        m_task = Runtime.Current.Tasks.Start(this, Animate());
        IEnumerator Animate()
        {
            yield return animation.Animate();
            if (!IsCompleted) finish(this);
        }
    }

    /// Ends the animation where it is; the window rests at once.
    public void BreakCurrentAnimation()
    {
        if (IsCompleted) return;
        m_task?.Stop();
        finish(this);
    }

    /// A newer change of the same window has taken over.
    public void Abandon()
    {
        IsCompleted = true;
        m_task?.Stop();
    }

    public void Complete()
    {
        IsCompleted = true;
        OnTransitionCompleted?.Invoke();
    }
}
