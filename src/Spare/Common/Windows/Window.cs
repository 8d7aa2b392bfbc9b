using System.Numerics;
using SkiaSharp;

namespace Common.Windows;

/// <summary>How a window of the older kind comes and goes.</summary>
public sealed record WindowConfig
{
    public double ShowTime { get; init; } = 0.2;
    /// <summary>The scale to which the window shrinks when it goes.</summary>
    public float StartScale { get; init; } = 0.3f;
    /// <summary>The window's own alpha when it comes, and when it has gone.</summary>
    public float SelfStartAlpha { get; init; } = 0.7f;
    /// <summary>The backdrop's alpha while this window is on top.</summary>
    public float BackAlpha { get; init; } = 0.7f;
    /// <summary>The backdrop's colours.</summary>
    public Fill Back { get; init; } = SKColors.Black;
    public bool AllowBackClose { get; init; } = true;
}

/// <summary>The older kind of window: pops up by itself, without a key. `WindowsController` keeps several in order.</summary>
public abstract class Window : Component
{
    private readonly AlphaGroup m_Group;

    protected Window() => m_Group = Node.Attach(new AlphaGroup());

    public Listeners<Window> OnBecomeShow { get; } = new();
    public Listeners<Window> OnEndShow { get; } = new();
    public Listeners<Window> OnBecomeHide { get; } = new();
    public Listeners<Window> OnEndHide { get; } = new();
    public Listeners<Window> OnEndTempHide { get; } = new();
    public Listeners<Window> OnEndTempUnhide { get; } = new();
    public WindowConfig Config { get; init; } = new();
    public bool FullVisible { get; private set; }
    /// <summary>Comes back when the window that covers it has closed.</summary>
    public bool IsKeptInStack { get; private set; } = true;
    /// <summary>True from the window's turn on: its object is active already while the window before it still leaves.</summary>
    public bool IsEnabledInStack { get; private set; }
    /// <summary>The movement by which the window comes or goes.</summary>
    public Sequence? ShowTween { get; private set; }
    public bool IsPlayingShowTween => ShowTween is { IsFinished: false };

    public bool CanWindowOpen() => IsValidateShowWindow();
    public void PauseTween() => ShowTween?.Pause();
    public void PlayTween() => ShowTween?.Play();

    public void Show(bool needEnableWindowInStack = false, bool isNotNeedAddToStack = false)
    {
        (IsEnabledInStack, IsKeptInStack) = (needEnableWindowInStack, !isNotNeedAddToStack);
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
        PlayHide(EndHide);
        BecomeHide();
    }

    /// <summary>Tells everybody that the window has gone. Its object is left to the caller.</summary>
    public void ForceHide()
    {
        EndHide();
        BecomeHide();
    }

    /// <summary>Makes room for another window.</summary>
    public void TempHide(Action callback)
    {
        PlayHide(() =>
        {
            callback();
            OnEndTempHide.Raise(this);
        });
        AtBecomeTempHide();
    }

    /// <summary>Takes its place again.</summary>
    public void TempUnhide(Action? callback = null)
    {
        PlayShow(() =>
        {
            callback?.Invoke();
            OnEndTempUnhide.Raise(this);
        });
        AtBecomeTempUnhide();
    }

    /// <summary>Whether the window may be shown now.</summary>
    protected virtual bool IsValidateShowWindow() => true;
    protected virtual void AtBecomeShow() { }
    protected virtual void AtEndShow() { }
    protected virtual void AtBecomeHide() { }
    protected virtual void AtEndHide() { }
    protected virtual void AtBecomeTempHide() { }
    protected virtual void AtBecomeTempUnhide() { }

    protected virtual Sequence CreateShowTween() => Play((0, Config.SelfStartAlpha), (1, 1), Ease.OutQuad);
    protected virtual Sequence CreateHideTween() => Play((1, 1), (Config.StartScale, Config.SelfStartAlpha), Ease.InSine);

    private void BecomeHide()
    {
        FullVisible = false;
        AtBecomeHide();
        OnBecomeHide.Raise(this);
    }

    private void EndHide()
    {
        AtEndHide();
        OnEndHide.Raise(this);
    }

    private void PlayShow(Action end)
    {
        ShowTween?.Kill(complete: true);
        ShowTween = CreateShowTween().OnComplete(end);
        Node.SetActive(true);
    }

    private void PlayHide(Action end)
    {
        ShowTween?.Kill(complete: true);
        ShowTween = CreateHideTween().OnComplete(() =>
        {
            Node.SetActive(false);
            end();
        });
    }

    private Sequence Play((float Scale, float Alpha) from, (float Scale, float Alpha) to, Easing fade)
    {
        (Node.LocalScale, m_Group.Alpha) = (new Vector2(from.Scale), from.Alpha);
        return new Sequence()
            .Join(Node.TweenDoScale(to.Scale, Config.ShowTime))
            .Join(m_Group.TweenDOFade(to.Alpha, Config.ShowTime).Ease(fade))
            .Target(this);
    }
}
