using System.Numerics;

namespace Common.Windows;

/// <summary>How a window of the older kind comes and goes.</summary>
public sealed record WindowConfig
{
    public double ShowTime { get; init; } = 0.2;
    /// <summary>It shrinks to this when it goes.</summary>
    public float StartScale { get; init; } = 0.3f;
    /// <summary>Its own, when it comes and when it has gone.</summary>
    public float SelfStartAlpha { get; init; } = 0.7f;
    /// <summary>Of the backdrop, while this window is on top.</summary>
    public float BackAlpha { get; init; } = 0.7f;
    /// <summary>Colours for the backdrop, instead of black.</summary>
    public Fill? Back { get; init; }
    public bool AllowBackClose { get; init; } = true;
}

/// <summary>The older kind of window: pops up by itself, without a key. `WindowsController` keeps several in order.</summary>
public abstract class Window : Component
{
    private readonly AlphaGroup m_group;
    private Sequence? m_ShowTween;

    protected Window() => m_group = Node.Attach(new AlphaGroup());

    public Listeners<Window> OnBecomeShow { get; } = new();
    public Listeners<Window> OnEndShow { get; } = new();
    public Listeners<Window> OnBecomeHide { get; } = new();
    public Listeners<Window> OnEndHide { get; } = new();
    public WindowConfig Config { get; init; } = new();
    public bool FullVisible { get; private set; }
    /// <summary>Comes back when the window that covers it has closed.</summary>
    public bool IsKeptInStack { get; private set; } = true;
    public bool IsPlayingShowTween => m_ShowTween is { IsFinished: false };

    /// <summary>Whether it may be shown now.</summary>
    public virtual bool CanWindowOpen() => true;

    public void Show(bool isNotNeedAddToStack = false)
    {
        IsKeptInStack = !isNotNeedAddToStack;
        PlayShow(() =>
        {
            FullVisible = true;
            AtEndShow();
            OnEndShow.Raise(this);
        });
        AtBecomeShow();
        OnBecomeShow.Raise(this);
    }

    /// <summary>Nothing happens while it is hidden, or still moves.</summary>
    public void Hide()
    {
        if (!Node.ActiveInHierarchy || IsPlayingShowTween) return;
        PlayHide(() =>
        {
            AtEndHide();
            OnEndHide.Raise(this);
        });
        FullVisible = false;
        AtBecomeHide();
        OnBecomeHide.Raise(this);
    }

    /// <summary>Makes room for another window, or takes its place again; nobody else is told.</summary>
    public void TempHide(Action callback) => PlayHide(callback);
    public void TempUnhide() => PlayShow(() => { });

    protected virtual void AtBecomeShow() { }
    protected virtual void AtEndShow() { }
    protected virtual void AtBecomeHide() { }
    protected virtual void AtEndHide() { }

    private void PlayShow(Action end)
    {
        m_ShowTween?.Kill(complete: true);
        Node.LocalScale = Vector2.Zero;
        m_group.Alpha = Config.SelfStartAlpha;
        Node.SetActive(true);
        m_ShowTween = Play(1, 1).OnComplete(end);
    }

    private void PlayHide(Action end)
    {
        m_ShowTween?.Kill(complete: true);
        m_ShowTween = Play(Config.StartScale, Config.SelfStartAlpha).OnComplete(() =>
        {
            Node.SetActive(false);
            end();
        });
    }

    private Sequence Play(float scale, float alpha) => new Sequence()
        .Join(Node.TweenDoScale(scale, Config.ShowTime))
        .Join(m_group.TweenDOFade(alpha, Config.ShowTime))
        .Target(this);
}
