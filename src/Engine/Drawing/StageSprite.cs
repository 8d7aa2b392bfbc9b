using System.Numerics;
using SkiaSharp;

namespace Engine;

/// A drawn thing before the light of its tier or kind, in a frame of any shape.
public sealed class StageSprite(Sprite? thing, SKColor light, float zoom = 0.9f) : Sprite($"{thing} on its stage")
{
    private static readonly SKColor s_dusk = new(0x2A, 0x1A, 0x6A), s_dark = new(0x12, 0x0E, 0x34);

    private readonly (Sprite?, SKColor, float) m_made = (thing, light, zoom);

    // Those made alike share what is kept of them.
    public override bool Equals(object? other) => other is StageSprite stage && stage.m_made == m_made;
    public override int GetHashCode() => m_made.GetHashCode();

    // It has no proportion of its own.
    public override Vector2 Size => Vector2.Zero;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var side = MathF.Min(rect.Width, rect.Height);
        var radius = MathF.Min(0.2f * side, 50);
        using var frame = new SKRoundRect(rect, radius);
        using var back = new Fill(light.Mix(s_dusk, 0.35), light.Mix(s_dark, 0.72)).Times(color).Paint(canvas, rect);
        canvas.DrawRoundRect(frame, back);
        canvas.Save();
        canvas.ClipRoundRect(frame, antialias: true);
        GlowSprite.Draw(canvas, new(rect.MidX, rect.Top + 0.42f * rect.Height), 0.7f * rect.Width, light.Mix(SKColors.White, 0.3).WithAlpha(220).Times(color));
        thing?.Draw(canvas, SKRect.Create(rect.MidX - zoom * side / 2, rect.MidY - zoom * side / 2, zoom * side, zoom * side), color);
        canvas.Restore();
        Panel.DrawRim(canvas, rect, radius, 0.3f);
    }
}
