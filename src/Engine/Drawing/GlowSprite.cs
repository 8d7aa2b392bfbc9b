using System.Numerics;
using SkiaSharp;

namespace Engine;

/// A round light, strongest in its middle.
public sealed class GlowSprite(SKColor glow) : Sprite($"glow {glow}")
{
    public override Vector2 Size => new(1000);
    public override bool IsRound => true;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var tint = glow.Times(color);
        using var shader = SKShader.CreateRadialGradient(new(0, 0), 1, [tint, tint.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(rect.Width / 2, rect.Height / 2);
        canvas.DrawRect(new SKRect(-1, -1, 1, 1), paint);
        canvas.Restore();
    }
}
