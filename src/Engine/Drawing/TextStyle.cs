using SkiaSharp;

namespace Engine;

/// <summary>How a text is set: its size, weight and colour.</summary>
public readonly record struct TextStyle(float Size, Weight Weight, SKColor Color)
{
    public TextStyle In(SKColor color) => this with { Color = color };
    public TextStyle At(float size) => this with { Size = size };
}
