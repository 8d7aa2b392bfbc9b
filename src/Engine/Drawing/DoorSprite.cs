using SkiaSharp;

namespace Engine;

/// <summary>A thing on its hill in the light of its kind; the lower part is left to its name.</summary>
public sealed class DoorSprite(Sprite? thing, SKColor light) : Sprite($"door to {thing}")
{
    /// <summary>`Raised`: a low thing stands higher, by this part of the room above it.</summary>
    private const float NameHeight = 148, Above = 68, Beside = 0.17f, BesideFlying = 0.1f, Raised = 0.4f;

    protected override object Made => (thing, light);
    public override bool TakesLong => thing is { TakesLong: true };
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        StageSprite.DrawLight(canvas, rect, light, color);
        StageSprite.DrawHill(canvas, rect);
        if (thing == null) return;
        var beside = (thing.Foot < 1 ? Beside : BesideFlying) * rect.Width;
        var room = new SKRect(rect.Left + beside, rect.Top + Above, rect.Right - beside, rect.Bottom - NameHeight);
        room.Bottom -= Raised * MathF.Max(0, room.Height - room.Width * thing.Body.Height / thing.Body.Width);
        new FittedSprite(thing).Draw(canvas, room, color);
    }
}
