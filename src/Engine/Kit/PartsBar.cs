using SkiaSharp;

namespace Engine;

/// <summary>A sum as one bar: each of its parts in its colour, as long as its share.</summary>
public sealed class PartsBar : Graphic
{
    private const float Gap = 6;

    private (SKColor Color, double Value)[] m_parts = [];

    public void Show(params ReadOnlySpan<(SKColor Color, double Value)> parts)
    {
        if (parts.SequenceEqual(m_parts)) return;
        m_parts = parts.ToArray();
        Repaint();
    }

    protected internal override void Paint(SKCanvas canvas, SKRect rect)
    {
        canvas.ClipRoundRect(new SKRoundRect(rect, rect.Height / 2), antialias: true);
        using (var dark = Look.WellFill.Paint(canvas, rect)) canvas.DrawRect(rect, dark);
        var sum = m_parts.Sum(part => Math.Max(0, part.Value));
        if (sum <= 0 || !double.IsFinite(sum)) return;
        var left = rect.Left;
        foreach (var (color, value) in m_parts)
        {
            if (value <= 0) continue;
            var width = (float)(rect.Width * value / sum);
            var part = SKRect.Create(left, rect.Top, MathF.Max(3, width - Gap), rect.Height);
            using (var fill = new Fill(color.Mix(SKColors.White, 0.1), color.Mix(Look.Night, 0.18)).Paint(canvas, rect))
                canvas.DrawRoundRect(part, 5, 5, fill);
            left += width;
        }
    }
}
