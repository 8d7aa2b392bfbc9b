using System.Numerics;
using Material.Icons;
using SkiaSharp;

namespace App.Core.Clicker.View;

/// A circle of six strokes with gaps, teal on one side and violet on the other.
public sealed class ArcsSprite(float radius, float width, float turn) : Sprite($"arcs {radius} {turn}")
{
    private const int Count = 6;
    private const float Gap = 9;

    public override Vector2 Size => new(2 * radius + width);
    public override bool IsRound => true;
    public override bool IsCheap => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var scale = rect.Width / Size.X;
        var circle = SKRect.Inflate(rect, -width * scale / 2, -width * scale / 2);
        using var shader = SKShader.CreateLinearGradient(new(rect.Left, rect.Top), new(rect.Right, rect.Bottom), [Look.Teal, Look.Sky, Look.Violet], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsStroke = true, StrokeWidth = width * scale, StrokeCap = SKStrokeCap.Round, IsAntialias = true };
        for (var i = 0; i < Count; i++)
            canvas.DrawArc(circle, turn + i * 360f / Count + Gap / 2, 360f / Count - Gap, false, paint);
    }
}

/// The button itself: a violet ball with light on its upper half, and the sign of what it gives.
public sealed class ClickerButtonSprite() : Sprite("clicker button")
{
    private readonly Sprite m_Sign = Kit.Sprite(MaterialIconKind.CurrencyUsd);

    public override Vector2 Size => new(640);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var (center, radius) = (new SKPoint(rect.MidX, rect.MidY), rect.Width / 2);
        using var paint = new SKPaint { IsAntialias = true };
        using (paint.Shader = SKShader.CreateLinearGradient(new(rect.MidX, rect.Top), new(rect.MidX, rect.Bottom), [new(0x8E, 0x74, 0xFF), new(0x4A, 0x38, 0xC8)], SKShaderTileMode.Clamp))
            canvas.DrawCircle(center, radius, paint);
        var light = SKRect.Create(rect.Left + 0.055f * rect.Width, rect.Top + 0.04f * rect.Height, 0.89f * rect.Width, 0.8f * rect.Height);
        using (paint.Shader = SKShader.CreateLinearGradient(new(rect.MidX, light.Top), new(rect.MidX, rect.MidY), [new(255, 255, 255, 90), new(255, 255, 255, 0)], SKShaderTileMode.Clamp))
            canvas.DrawOval(light, paint);
        m_Sign.Draw(canvas, SKRect.Inflate(rect, -0.24f * rect.Width, -0.24f * rect.Height), SKColors.White);
    }
}
