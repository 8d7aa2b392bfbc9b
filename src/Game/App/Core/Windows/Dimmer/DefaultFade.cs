using System.Numerics;
using SkiaSharp;

namespace App.Core.Windows;

/// <summary>A dark layer over everything behind the top window. Fades in real time, also while the game's time stands still.</summary>
public sealed class DefaultFade : Component, IPointerClick, IUpdate
{
    /// <summary>Reaches well beyond the safe area it hangs in.</summary>
    private static readonly Vector2 s_fadeScale = new(1.5f);

    private readonly BackgroundConfig m_Config;
    private readonly Image m_Image;
    private SKColor m_ActiveColor;
    private float m_Progress;
    private bool m_Wanted;

    public DefaultFade(BackgroundConfig config)
    {
        Name = "Windows Background (DefaultFade)";
        m_Config = config;
        m_ActiveColor = config.Color;
        m_Image = Node.Attach(new Image { CatchesTaps = true, Color = config.Color.WithAlpha(0) });
        TurnOff();
    }

    public event Action? BackgroundClickEvent;

    public void ChangeActiveColor(SKColor color)
    {
        m_ActiveColor = color;
        Paint();
    }

    /// <summary>Not so behind a window that fills the screen: nobody sees the dark there.</summary>
    public bool CoversSides { set => m_Image.CoversSides = value; }

    public void SetDefaultActiveColor() => ChangeActiveColor(m_Config.Color);

    public void Show()
    {
        m_Wanted = true;
        Node.SetActive(true);
    }

    public void Hide() => m_Wanted = false;
    private void TurnOff() => Node.SetActive(false);

    public void ReconfigureForWindow(Node parent)
    {
        if (Node.Parent == parent) return;
        Node.SetParent(parent);
        Node.Pivot = new Vector2(0.5f);
        Node.Stretch();
        Node.LocalScale = s_fadeScale;
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => BackgroundClickEvent?.Invoke();

    void IUpdate.Update()
    {
        var wanted = m_Wanted ? 1 : 0;
        if (m_Progress == wanted) return;
        var step = (float)(Runtime.FrameTimeUnscaled / (m_Wanted ? m_Config.FadeInDuration : m_Config.FadeOutDuration));
        m_Progress = m_Wanted ? Math.Min(1, m_Progress + step) : Math.Max(0, m_Progress - step);
        Paint();
        if (!m_Wanted && m_Progress == 0) TurnOff();
    }

    private void Paint() => m_Image.Color = m_ActiveColor.WithAlpha((byte)MathF.Round(m_ActiveColor.Alpha * m_Progress));
}

public sealed record BackgroundConfig(SKColor Color, double FadeInDuration, double FadeOutDuration);
