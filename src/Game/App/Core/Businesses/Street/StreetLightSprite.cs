using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>The light of windows and lamps on the street: a glow as flat as its place.</summary>
public sealed class StreetLightSprite() : Sprite("light on the street")
{
    protected override object Made => Houses.Lamplight;
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(1, rect.Height / rect.Width);
        new GlowSprite(Houses.Lamplight).Draw(canvas, SKRect.Create(-rect.Width / 2, -rect.Width / 2, rect.Width, rect.Width), color);
        canvas.Restore();
    }
}
