using App.Core.Businesses;

namespace App.Core.SkipIt;

/// Asks whether a ticket should be spent instead of watching a video.
public sealed partial class SkipItUsePanel : Component
{
    private BusinessSliderPanelAnimationController m_Animation = null!;
    private Action<bool>? m_Callback;
    private bool m_IsShown;

    public void Init()
    {
        m_Animation = new BusinessSliderPanelAnimationController(m_Panel);
        m_Yes.OnClick.Set(() => Answer(true));
        m_No.OnClick.Set(() => Answer(false));
        m_Close.OnClick.Set(HidePanel);
    }

    /// While a question is on screen, another one is not asked.
    public void ShowPanel(Action<bool> callback)
    {
        if (m_IsShown) return;
        m_IsShown = true;
        m_Callback = callback;
        Runtime.Keyboard.OnBack.Add(HidePanel);
        m_Blocker.SetActive(true);
        m_Animation.ShowPanel();
    }

    public void HidePanel()
    {
        if (!m_IsShown) return;
        m_IsShown = false;
        Runtime.Keyboard.OnBack.Remove(HidePanel);
        m_Blocker.SetActive(false);
        m_Animation.HidePanel();
    }

    private void Answer(bool isWanted)
    {
        HidePanel();
        m_Callback?.Invoke(isWanted);
    }

    protected override void OnDestroyed()
    {
        Runtime.Keyboard.OnBack.Remove(HidePanel);
        m_Animation?.OnDestroy();
    }
}
