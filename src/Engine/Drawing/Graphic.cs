using SkiaSharp;

namespace Engine;

/// A component that draws into its object's rectangle. Every setter that changes the picture calls `Repaint`.
public abstract class Graphic : Component
{
    private SKColor m_color = SKColors.White;
    private bool m_catchesTaps;
    private object? m_look;

    public SKColor Color
    {
        get => m_color;
        set
        {
            if (m_color == value) return;
            // A fade keeps the picture.
            if (value.WithAlpha(255) != Ink) m_look = null;
            m_color = value;
            Node.PictureChanged();
        }
    }

    public float Alpha
    {
        get => m_color.Alpha / 255f;
        set => Color = m_color.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255));
    }

    /// Taps on its rectangle end here, or with an ancestor that handles them.
    public bool CatchesTaps { get => m_catchesTaps; set => m_catchesTaps = value; }

    // ---- the picture

    /// The rectangle is in the object's size, top left at 0, y pointing down. Takes `Ink` for its colour: alpha comes on top.
    protected internal abstract void Paint(SKCanvas canvas, SKRect rect);

    protected SKColor Ink => m_color.WithAlpha(255);

    /// All that the picture depends on, apart from its size: equal looks are equal pictures, kept once for all who show them.
    /// Without one each object has a picture of its own until its next change.
    protected virtual object Look => new OwnLook();

    /// How far it draws outside its rectangle (a shadow, a glow).
    protected internal virtual Edges Overhang => default;

    /// Costs less to paint than to copy.
    protected internal virtual bool IsCheap => false;

    /// Costs milliseconds: another thread paints it, from a copy of this, and it appears some frames later.
    protected internal virtual bool TakesLong => false;

    /// What can be painted at once of one that takes long.
    protected internal virtual void PaintMeanwhile(SKCanvas canvas, SKRect rect) { }

    /// So far inside its rectangle it begins to leave nothing of what lies behind; nowhere by itself.
    protected internal virtual float? OpaqueFrom => null;
    internal bool IsOpaque => OpaqueFrom == 0;

    /// Stays inside the ellipse in its rectangle, also when it is turned.
    protected internal virtual bool IsRound => false;

    /// Its whole rectangle in this colour, and nothing else.
    protected internal virtual SKColor? Plain => null;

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

    protected internal override void OnEnabled() => Node.PictureChanged();

    protected internal override void OnDisabled()
    {
        LastImage = null;
        Node.PictureChanged();
    }

    // ---- for the renderer

    internal object CurrentLook => m_look ??= Look;

    /// One that fails leaves the others as they are.
    internal Exception? TryPaint(SKCanvas canvas, SKRect rect, bool meanwhile = false)
    {
        var depth = canvas.Save();
        try
        {
            if (meanwhile) PaintMeanwhile(canvas, rect);
            else Paint(canvas, rect);
        }
        catch (Exception e) { return e; }
        finally { canvas.RestoreToCount(depth); }
        return null;
    }

    internal Graphic Copy() => (Graphic)MemberwiseClone();

    /// What is on the screen of one that takes long, until the next picture is ready.
    internal KeptImage? LastImage { get; set; }
    internal PictureOrder? Awaited { get; set; }

    /// In the list of what is on the screen.
    internal int Place { get; set; }

    /// One that changes in every frame is painted directly; it is kept when it is drawn a second time.
    internal sealed class OwnLook
    {
        public bool WasDrawn { get; set; }
    }
}
