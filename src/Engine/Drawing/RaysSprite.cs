using System.Numerics;
using SkiaSharp;

namespace Engine;

/// Light that bursts from behind a thing: rays around its middle, fading outwards.
public sealed class RaysSprite(SKColor light) : Sprite($"rays {light}")
{
    private const int Rays = 16;
    private const float Width = 0.45f;

    protected override object Made => light;

    public override Vector2 Size => new(1000);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var full = light.Times(color);
        using var shader = SKShader.CreateRadialGradient(new(rect.MidX, rect.MidY), rect.Width / 2, [full, full.WithAlpha(0)], [0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        for (var i = 0; i < Rays; i++) canvas.DrawArc(rect, (i + 0.35f) * 360 / Rays, Width * 360 / Rays, useCenter: true, paint);
    }
}

/// A star of four points: something is new, or precious.
public sealed class SparkSprite(SKColor light) : Sprite($"spark {light}")
{
    private const float Waist = 0.11f;

    protected override object Made => light;

    public override Vector2 Size => new(100);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var shape = Star(new(rect.MidX, rect.MidY), rect.Width / 2, Waist * rect.Width, 4);
        using var paint = new SKPaint { IsAntialias = true, Color = light.Times(color) };
        canvas.DrawPath(shape, paint);
    }

    /// One point looks up.
    internal static SKPath Star(SKPoint middle, float outer, float inner, int points)
    {
        var corners = Enumerable.Range(0, 2 * points).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i * 180f / points - 90) * MathF.PI / 180);
            var reach = i % 2 == 0 ? outer : inner;
            return new SKPoint(middle.X + cos * reach, middle.Y + sin * reach);
        });
        using var star = new SKPathBuilder();
        star.AddPoly(corners.ToArray(), close: true);
        return star.Detach();
    }
}
