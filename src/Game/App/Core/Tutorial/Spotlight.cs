using SkiaSharp;

namespace App.Core.Tutorial;

/// <summary>Darkens the screen but for one place, which it frames.</summary>
public sealed class Spotlight : Graphic
{
    private const float Radius = 64, FrameWidth = 8, Edge = 14;
    private static readonly SKColor s_dark = new(0x05, 0x08, 0x1C, 190);

    private SKRect m_Place;

    /// <summary>The light place, in units of the canvas from its top left corner.</summary>
    public SKRect Place { get => m_Place; set => Change(ref m_Place, value); }

    protected override bool IsCheap => true;

    protected override void Paint(SKCanvas canvas, SKRect rect)
    {
        // At the edge of the screen the frame stays whole.
        var place = SKRect.Intersect(m_Place, SKRect.Inflate(rect, -Edge, -Edge));
        using var light = new SKRoundRect(place, Math.Min(Radius, place.Height / 2));
        canvas.Save();
        canvas.ClipRoundRect(light, SKClipOperation.Difference, antialias: true);
        using (var dark = new SKPaint { Color = s_dark }) canvas.DrawRect(rect, dark);
        canvas.Restore();
        using var frame = new SKPaint { Color = Look.Gold, IsAntialias = true, IsStroke = true, StrokeWidth = FrameWidth };
        canvas.DrawRoundRect(light, frame);
    }
}
