using SkiaSharp;

namespace Engine;

/// A component that draws into its object's rectangle. Every setter that changes the picture calls `Repaint`.
public abstract class Graphic : Component
{
    private SKColor m_color = SKColors.White;
    private bool m_catchesTaps;
    private object? m_look;

    internal object CurrentLook => m_look ??= Look;
    /// In the list of what is on the screen.
    internal int Place { get; set; }

    public SKColor Color { get => m_color; set => Change(ref m_color, value); }

    public float Alpha
    {
        get => m_color.Alpha / 255f;
        set => Color = m_color.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255));
    }

    /// Taps on its rectangle end here, or with an ancestor that handles them.
    public bool CatchesTaps { get => m_catchesTaps; set => m_catchesTaps = value; }

    /// All that the picture depends on, apart from its size: equal looks are equal pictures, kept once for all who show them.
    /// Without one each object has a picture of its own, until its next change.
    protected virtual object Look => new();

    /// A picture that changes in most frames, or costs less than a copy, is painted directly.
    protected internal virtual bool IsKept => true;

    /// Leaves nothing of what lies behind its rectangle.
    protected internal virtual bool IsOpaque => false;

    /// Draws only inside the ellipse in its rectangle.
    protected internal virtual bool IsRound => false;

    /// Its whole rectangle in this colour, and nothing else.
    protected internal virtual SKColor? Plain => null;

    /// How far it draws outside its rectangle (a shadow, a glow).
    protected internal virtual Edges Overhang => default;

    /// The rectangle is in the object's size, top left at 0, y pointing down.
    protected internal abstract void Paint(SKCanvas canvas, SKRect rect);

    protected void Repaint()
    {
        m_look = null;
        Node.PictureChanged();
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Repaint();
    }

    protected internal override void OnEnabled() => Repaint();
    protected internal override void OnDisabled() => Repaint();
}
