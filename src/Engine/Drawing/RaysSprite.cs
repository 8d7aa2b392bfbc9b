using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Light that bursts from behind a thing: rays around its middle, fading outwards.</summary>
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
        using var shader =
            SKShader.CreateRadialGradient(new(rect.MidX, rect.MidY), rect.Width / 2, [full, full.WithAlpha(0)], [0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        for (var i = 0; i < Rays; i++) canvas.DrawArc(rect, (i + 0.35f) * 360 / Rays, Width * 360 / Rays, useCenter: true, paint);
    }
}
