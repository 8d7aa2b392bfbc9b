using System.Diagnostics.CodeAnalysis;

namespace Common.Windows;

/// <summary>Shows windows of the older kind one at a time over a shared backdrop; a closed one gives way to the one before it.</summary>
public sealed class WindowsController : Component
{
    private readonly Window[] m_AllWindows;
    /// <summary>Windows that wait, the next one last.</summary>
    private readonly List<Window> m_ShowStack = [];
    private readonly PublicBackground m_Background;
    private Window? m_Leaving;

    public WindowsController(params Window[] windows)
    {
        Node.Stretch();
        m_Background = Node.Add(new PublicBackground());
        m_Background.OnClick.Add(AtBackgroundClick);
        m_AllWindows = windows;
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
    /// <summary>True while a window is open: taps belong to it.</summary>
    public bool BlocksClick => ActiveWindow != null;

    public bool TryGetWindow<T>([NotNullWhen(true)] out T? window) where T : Window =>
        (window = m_AllWindows.OfType<T>().FirstOrDefault()) != null;

    private void AtBecomeShow(Window window)
    {
        var covered = ActiveWindow;
        ActiveWindow = window;
        ShowBehind(window, fromZero: covered == null);
        if (covered == null || covered == window) return;
        if (covered.IsKeptInStack && covered != m_Leaving) m_ShowStack.Add(covered);
        window.PauseTween();
        window.Node.SetActive(window.IsEnabledInStack);
        covered.TempHide(() =>
        {
            // The two never move at the same time, and a third one may have come meanwhile.
            if (window != ActiveWindow) return;
            window.Node.SetActive(true);
            window.PlayTween();
        });
    }

    private void AtBecomeHide(Window window)
    {
        // One that was forced has gone already, and another one may have its place.
        if (ActiveWindow != null && ActiveWindow != window) return;
        m_Leaving = ActiveWindow;
        m_ShowStack.RemoveAll(waiting => waiting == window);
        if (Next() is { } next) ShowBehind(next, fromZero: false);
        else m_Background.DoHide(window.Config.ShowTime);
    }

    private void AtEndHide(Window window)
    {
        if (window == m_Leaving) m_Leaving = null;
        if (window != ActiveWindow) return;
        ActiveWindow = Next();
        if (ActiveWindow == null) return;
        m_ShowStack.Remove(ActiveWindow);
        ActiveWindow.TempUnhide();
        ShowBehind(ActiveWindow, fromZero: false);
    }

    /// <summary>The one that waits on top. Those that may not show any more have to go.</summary>
    private Window? Next()
    {
        while (m_ShowStack.LastOrDefault() is { } top)
        {
            if (top.Alive() && top.CanWindowOpen()) return top;
            m_ShowStack.RemoveAll(waiting => waiting == top);
            if (top.Alive()) top.ForceHide();
        }
        return null;
    }

    private void AtBackgroundClick()
    {
        if (CloseByBackgroundEnabled) ActiveWindow?.Hide();
    }

    private void ShowBehind(Window window, bool fromZero)
    {
        m_Background.SetCustomBack(window.Config.Back);
        m_Background.DoAlpha(window.Config.BackAlpha, fromZero);
        m_Background.AllowCloseClick = window.Config.AllowBackClose;
    }
}
