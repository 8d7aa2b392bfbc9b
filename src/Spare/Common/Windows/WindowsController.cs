using SkiaSharp;

namespace Common.Windows;

/// <summary>Shows windows of the older kind one at a time over a shared backdrop; a closed one gives way to the one before it.</summary>
public sealed class WindowsController : Component, IPointerClick
{
    private const double FadeTime = 0.6;

    /// <summary>Those that wait, the next one last.</summary>
    private readonly List<Window> m_ShowStack = [];
    private readonly Panel m_Background;
    private Window? m_Leaving;
    private Tween? m_Fade;

    public WindowsController(params ReadOnlySpan<Window> windows)
    {
        Node.Stretch();
        m_Background = Node.Attach(new Panel { Alpha = 0 });
        foreach (var window in windows)
        {
            Node.Add(window).Node.SetActive(false);
            window.OnBecomeShow.Add(AtBecomeShow);
            window.OnBecomeHide.Add(AtBecomeHide);
            window.OnEndHide.Add(AtEndHide);
        }
    }

    public Window? ActiveWindow { get; private set; }
    public bool CloseByBackgroundEnabled { get; set; } = true;

    private void AtBecomeShow(Window window)
    {
        var covered = ActiveWindow;
        ActiveWindow = window;
        FadeBehind(window);
        if (covered == null || covered == window) return;
        if (covered.IsKeptInStack && covered != m_Leaving) m_ShowStack.Add(covered);
        // The two never move at the same time, and a third one may have come meanwhile.
        window.Node.SetActive(false);
        covered.TempHide(() => { if (window == ActiveWindow) window.TempUnhide(); });
    }

    private void AtBecomeHide(Window window)
    {
        m_Leaving = window;
        FadeBehind(Next());
    }

    private void AtEndHide(Window window)
    {
        m_Leaving = null;
        if (window != ActiveWindow) return;
        ActiveWindow = Next();
        if (ActiveWindow == null) return;
        m_ShowStack.Remove(ActiveWindow);
        ActiveWindow.TempUnhide();
    }

    /// <summary>Forgets those that may not show any more.</summary>
    private Window? Next()
    {
        m_ShowStack.RemoveAll(window => !window.Alive() || !window.CanWindowOpen());
        return m_ShowStack.LastOrDefault();
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (CloseByBackgroundEnabled && ActiveWindow is { Config.AllowBackClose: true }) ActiveWindow.Hide();
    }

    private void FadeBehind(Window? window)
    {
        m_Background.CatchesTaps = window != null;
        if (window != null) m_Background.Fill = window.Config.Back ?? SKColors.Black;
        m_Fade?.Kill();
        m_Fade = m_Background.TweenDOFade(window?.Config.BackAlpha ?? 0, FadeTime);
    }
}
