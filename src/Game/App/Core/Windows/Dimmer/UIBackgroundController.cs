namespace App.Core.Windows;

/// Keeps the dimmer behind the top window; a tap on it is "back".
public sealed class UIBackgroundController : IWindowStackObserver
{
    private readonly WindowsManager m_manager;
    private readonly BackgroundConfig m_config;
    private DefaultFade? m_fade;
    private double m_lastBack = double.MinValue;

    public UIBackgroundController(WindowsManager manager, BackgroundConfig config)
    {
        m_manager = manager;
        m_config = config;
        manager.StackEvents.Attach(this);
    }

    public void NotifyOnStackChanged(StackOperationInfo info)
    {
        if (info.StackCount == 0) Hide();
        else if (info.TopWindow != null && m_manager.GetWindow(info.TopWindow) is { } window) ShowBehind(window);
    }

    /// The second of two quick taps was meant for the window that is gone.
    private void GoBack()
    {
        var now = Runtime.Current.RealSinceStart;
        if (now - m_lastBack < PointerInput.TimeToNotice) return;
        if (m_manager.PopWindow()) m_lastBack = now;
    }

    private void Hide()
    {
        if (m_fade.Alive()) m_fade.Hide();
    }

    private void ShowBehind(WindowRegistration window)
    {
        if (window.Controller.GetAnimatableEntity()?.Node is not { Parent: { } parent } node) return;
        // The last one may have ended with its scene.
        if (!m_fade.Alive())
        {
            m_fade = new DefaultFade(m_config);
            m_fade.BackgroundClickEvent += GoBack;
        }
        m_fade.ChangeActiveColor(window.BackgroundColor);
        m_fade.ReconfigureForWindow(parent);

        // Windows do not fill the screen: what can still be seen of those below is dark, too.
        var fade = m_fade.Node;
        fade.SiblingIndex = fade.SiblingIndex < node.SiblingIndex ? node.SiblingIndex - 1 : node.SiblingIndex;
        m_fade.Show();
    }
}
