using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// A round light, strongest in its middle.
public sealed class GlowSprite(SKColor glow) : Sprite($"glow {glow}")
{
    private readonly SKColor m_glow = glow;

    // Those made alike share what is kept of them.
    public override bool Equals(object? other) => other is GlowSprite light && light.m_glow == m_glow;
    public override int GetHashCode() => m_glow.GetHashCode();

    public override Vector2 Size => new(1000);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var scale = canvas.TotalMatrix.MapRadius(1);
        var (width, height) = ((int)MathF.Ceiling(rect.Width * scale), (int)MathF.Ceiling(rect.Height * scale));
        if (width <= 0 || height <= 0) return;
        using var light = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        var pixels = MemoryMarshal.Cast<byte, uint>(light.GetPixelSpan());
        var strongest = Dither.Exact(m_glow.Times(color));
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var away = new Vector2((x + 0.5f) * 2 / width - 1, (y + 0.5f) * 2 / height - 1).Length();
                if (away < 1) pixels[y * width + x] = Dither.Pixel(strongest * (1 - away), x, y);
            }
        using var image = SKImage.FromBitmap(light);
        canvas.DrawImage(image, rect, new SKSamplingOptions(SKFilterMode.Nearest));
    }
}
