using System.Numerics;
using SkiaSharp;

namespace Engine;

/// A picture that can be drawn at any size.
public abstract class Sprite(string name)
{
    public string Name { get; } = name;
    /// In canvas units.
    public abstract Vector2 Size { get; }
    public abstract void Draw(SKCanvas canvas, SKRect rect, SKColor color);
    public override string ToString() => Name;
}
