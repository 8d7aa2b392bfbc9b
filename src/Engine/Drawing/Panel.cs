using SkiaSharp;

namespace Engine;

/// A filled shape with round corners: frames, cards, wells, tiles, bars.
public sealed class Panel : Graphic
{
    private Fill m_fill = SKColors.White;
    private float m_radius, m_edgeWidth, m_light;
    private SKColor m_edge;
    private Shadow m_shadow;

    public Fill Fill { get => m_fill; set => Change(ref m_fill, value); }
    public float Radius { get => m_radius; set => Change(ref m_radius, value); }
    public SKColor Edge { get => m_edge; set => Change(ref m_edge, value); }
    public float EdgeWidth { get => m_edgeWidth; set => Change(ref m_edgeWidth, value); }
    public Shadow Shadow { get => m_shadow; set => Change(ref m_shadow, value); }
    /// 0 to 1: a soft light on the upper half.
    public float Light { get => m_light; set => Change(ref m_light, value); }

    protected internal override Edges Overhang => new(m_shadow.Blur * 2, m_shadow.Blur * 2, m_shadow.Blur * 2, m_shadow.Blur * 2 + m_shadow.Down);

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        using var paint = new SKPaint { Color = m_fill.From, IsAntialias = true };
        canvas.DrawRoundRect(rect, m_radius, m_radius, paint);
    }
}
