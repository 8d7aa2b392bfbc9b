using SkiaSharp;

namespace App.Core.Investments.Estates;

/// <summary>Waves, here and there, so that the open sea is not empty.</summary>
public sealed class SeaGraphic : Graphic
{
    private const float Across = 560, Down = 340;

    protected override bool IsCheap => true;

    protected override void Paint(SKCanvas canvas, SKRect rect)
    {
        using var wave = new SKPathBuilder();
        for (var row = 0; row * Down < rect.Height; row++)
            for (var column = 0; column * Across < rect.Width; column++)
            {
                // Every other row is moved, and none stands exactly in its place.
                var (x, y) = ((column + row % 2 * 0.5f) * Across + row * 97 % 120, row * Down + column * 71 % 130);
                wave.MoveTo(x, y);
                for (var i = 0; i < 3 + (row + column) % 2; i++) wave.RQuadTo(20, i % 2 == 0 ? -22 : 22, 40, 0);
            }
        using var path = wave.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = 6,
            StrokeCap = SKStrokeCap.Round,
            Color = new SKColor(0x7A, 0xD8, 0xFF, 36)
        };
        canvas.DrawPath(path, paint);
    }
}
