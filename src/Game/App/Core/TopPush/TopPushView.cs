
namespace App.Core.TopPush;

/// <summary>Slides a banner in from above, holds it, and slides it out. A tap or a push upwards ends it early.</summary>
public sealed partial class TopPushView : Component, IDrag
{
    private const double ShowDuration = 0.7, HideDuration = 0.5, PauseDuration = 3, ShadowInDuration = 0.5, ShadowOutDuration = 0.4;
    private const float ShadowAlpha = 0.9f, MinSwipeDistance = 20;

    private Func<bool> m_IsAnyoneWaiting = () => false;
    private Action? m_SlideOutCallback;
    private TopPushPanelConfig? m_Config;
    private Animation? m_PanelAnimation, m_ShadowAnimation;
    private bool m_IsHiding;

    /// <summary>`onSlideOut` may show the next banner; `isAnyoneWaiting` tells whether there will be one.</summary>
    public void Init(Action onSlideOut, Func<bool> isAnyoneWaiting)
    {
        m_SlideOutCallback = onSlideOut;
        m_IsAnyoneWaiting = isAnyoneWaiting;
        m_PanelButton.OnClick.ReplaceAll(OnClick);
    }

    public void ShowPanel(TopPushPanelConfig config)
    {
        if (m_PanelAnimation != null) return;
        m_Config = config;
        Configure(config);
        m_Panel.AnchoredPosition = s_startPosition;
        m_Panel.SetActive(true);
        m_PanelButton.Interactable = true;
        ShowShadow();
        m_PanelAnimation = new Sequence()
            .Append(Tween.Move(m_Panel, s_endPosition, ShowDuration).Ease(Ease.OutBack))
            .AppendInterval(PauseDuration)
            .AppendCallback(HidePanel)
            .Target(this);
    }

    private void OnClick()
    {
        HidePanel();
        m_Config?.ClickCallback?.Invoke();
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        if (!m_IsHiding && m_PanelAnimation != null && e.Movement.Y > MinSwipeDistance) HidePanel();
    }

    public void HidePanel()
    {
        if (m_PanelAnimation == null || m_IsHiding) return;
        m_PanelAnimation?.Kill();
        m_IsHiding = true;
        m_PanelButton.Interactable = false;
        if (!m_IsAnyoneWaiting()) HideShadow();
        m_PanelAnimation = Tween.Move(m_Panel, s_startPosition, HideDuration).OnComplete(() =>
        {
            m_IsHiding = false;
            m_Panel.SetActive(false);
            m_PanelAnimation = null;
            // The next banner may start in the callback and bring a callback of its own.
            var hidden = m_Config;
            m_SlideOutCallback?.Invoke();
            hidden?.HideCallback?.Invoke();
        });
    }

    private void ShowShadow()
    {
        m_ShadowAnimation?.Kill();
        if (!m_ShadowCanvasGroup.Node.ActiveSelf) m_ShadowCanvasGroup.Alpha = 0;
        m_ShadowCanvasGroup.Node.SetActive(true);
        m_ShadowAnimation = Tween.Fade(m_ShadowCanvasGroup, ShadowAlpha, ShadowInDuration);
    }

    private void HideShadow()
    {
        m_ShadowAnimation?.Kill();
        m_ShadowAnimation = Tween.Fade(m_ShadowCanvasGroup, 0, ShadowOutDuration).OnComplete(() => m_ShadowCanvasGroup.Node.SetActive(false));
    }
}
