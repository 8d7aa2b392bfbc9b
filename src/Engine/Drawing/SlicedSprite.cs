using System.Numerics;
using SkiaSharp;

namespace Engine;

/// A frame of any size from one picture: its corners keep their size, its edges and its middle are stretched.
public sealed class SlicedSprite(Sprite picture, Edges borders) : Sprite(picture.Name)
{
    // It has no proportion of its own.
    public override Vector2 Size => Vector2.Zero;

    public override void Draw(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var (x, y) = (Cuts(picture.Size.X, borders.Left, borders.Right), Cuts(picture.Size.Y, borders.Top, borders.Bottom));
        var (toX, toY) = (Cuts(rect.Width, borders.Left, borders.Right), Cuts(rect.Height, borders.Top, borders.Bottom));
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var from = new SKRect(x[column], y[row], x[column + 1], y[row + 1]);
                var to = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0) continue;
                canvas.Save();
                canvas.Translate(rect.Left + to.Left, rect.Top + to.Top);
                canvas.ClipRect(new SKRect(0, 0, to.Width, to.Height));
                canvas.Scale(to.Width / from.Width, to.Height / from.Height);
                canvas.Translate(-from.Left, -from.Top);
                picture.Draw(canvas, new SKRect(0, 0, picture.Size.X, picture.Size.Y), color);
                canvas.Restore();
            }
    }

    /// A frame that is smaller than its borders squeezes them.
    private static float[] Cuts(float length, float first, float last)
    {
        var squeeze = MathF.Min(1, length / MathF.Max(1, first + last));
        return [0, first * squeeze, length - last * squeeze, length];
    }
}
