using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A thing as large as its frame allows, whatever its drawing leaves free around it. What stands has its feet on the lower edge, what flies or hangs is
/// in the middle.
/// </summary>
public sealed class FittedSprite(Sprite? thing) : Sprite($"{thing} in its place")
{
    /// <summary>What is so far above its shadow flies.</summary>
    private const float Flying = 0.1f;

    protected override object? Made => thing;
    public override bool TakesLong => thing is { TakesLong: true };
    public override Vector2 Size => default;
    /// <summary>The drawing's shadow, and what is faint around it.</summary>
    public override Edges Overhang(Vector2 size) => new(0.15f * size.X, 0.15f * size.Y);

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        if (thing == null) return;
        var body = thing.Body;
        var side = MathF.Min(rect.Width / body.Width, rect.Height / body.Height);
        var below = thing.Foot < 1 && thing.Foot - body.Bottom < Flying ? 0 : (rect.Height - side * body.Height) / 2;
        thing.Draw(canvas, SKRect.Create(rect.MidX - side * body.MidX, rect.Bottom - below - side * body.Bottom, side, side), color);
    }
}
