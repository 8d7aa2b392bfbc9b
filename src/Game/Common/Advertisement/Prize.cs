using SkiaSharp;

namespace Common.Advertisement;

/// <summary>The gain of a video or a break: its picture, and how much in a few words.</summary>
public sealed record Prize(Sprite? Picture, string Text)
{
    public SKColor Light { get; init; } = Picture is DrawingSprite drawing ? drawing.Light : Look.Violet;
}
