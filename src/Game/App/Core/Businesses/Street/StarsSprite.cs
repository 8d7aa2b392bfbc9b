using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>A clear night: the same stars in every picture, as far apart as it is wide.</summary>
public sealed class StarsSprite() : Sprite("stars")
{
    private static readonly (float X, float Y, float Size)[] s_stars =
    [
        (0.03f, 0.05f, 3), (0.14f, 0.42f, 4), (0.2f, 0.12f, 3), (0.29f, 0.3f, 5), (0.33f, 0.62f, 3), (0.4f, 0.1f, 4), (0.47f, 0.36f, 3), (0.57f, 0.06f, 3),
        (0.62f, 0.5f, 4), (0.71f, 0.2f, 5), (0.76f, 0.66f, 3), (0.85f, 0.4f, 4), (0.9f, 0.1f, 3), (0.95f, 0.56f, 5), (0.99f, 0.28f, 3), (0.06f, 0.8f, 3),
    ];

    protected override object Made => s_stars;
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var star = new SKPaint { IsAntialias = true };
        foreach (var (x, y, size) in s_stars)
        {
            star.Color = SKColors.White.WithAlpha((byte)(40 * size)).Times(color);
            canvas.DrawCircle(rect.Left + x * rect.Width, rect.Top + y * rect.Height, size, star);
        }
    }
}
