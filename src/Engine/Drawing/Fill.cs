using SkiaSharp;

namespace Engine;

/// What fills a shape: one colour, or two along an angle (0 is left to right, 90 is bottom to top).
public readonly record struct Fill(SKColor From, SKColor To, float Angle = -90)
{
    public static implicit operator Fill(SKColor color) => new(color, color);
    public bool IsPlain => From == To;
}

public readonly record struct Shadow(SKColor Color, float Blur, float Down)
{
    /// Black at 43 %, moved down by 0.7 of the blur.
    public static Shadow Soft(float blur) => new(new SKColor(0, 0, 0, 110), blur, blur * 0.7f);
}
