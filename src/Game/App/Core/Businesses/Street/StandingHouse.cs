using SkiaSharp;

namespace App.Core.Businesses;

/// <summary>A house as large as its place allows, with its feet on the lower edge. It is measured where it is drawn, because that takes a while.</summary>
public sealed class StandingHouse(DrawingSprite house) : Sprite($"{house} in the street")
{
    protected override object Made => house;
    public override bool TakesLong => true;
    public override System.Numerics.Vector2 Size => default;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var side = Math.Min(rect.Width / house.Body.Width, rect.Height / (house.Foot - house.Body.Top));
        house.Draw(canvas, SKRect.Create(rect.MidX - side / 2, rect.Bottom - side * house.Foot, side, side), color);
    }
}
