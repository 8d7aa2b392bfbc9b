using System.Numerics;
using SkiaSharp;

namespace Engine;

/// The masks above a graphic, the innermost one first.
internal sealed record Clip(Clip? Outer, Matrix3x2 Matrix, SKRect Rect, float Radius, SKRectI Bounds)
{
    public bool IsPlain => Radius == 0 && Matrix.M12 == 0 && (Outer == null || Outer.IsPlain);

    public Clip Inside(Mask mask, Matrix3x2 matrix)
    {
        var (size, padding) = (mask.Node.Size, mask.Padding);
        var rect = new SKRect(padding.Left, padding.Top, size.X - padding.Right, size.Y - padding.Bottom);
        var bounds = rect.Width <= 0 || rect.Height <= 0 ? SKRectI.Empty : SKRectI.Intersect(Bounds, Shown.PixelsOf(rect, matrix));
        return new Clip(this, matrix, rect, mask.Radius, bounds);
    }

    public void Apply(SKCanvas canvas)
    {
        if (Outer == null)
        {
            canvas.ClipRect(Bounds);
            return;
        }
        Outer.Apply(canvas);
        canvas.SetMatrix(Shown.ToSkia(Matrix));
        if (Radius > 0) canvas.ClipRoundRect(new SKRoundRect(Rect, Radius), antialias: true);
        else canvas.ClipRect(Rect, antialias: Matrix.M12 != 0);
    }
}
