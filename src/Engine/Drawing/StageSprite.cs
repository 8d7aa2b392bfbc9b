using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A drawn thing before the light of its tier or kind, in a frame of any shape. In a wide one it stands on the ground; what is tall may rise a little
/// above it. `behind` fills the frame; a bust looks over its lower edge.
/// </summary>
public sealed class StageSprite(Sprite? thing, SKColor light, float zoom = 0.9f, Sprite? behind = null, bool isBust = false) : Sprite($"{thing} on its stage")
{
    /// <summary>A frame is wide when its width is so much more than its height.</summary>
    private const float Wide = 1.3f, Ground = 0.09f, Above = 0.03f, Beside = 0.08f, Shoulders = 0.96f;
    private static readonly SKColor s_dusk = new(0x2A, 0x1A, 0x6A), s_dark = new(0x16, 0x14, 0x40);

    protected override object Made => (thing, light, zoom, behind, isBust);
    public override bool TakesLong => thing is { TakesLong: true } || behind is { TakesLong: true };

    // A stage has no proportion of its own.
    public override Vector2 Size => default;
    public override Edges Overhang(Vector2 size) => size.X > Wide * size.Y ? new Edges(0, 0.6f * size.Y, 0, 0) : default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var side = MathF.Min(rect.Width, rect.Height);
        var radius = MathF.Min(0.2f * side, 50);
        var isWide = rect.Width > Wide * rect.Height;
        canvas.Save();
        using (var frame = new SKRoundRect(rect, radius)) canvas.ClipRoundRect(frame, antialias: true);
        DrawLight(canvas, rect, light, color);
        behind?.Draw(canvas, rect, color);
        if (isWide && !isBust) DrawHill(canvas, rect);
        if (!isWide)
        {
            var top = isBust ? rect.Bottom - zoom * side * Shoulders : rect.MidY - zoom * side / 2;
            thing?.Draw(canvas, SKRect.Create(rect.MidX - zoom * side / 2, top, zoom * side, zoom * side), color);
        }
        canvas.Restore();
        Panel.DrawRim(canvas, rect, radius, 0.3f);
        if (!isWide || thing == null) return;
        var room = new SKRect(rect.Left + Beside * rect.Width, rect.Top - Above * rect.Height,
            rect.Right - Beside * rect.Width, rect.Bottom - (isBust ? 0 : Ground * rect.Height));
        // A smaller thing still stands on the ground.
        var (less, lower) = ((1 - zoom / 0.9f) * room.Width / 2, (1 - zoom / 0.9f) * room.Height);
        new FittedSprite(thing).Draw(canvas, new SKRect(room.Left + less, room.Top + lower, room.Right - less, room.Bottom), color);
    }

    /// <summary>Draws the stage from its tone into the dusk, with a glow behind the thing.</summary>
    internal static void DrawLight(SKCanvas canvas, SKRect rect, SKColor light, SKColor color)
    {
        using (var back = new Fill(light.Mix(s_dusk, 0.14), light.Mix(s_dark, 0.62)).Times(color).Paint(canvas, rect)) canvas.DrawRect(rect, back);
        GlowSprite.Draw(canvas, new(rect.MidX, rect.Top + 0.42f * rect.Height), 0.7f * rect.Width, light.Mix(SKColors.White, 0.3).WithAlpha(220).Times(color));
    }

    /// <summary>What things stand on.</summary>
    internal static void DrawHill(SKCanvas canvas, SKRect rect)
    {
        var hill = SKRect.Create(rect.MidX - 0.7f * rect.Width, rect.Bottom - 0.3f * rect.Height, 1.4f * rect.Width, 0.8f * rect.Height);
        using var faint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(22) };
        canvas.DrawOval(hill, faint);
    }
}
