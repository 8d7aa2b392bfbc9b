using SkiaSharp;

namespace Engine;

/// A component that draws into its object's rectangle. Every setter that changes the picture calls `Repaint`.
public abstract class Graphic : Component
{
    private SKColor m_color = SKColors.White;
    private bool m_catchesTaps;

    public SKColor Color { get => m_color; set => Change(ref m_color, value); }

    public float Alpha
    {
        get => m_color.Alpha / 255f;
        set => Color = m_color.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255));
    }

    /// Taps on its rectangle end here, or with an ancestor that handles them.
    public bool CatchesTaps { get => m_catchesTaps; set => m_catchesTaps = value; }

    /// How far it draws outside its rectangle (a shadow, a glow).
    protected internal virtual Edges Overhang => default;

    /// The rectangle is in the object's size, top left at 0, y pointing down.
    protected internal abstract void Paint(SKCanvas canvas, SKRect rect);

    protected void Repaint() => Node.PictureChanged();

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Repaint();
    }

    protected internal override void OnEnabled() => Repaint();
    protected internal override void OnDisabled() => Repaint();
}
