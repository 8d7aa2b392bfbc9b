using System.Numerics;

namespace App.Core.TopPush;

/// <summary>
/// Slides a banner in from above, holds it, and slides it out; one with a sum comes and goes in its place, so that it crosses no balance.
/// A tap or a push upwards ends it early.
/// </summary>
public sealed partial class TopPushView : Component, IDrag, IUpdate
{
    private const double ShowDuration = 0.7, HideDuration = 0.5, PauseDuration = 3, PauseWithSum = 5, ShadowInDuration = 0.5,
        ShadowOutDuration = 0.4, SecondsToRead = 2;
    private const float ShadowAlpha = 0.9f, SwipeDistance = 20;

    private Func<bool> m_IsAnyoneWaiting = () => false, m_IsWindowOpen = () => false;
    private Action? m_SlideOutCallback;
    private TopPushPanelConfig? m_Config;
    private Animation? m_PanelAnimation, m_ShadowAnimation;
    private bool m_IsHiding;
    private double m_ShownAt;

    /// <summary>`onSlideOut` may show the next banner; `isAnyoneWaiting` tells whether there will be one.</summary>
    public void Init(Action onSlideOut, Func<bool> isAnyoneWaiting, Func<bool> isWindowOpen)
    {
        m_IsWindowOpen = isWindowOpen;
        m_SlideOutCallback = onSlideOut;
        m_IsAnyoneWaiting = isAnyoneWaiting;
        m_PanelButton.OnClick.Set(OnClick);
    }

    public void ShowPanel(TopPushPanelConfig config)
    {
        if (m_PanelAnimation != null) return;
        (m_Config, m_ShownAt) = (config, Runtime.RealSinceStart);
        Configure(config);
        m_Panel.AnchoredPosition = config.Sum == null ? s_startPosition : s_sumPosition;
        m_Visibility.Alpha = config.Sum == null ? 1 : 0;
        m_Panel.LocalScale = Vector2.One;
        m_Panel.SetActive(true);
        m_PanelButton.Interactable = true;
        // A banner with a sum leaves the balance lit, so that the player sees it grow.
        if (config.Sum == null) ShowShadow();
        else HideShadow();
        m_PanelAnimation = new Sequence()
            .Append(config.Sum == null ? Tween.Move(m_Panel, s_endPosition, ShowDuration).Ease(Ease.OutBack) : Appear(1, ShowDuration))
            .AppendInterval(config.Sum == null ? PauseDuration : PauseWithSum)
            .AppendCallback(HidePanel)
            .Target(this);
    }

    /// <summary>Takes the banner away before its time, to be shown again. Answers whether there was one.</summary>
    public bool PutAside()
    {
        if (m_PanelAnimation == null || m_IsHiding) return false;
        m_Config = m_Config! with { HideCallback = null };
        HidePanel();
        return true;
    }

    /// <summary>Takes the banner away for a window that opens. True: nobody can have read it yet, so it has to be shown again.</summary>
    public bool MakeWay()
    {
        if (Runtime.RealSinceStart - m_ShownAt < SecondsToRead) return PutAside();
        HidePanel();
        return false;
    }

    /// <summary>True also while the banner slides in or out.</summary>
    public bool IsShown => m_PanelAnimation != null;

    private Tween Appear(float alpha, double duration) => Tween.To(() => m_Visibility.Alpha, value =>
    {
        m_Visibility.Alpha = value;
        m_Panel.LocalScale = new Vector2(0.9f + 0.1f * value);
    }, alpha, duration).Ease(Ease.OutCubic);

    private void OnClick()
    {
        HidePanel();
        m_Config?.ClickCallback?.Invoke();
    }

    void IUpdate.Update()
    {
        if (m_Config?.Screen is { } screen && (!screen.ActiveInHierarchy || m_IsWindowOpen())) HidePanel();
    }

    void IDrag.OnDrag(PointerEvent e)
    {
        if (!m_IsHiding && m_PanelAnimation != null && e.Movement.Y > SwipeDistance) HidePanel();
    }

    public void HidePanel()
    {
        if (m_PanelAnimation == null || m_IsHiding) return;
        m_PanelAnimation?.Kill();
        m_IsHiding = true;
        m_PanelButton.Interactable = false;
        if (!m_IsAnyoneWaiting()) HideShadow();
        m_PanelAnimation = (m_Config!.Sum == null ? Tween.Move(m_Panel, s_startPosition, HideDuration) : Appear(0, HideDuration)).OnComplete(() =>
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
        if (!m_Shadow.Node.ActiveSelf) m_Shadow.Alpha = 0;
        m_Shadow.Node.SetActive(true);
        m_ShadowAnimation = Tween.Fade(m_Shadow, ShadowAlpha, ShadowInDuration);
    }

    private void HideShadow()
    {
        m_ShadowAnimation?.Kill();
        m_ShadowAnimation = Tween.Fade(m_Shadow, 0, ShadowOutDuration).OnComplete(() => m_Shadow.Node.SetActive(false));
    }
}
