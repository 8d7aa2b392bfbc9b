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

    private void OnFadeClick() => m_Manager.PopWindow();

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
            m_Fade.BackgroundClickEvent += OnFadeClick;
        }
        if (window.WindowBackgroundColor is { } color) m_Fade.ChangeActiveColor(color);
        else m_Fade.SetDefaultActiveColor();
        m_Fade.CoversSides = node.Get<Panel>() == null;
        m_Fade.ReconfigureForWindow(parent);

        // A popup leaves the window below it visible, but dark.
        var fade = m_Fade.Node;
        fade.SetFirst();
        if (window.IsPopup) fade.SiblingIndex = node.SiblingIndex - 1;
        m_Fade.Show();
    }
}
