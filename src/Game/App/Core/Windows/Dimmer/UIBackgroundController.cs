namespace App.Core.Windows;

/// <summary>Keeps the dimmer behind the top window; a tap on it is "back".</summary>
public sealed class UIBackgroundController : IWindowStackObserver
{
    private readonly WindowsManager m_Manager;
    private readonly BackgroundConfig m_Config;
    private DefaultFade? m_Fade;

    public UIBackgroundController(WindowsManager manager, BackgroundConfig config)
    {
        m_Manager = manager;
        m_Config = config;
        manager.StackEvents.Attach(this);
    }

    public void NotifyOnStackChanged(StackOperationInfo info)
    {
        if (info.StackCount == 0) Hide();
        else if (info.TopWindow != null && m_Manager.GetNode(info.TopWindow) is { } window) ShowBehind(window);
    }

    private void Hide()
    {
        if (m_Fade.Alive()) m_Fade.Hide();
    }

    private void ShowBehind(WindowRegistrationNode window)
    {
        if (window.Controller.GetAnimatableEntity()?.Node is not { Parent: { } parent } node) return;
        // The last one may have ended with its scene.
        if (!m_Fade.Alive())
        {
            m_Fade = new DefaultFade(m_Config);
            m_Fade.BackgroundClickEvent += () => m_Manager.PopWindow();
        }
        m_Fade.ChangeActiveColor(window.WindowBackgroundColor);
        m_Fade.ReconfigureForWindow(parent);

        // Windows do not fill the screen: what can still be seen of those below is dark, too.
        var fade = m_Fade.Node;
        fade.SiblingIndex = fade.SiblingIndex < node.SiblingIndex ? node.SiblingIndex - 1 : node.SiblingIndex;
        m_Fade.Show();
    }
}
