using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The masks above a graphic, the innermost one first.</summary>
internal sealed record Clip(Clip? Outer, Matrix3x2 Matrix, SKRect Rect, float Radius, SKRectI Bounds)
{
    /// <summary>Whether no mask cuts anything off this part. `Bounds` reaches a little beyond the masks' edges.</summary>
    public bool Spares(SKRectI part) =>
        Outer == null ? Bounds.Contains(part) : Radius == 0 && Matrix.M12 == 0 && Shown.ToSkia(Matrix).MapRect(Rect).Contains(part) && Outer.Spares(part);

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
