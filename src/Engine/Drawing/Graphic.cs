using SkiaSharp;

namespace Engine;

/// <summary>A component that draws into its object's rectangle. Every setter that changes the picture calls `Repaint`.</summary>
public abstract class Graphic : Component
{
    private SKColor m_color = SKColors.White;
    private bool m_catchesTaps;
    private object? m_pictureKey;

    public SKColor Color
    {
        get => m_color;
        set
        {
            if (m_color == value) return;
            // A new opacity alone keeps the picture.
            if (value.WithAlpha(255) != Ink) m_pictureKey = null;
            m_color = value;
            Node.PictureChanged();
        }
    }

    public float Alpha
    {
        get => m_color.Alpha / 255f;
        set => Color = m_color.WithAlpha((byte)Math.Clamp(MathF.Round(value * 255), 0, 255));
    }

    /// <summary>Taps on its rectangle end here, or with an ancestor that handles them.</summary>
    public bool CatchesTaps { get => m_catchesTaps; set => m_catchesTaps = value; }

    /// <summary>A plain colour over the whole canvas that also lies over what stands beside it, as the dark behind a popup does.</summary>
    public bool CoversSides { get; set; }

    // ---- the picture

    /// <summary>The rectangle is in the object's size, top left at 0, y pointing down. Takes `Ink` for its colour: alpha comes on top.</summary>
    protected internal abstract void Paint(SKCanvas canvas, SKRect rect);

    protected SKColor Ink => m_color.WithAlpha(255);

    /// <summary>
    /// All that the picture depends on, apart from its size: equal keys are equal pictures, kept once for all who show them.
    /// Without one each object has a picture of its own until its next change.
    /// </summary>
    protected virtual object PictureKey => new OwnPicture();

    /// <summary>How far it draws outside its rectangle (a shadow, a glow).</summary>
    protected internal virtual Edges Overhang => default;

    /// <summary>Costs less to paint than to copy.</summary>
    protected internal virtual bool IsCheap => false;

    /// <summary>Costs milliseconds: another thread paints it, from a copy of this, and it appears some frames later.</summary>
    protected internal virtual bool TakesLong => false;

    /// <summary>What can be painted at once of one that takes long.</summary>
    protected internal virtual void PaintMeanwhile(SKCanvas canvas, SKRect rect) { }

    /// <summary>Distance from the rectangle's edges at which nothing of what lies behind is seen any more; none when it shines through.</summary>
    protected internal virtual float? OpaqueFrom => null;
    internal bool IsOpaque => OpaqueFrom == 0;

    /// <summary>Stays inside the ellipse in its rectangle, also when it is turned.</summary>
    protected internal virtual bool IsRound => false;

    /// <summary>Set when the graphic fills its whole rectangle with one colour, and nothing else.</summary>
    protected internal virtual SKColor? Plain => null;

    protected void Repaint()
    {
        m_pictureKey = null;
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

    internal object CurrentPictureKey => m_pictureKey ??= PictureKey;

    /// <summary>Paints; a graphic that fails leaves the others as they are.</summary>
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

    /// <summary>What is on the screen of one that takes long, until the next picture is ready.</summary>
    internal KeptImage? LastImage { get; set; }
    internal PictureOrder? Awaited { get; set; }

    /// <summary>Index in the list of what is on the screen.</summary>
    internal int Place { get; set; }

    /// <summary>The graphic's own image. A picture that changes in every frame is painted directly; it is kept when it is drawn a second time.</summary>
    internal sealed class OwnPicture
    {
        public bool WasDrawn { get; set; }
    }
}
