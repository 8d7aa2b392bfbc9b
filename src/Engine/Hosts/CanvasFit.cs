using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Where the canvas lies in a window: as large as fits, in the middle. Pixels count from the window's top left corner.</summary>
public readonly record struct CanvasFit
{
    public CanvasFit(SKSizeI window)
    {
        Scale = Math.Max(1e-3f, Math.Min(window.Width / Canvas.Units.X, window.Height / Canvas.Units.Y));
        Left = MathF.Round((window.Width - Canvas.Units.X * Scale) / 2);
        Top = MathF.Round((window.Height - Canvas.Units.Y * Scale) / 2);
    }

    /// <summary>Pixels in one unit.</summary>
    public float Scale { get; }
    public float Left { get; }
    public float Top { get; }
    /// <summary>Whole pixels.</summary>
    public SKRectI Bounds => SKRectI.Create((int)Left, (int)Top, (int)MathF.Round(Canvas.Units.X * Scale), (int)MathF.Round(Canvas.Units.Y * Scale));

    public Vector2 ToUnits(Vector2 pixel) => new((pixel.X - Left) / Scale, Canvas.Units.Y - (pixel.Y - Top) / Scale);
    public Vector2 ToPixels(Vector2 point) => new(Left + point.X * Scale, Top + (Canvas.Units.Y - point.Y) * Scale);
}
