using System.Numerics;
using SkiaSharp;

namespace App.Core.Windows;

/// <summary>A dark layer over everything behind the top window. Fades in real time, also while the game's time stands still.</summary>
public sealed class DefaultFade : Component, IPointerClick, IUpdate
{
    /// <summary>Reaches well beyond the safe area it hangs in.</summary>
    private static readonly Vector2 s_scale = new(1.5f);

    private readonly BackgroundConfig m_Config;
    private readonly Image m_Image;
    private SKColor m_Color;
    private float m_Shown;
    private bool m_Wanted;

    public DefaultFade(BackgroundConfig config)
    {
        Name = "Windows Background (DefaultFade)";
        m_Config = config;
        m_Color = config.Color;
        m_Image = Node.Attach(new Image { CatchesTaps = true, Color = config.Color.WithAlpha(0) });
        Node.SetActive(false);
    }

    public event Action? BackgroundClickEvent;

    /// <summary>Sets the dimmer's colour, or its own one again when none is given.</summary>
    public void ChangeActiveColor(SKColor? color)
    {
        m_Color = color ?? m_Config.Color;
        Paint();
    }

    public void Show()
    {
        m_Wanted = true;
        Node.SetActive(true);
    }

    public void Hide() => m_Wanted = false;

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
        var wanted = m_Wanted ? 1 : 0;
        if (m_Shown == wanted) return;
        var step = (float)(Runtime.FrameTimeUnscaled / (m_Wanted ? m_Config.FadeInDuration : m_Config.FadeOutDuration));
        m_Shown = m_Wanted ? Math.Min(1, m_Shown + step) : Math.Max(0, m_Shown - step);
        Paint();
        if (!m_Wanted && m_Shown == 0) Node.SetActive(false);
    }

    private void Paint() => m_Image.Color = m_Color.WithAlpha((byte)MathF.Round(m_Color.Alpha * m_Shown));
}

public sealed record BackgroundConfig(SKColor Color, double FadeInDuration, double FadeOutDuration);
