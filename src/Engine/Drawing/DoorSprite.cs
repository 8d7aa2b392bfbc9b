using SkiaSharp;

namespace Engine;

/// A thing on its hill in the light of its kind; the lower part is left to its name.
public sealed class DoorSprite(Sprite? thing, SKColor light) : Sprite($"door to {thing}")
{
    private const float NameHeight = 124;

    protected override object Made => (thing, light);
    public override bool TakesLong => thing is { TakesLong: true };
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        StageSprite.DrawLight(canvas, rect, light, color);
        StageSprite.DrawHill(canvas, rect);
        var room = new SKRect(rect.Left, rect.Top + 20, rect.Right, rect.Bottom - NameHeight);
        var foot = thing?.Foot ?? 1;
        // What is wide and low may fill more of it.
        var side = MathF.Min((foot < StageSprite.Low ? 1.45f : 1.15f) * room.Height, 0.9f * room.Width);
        var top = foot < StageSprite.Low ? room.Bottom - foot * side : room.MidY - side / 2;
        thing?.Draw(canvas, SKRect.Create(room.MidX - side / 2, top, side, side), color);
    }
}
