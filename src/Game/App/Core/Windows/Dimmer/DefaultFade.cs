using System.Numerics;
using SkiaSharp;

namespace App.Core.Windows;

/// A dark layer over everything behind the top window. Fades in real time, also while the game's time stands still.
public sealed class DefaultFade : Component, IPointerClick, IUpdate
{
    /// Reaches well beyond the safe area it hangs in.
    private static readonly Vector2 s_scale = new(1.5f);

    private readonly BackgroundConfig m_config;
    private readonly Image m_image;
    private SKColor m_color;
    private float m_shown;
    private bool m_wanted;

    public DefaultFade(BackgroundConfig config)
    {
        Name = "Windows Background (DefaultFade)";
        m_config = config;
        m_color = config.Color;
        m_image = Node.Attach(new Image { CatchesTaps = true, Color = config.Color.WithAlpha(0) });
        Node.SetActive(false);
    }

    public event Action? BackgroundClickEvent;

    /// None stands for the configured one.
    public void ChangeActiveColor(SKColor? color)
    {
        m_color = color ?? m_config.Color;
        Paint();
    }

    public void Show()
    {
        m_wanted = true;
        Node.SetActive(true);
    }

    public void Hide() => m_wanted = false;

    public void ReconfigureForWindow(Node parent)
    {
        if (Node.Parent == parent) return;
        Node.SetParent(parent);
        Node.Pivot = new Vector2(0.5f);
        Node.Stretch();
        Node.LocalScale = s_scale;
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => BackgroundClickEvent?.Invoke();

    void IUpdate.Update()
    {
        var wanted = m_wanted ? 1 : 0;
        if (m_shown == wanted) return;
        var step = (float)(Runtime.FrameTimeUnscaled / (m_wanted ? m_config.FadeInDuration : m_config.FadeOutDuration));
        m_shown = m_wanted ? Math.Min(1, m_shown + step) : Math.Max(0, m_shown - step);
        Paint();
        if (m_shown == 0) Node.SetActive(false);
    }

    private void Paint() => m_image.Color = m_color.WithAlpha((byte)MathF.Round(m_color.Alpha * m_shown));
}

public sealed record BackgroundConfig(SKColor Color, double FadeInDuration, double FadeOutDuration);
