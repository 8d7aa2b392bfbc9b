using System.Numerics;

namespace App.Core.Businesses;

/// <summary>Slides a panel in from below its place and out again. The place is where the panel stands when this is made.</summary>
public sealed class BusinessSliderPanelAnimationController
{
    private const float HeightOffset = 100;
    private const double ShowTime = 0.4;
    private const double HideTime = 0.3;

    private readonly Node m_Panel;
    private readonly Vector2 m_ShowPosition;
    private readonly Vector2 m_HidePosition;
    private Tween? m_Tween;

    public BusinessSliderPanelAnimationController(Node panel)
    {
        m_Panel = panel;
        m_ShowPosition = panel.LocalPosition;
        m_HidePosition = m_ShowPosition - new Vector2(0, panel.Height + HeightOffset);
    }

    public void ShowPanel(Action? callback = null)
    {
        m_Panel.LocalPosition = m_HidePosition;
        m_Panel.SetActive(true);
        Slide(m_ShowPosition, ShowTime, Ease.OutBack, callback);
    }

    public void HidePanel(Action? callback = null) => Slide(m_HidePosition, HideTime, Ease.Linear, () =>
    {
        m_Panel.SetActive(false);
        callback?.Invoke();
    });

    public void OnDestroy() => m_Tween?.Kill();

    private void Slide(Vector2 to, double seconds, Easing ease, Action? callback)
    {
        m_Tween?.Kill();
        m_Tween = Tween.To(() => m_Panel.LocalPosition, position => m_Panel.LocalPosition = position, to, seconds)
            .Ease(ease).Target(m_Panel).OnComplete(() => callback?.Invoke());
    }
}
