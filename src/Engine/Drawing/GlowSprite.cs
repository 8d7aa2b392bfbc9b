using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A round light, strongest in its middle.</summary>
public sealed class GlowSprite(SKColor glow) : Sprite($"glow {glow}")
{
    protected override object Made => glow;

    public override Vector2 Size => new(1000);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color) => Draw(canvas, new(rect.MidX, rect.MidY), rect.Width / 2, glow.Times(color));

    /// <summary>
    /// Paints only what the canvas shows of the glow, in dots of two pixels: nobody sees them, and a dithered gradient would take eight times as long.
    /// </summary>
    internal static void Draw(SKCanvas canvas, Vector2 middle, float radius, SKColor color)
    {
        var scale = canvas.TotalMatrix.MapRadius(1) / 2;
        var seen = SKRect.Intersect(SKRect.Create(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius), canvas.LocalClipBounds);
        var (width, height) = ((int)MathF.Ceiling(seen.Width * scale), (int)MathF.Ceiling(seen.Height * scale));
        if (width <= 0 || height <= 0) return;
        using var light = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        var pixels = MemoryMarshal.Cast<byte, uint>(light.GetPixelSpan());
        var strongest = Dither.Exact(color);
        var corner = (new Vector2(seen.Left, seen.Top) - middle) / radius;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var near = 1 - (corner + new Vector2(x + 0.5f, y + 0.5f) / (scale * radius)).Length();
                if (near > 0) pixels[y * width + x] = Dither.Pixel(strongest * (near * near), x, y);
            }
        using var image = SKImage.FromBitmap(light);
        canvas.DrawImage(image, SKRect.Create(seen.Left, seen.Top, width / scale, height / scale), new SKSamplingOptions(SKFilterMode.Nearest));
    }
}
