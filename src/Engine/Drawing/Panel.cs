using SkiaSharp;

namespace Engine;

/// A filled shape with round corners: frames, cards, wells, tiles, bars.
public sealed class Panel : Graphic
{
    private Fill m_fill = SKColors.White;
    private float m_radius, m_edgeWidth, m_light, m_rim;
    private SKColor m_edge, m_glow;
    private Shadow m_shadow;

    public Fill Fill { get => m_fill; set => Change(ref m_fill, value); }
    public float Radius { get => m_radius; set => Change(ref m_radius, value); }
    public SKColor Edge { get => m_edge; set => Change(ref m_edge, value); }
    public float EdgeWidth { get => m_edgeWidth; set => Change(ref m_edgeWidth, value); }
    public Shadow Shadow { get => m_shadow; set => Change(ref m_shadow, value); }
    /// 0 to 1: a soft light on the upper half.
    public float Light { get => m_light; set => Change(ref m_light, value); }

    /// 0 to 1: how strong the line of light inside its upper edge is. It fades downwards.
    public float Rim { get => m_rim; set => Change(ref m_rim, value); }
    /// A large round light at its top.
    public SKColor Glow { get => m_glow; set => Change(ref m_glow, value); }

    private bool IsBare => m_radius == 0 && m_edgeWidth == 0 && m_light == 0 && m_rim == 0 && m_shadow.Color.Alpha == 0;

    protected override object Look => (m_fill, m_radius, m_edge, m_edgeWidth, m_shadow, (m_light, m_rim, m_glow), Ink);
    protected internal override Edges Overhang => m_shadow.Overhang;
    protected internal override SKColor? Plain => IsBare && m_fill.IsPlain && m_glow.Alpha == 0 ? m_fill.From.Times(Ink) : null;
    protected internal override bool IsOpaque => IsBare && m_fill.IsOpaque;

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        var radius = MathF.Min(m_radius, MathF.Min(rect.Width, rect.Height) / 2);
        m_shadow.Draw(canvas, rect, radius);
        using (var fill = m_fill.Times(Ink).Paint(canvas, rect)) canvas.DrawRoundRect(rect, radius, radius, fill);
        if (m_glow.Alpha > 0) DrawGlow(canvas, rect, radius);
        if (m_light > 0) DrawLight(canvas, rect, radius, m_light);
        if (m_rim > 0) DrawRim(canvas, rect, radius, m_rim);
        if (m_edgeWidth <= 0 || m_edge.Alpha == 0) return;
        using var edge = new SKPaint { Color = m_edge.Times(Ink), IsAntialias = true, IsStroke = true, StrokeWidth = m_edgeWidth };
        rect.Inflate(-m_edgeWidth / 2, -m_edgeWidth / 2);
        canvas.DrawRoundRect(rect, radius - m_edgeWidth / 2, radius - m_edgeWidth / 2, edge);
    }

    private void DrawGlow(SKCanvas canvas, SKRect rect, float radius)
    {
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(rect, radius), antialias: true);
        GlowSprite.Draw(canvas, new(rect.MidX, rect.Top + 0.15f * rect.Width), 0.75f * rect.Width, m_glow);
        canvas.Restore();
    }

    /// An eighth of it is left two corners further down.
    public static void DrawRim(SKCanvas canvas, SKRect rect, float radius, float strength)
    {
        const float width = 3;
        var (top, white) = (rect.Top, SKColors.White.WithAlpha((byte)(255 * strength)));
        using var fading = SKShader.CreateLinearGradient(new(0, top), new(0, top + 2 * radius), [white, white.WithAlpha((byte)(white.Alpha / 8))], SKShaderTileMode.Clamp);
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width, Shader = fading };
        rect.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(rect, radius - width / 2, radius - width / 2, line);
    }

    /// Brightest at the top, with a faint lower edge that is as round as the corners.
    internal static void DrawLight(SKCanvas canvas, SKRect rect, float radius, float strength)
    {
        var upper = new SKRect(rect.Left, rect.Top, rect.Right, rect.MidY);
        var low = new SKPoint(radius, MathF.Min(radius, upper.Height - radius));
        // On a circle there is no room for that edge: the light ends softly.
        var end = radius > 0 ? 14 * low.Y / radius : 14;
        using var light = new Fill(SKColors.White.WithAlpha((byte)(64 * strength)), SKColors.White.WithAlpha((byte)(end * strength))).Paint(canvas, upper);
        using var shape = new SKRoundRect();
        shape.SetRectRadii(upper, [new(radius, radius), new(radius, radius), low, low]);
        canvas.DrawRoundRect(shape, light);
    }
}
