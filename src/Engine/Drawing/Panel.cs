using SkiaSharp;

namespace Engine;

/// <summary>A filled shape with round corners: frames, cards, wells, tiles, bars.</summary>
public sealed class Panel : Graphic
{
    private Fill m_fill = SKColors.White;
    private float m_radius, m_edgeWidth, m_rim;
    private SKColor m_edge, m_glow;
    private Shadow m_shadow;
    private Sprite? m_picture;
    private Side m_open;
    private bool m_isResting;

    public Fill Fill { get => m_fill; set => Change(ref m_fill, value); }
    public float Radius { get => m_radius; set => Change(ref m_radius, value); }
    public SKColor Edge { get => m_edge; set => Change(ref m_edge, value); }
    public float EdgeWidth { get => m_edgeWidth; set => Change(ref m_edgeWidth, value); }
    public Shadow Shadow { get => m_shadow; set => Change(ref m_shadow, value); }
    /// <summary>Strength of the line of light inside the upper edge, 0 to 1. It fades downwards.</summary>
    public float Rim { get => m_rim; set => Change(ref m_rim, value); }
    /// <summary>A large round light at its top.</summary>
    public SKColor Glow { get => m_glow; set => Change(ref m_glow, value); }

    /// <summary>Fills the frame, cut at its corners.</summary>
    public Sprite? Picture { get => m_picture; set => Change(ref m_picture, value); }
    /// <summary>Sides that have neither corners nor an edge: something goes on there, or the screen ends.</summary>
    public Side Open { get => m_open; set => Change(ref m_open, value); }

    /// <summary>A button that cannot be used now.</summary>
    public bool IsResting { get => m_isResting; set => Change(ref m_isResting, value); }

    private bool IsBare => m_radius == 0 && m_edgeWidth == 0 && m_rim == 0 && m_shadow.Color.Alpha == 0;

    protected override object PictureKey => (m_fill, m_radius, m_edge, m_edgeWidth, m_shadow, (m_rim, m_glow, m_picture, m_open, m_isResting), Ink);
    protected internal override Edges Overhang => m_shadow.Overhang;
    protected internal override SKColor? Plain => IsBare && m_fill.IsPlain && m_glow.Alpha == 0 && m_picture == null ? m_fill.From.Times(Ink) : null;
    // A circle leaves less than a third of its radius free in the corner.
    protected internal override float? OpaqueFrom => !m_fill.IsOpaque ? null : IsBare ? 0 : 0.3f * m_radius + 4;
    protected internal override bool TakesLong => m_picture is { TakesLong: true };

    /// <summary>Night until the picture is there: a bright colour that it will cover would flash.</summary>
    protected internal override void PaintMeanwhile(SKCanvas canvas, SKRect rect) => Paint(canvas, rect, Look.NightFill, null);
    protected internal override void Paint(SKCanvas canvas, SKRect rect) => Paint(canvas, rect, m_fill, m_picture);

    private void Paint(SKCanvas canvas, SKRect rect, Fill ground, Sprite? picture)
    {
        var (radius, whole) = (MathF.Min(m_radius, MathF.Min(rect.Width, rect.Height) / 2), rect);
        if (m_open != Side.None)
        {
            // The shine is drawn further than it is seen.
            const float away = 1000;
            var isDown = m_open == Side.Bottom;
            canvas.ClipRect(new SKRect(rect.Left - away, isDown ? rect.Top - away : rect.Top, rect.Right + away, isDown ? rect.Bottom : rect.Bottom + away));
            rect = isDown ? rect with { Bottom = rect.Bottom + 2 * radius } : rect with { Top = rect.Top - 2 * radius };
        }
        var (fill, shadow) = m_isResting ? ButtonStyle.Resting(ground, m_shadow) : (ground, m_shadow);
        shadow.Draw(canvas, rect, radius);
        using (var paint = fill.Times(Ink).Paint(canvas, whole)) canvas.DrawRoundRect(rect, radius, radius, paint);
        if (picture != null || m_glow.Alpha > 0)
        {
            canvas.Save();
            canvas.ClipRoundRect(new SKRoundRect(rect, radius), antialias: true);
            if (m_glow.Alpha > 0) GlowSprite.Draw(canvas, new(whole.MidX, whole.Top + 0.15f * whole.Width), 0.75f * whole.Width, m_glow);
            picture?.Draw(canvas, Around(whole, picture.Size), Ink);
            canvas.Restore();
        }
        if (m_rim > 0) DrawRim(canvas, rect, radius, m_rim);
        if (m_edgeWidth <= 0 || m_edge.Alpha == 0) return;
        using var edge = new SKPaint { Color = m_edge.Times(Ink), IsAntialias = true, IsStroke = true, StrokeWidth = m_edgeWidth };
        rect.Inflate(-m_edgeWidth / 2, -m_edgeWidth / 2);
        canvas.DrawRoundRect(rect, radius - m_edgeWidth / 2, radius - m_edgeWidth / 2, edge);
    }

    /// <summary>Place of a picture in its own proportions, so large that no room is left.</summary>
    private static SKRect Around(SKRect frame, System.Numerics.Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0) return frame;
        var scale = MathF.Max(frame.Width / size.X, frame.Height / size.Y);
        return SKRect.Create(frame.MidX - scale * size.X / 2, frame.MidY - scale * size.Y / 2, scale * size.X, scale * size.Y);
    }

    /// <summary>Draws a line of light inside the upper edge. It fades downwards, so that the frame seems to be lit from above.</summary>
    public static void DrawRim(SKCanvas canvas, SKRect rect, float radius, float strength)
    {
        const float width = 3;
        var (top, white) = (rect.Top, SKColors.White.WithAlpha((byte)(255 * strength)));
        using var fading =
            SKShader.CreateLinearGradient(new(0, top), new(0, top + 2 * radius), [white, white.WithAlpha((byte)(white.Alpha / 8))], SKShaderTileMode.Clamp);
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Shader = fading };
        rect.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(rect, radius - width / 2, radius - width / 2, line);
    }
}

public enum Side { None, Top, Bottom }
