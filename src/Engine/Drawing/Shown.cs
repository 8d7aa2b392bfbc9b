using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One graphic as it stands on the screen: where, how strong, and what it looks like.</summary>
internal readonly struct Shown
{
    private readonly Matrix3x2 m_matrix;
    private readonly Vector2 m_size;
    private readonly float m_alpha, m_scale;
    private readonly object m_pictureKey;
    private readonly bool m_isExact;

    public Shown(Graphic graphic, Matrix3x2 matrix, float alpha, Clip clip, float scale)
    {
        Graphic = graphic;
        Clip = clip;
        m_alpha = alpha * graphic.Alpha;
        m_pictureKey = graphic.CurrentPictureKey;
        // Images are made for the screen's scale, or twice or half of it …: one that grows or shrinks keeps its image.
        var own = MathF.Sqrt(MathF.Abs(matrix.GetDeterminant())) / scale;
        // What takes long is painted large once, and no smaller one for each step.
        m_scale = own is > 0.999f and < 1.001f ? scale : scale * MathF.Pow(2, MathF.Round(MathF.Log2(Math.Clamp(own, graphic.TakesLong ? 1 : 0.1f, 8))));
        m_size = graphic.Node.Size;
        m_isExact = Near(matrix.M11, m_scale) && Near(matrix.M22, m_scale) && Near(matrix.M12, 0) && Near(matrix.M21, 0);
        if (m_isExact)
        {
            // Whole pixels: sharp edges, and quick to copy.
            matrix = new Matrix3x2(m_scale, 0, 0, m_scale, MathF.Floor(matrix.M31 + 0.5f), MathF.Floor(matrix.M32 + 0.5f));
            m_size = new Vector2(KeptImages.Pixels(m_size.X, m_scale), KeptImages.Pixels(m_size.Y, m_scale)) / m_scale;
        }
        m_matrix = matrix;
        Bounds = SKRectI.Intersect(PixelsOf(graphic, m_size, matrix), clip.Bounds);
    }

    public Graphic Graphic { get; }
    public Clip Clip { get; }
    /// <summary>All pixels it may touch.</summary>
    public SKRectI Bounds { get; }

    public KeptImages.Key ImageKey => KeptImages.Key.Of(m_pictureKey, m_size, m_scale);

    public bool IsSame(in Shown other) =>
        m_matrix == other.m_matrix && m_size == other.m_size && m_alpha == other.m_alpha && m_pictureKey.Equals(other.m_pictureKey) && Clip.Equals(other.Clip);

    /// <summary>One pixel in its middle. A graphic that does not hide even this one hides nothing.</summary>
    public SKRectI Middle => SKRectI.Create((Bounds.Left + Bounds.Right) / 2, (Bounds.Top + Bounds.Bottom) / 2, 1, 1);

    public bool Covers(SKRectI part) =>
        m_alpha == 1
            && m_isExact
            && Graphic.OpaqueFrom is { } edge
            && SKRect.Inflate(Rectangle, -edge * m_scale, -edge * m_scale).Contains(part)
            && Clip.Spares(part);

    /// <summary>Its colour beside the canvas.</summary>
    public SKColor? Beside => Graphic is { CoversSides: true, Plain: { } color } ? color.WithAlpha((byte)MathF.Round(color.Alpha * m_alpha)) : null;

    public void Draw(SKCanvas canvas, KeptImages images)
    {
        if (Graphic.Plain is { } color) DrawPlain(canvas, color);
        else if (Graphic.IsCheap) DrawDirectly(canvas);
        else if (images.Get(Graphic, m_pictureKey, m_size, m_scale, out var isComing) is { } image) DrawImage(canvas, image);
        else DrawDirectly(canvas, meanwhile: isComing);
    }

    private void DrawPlain(SKCanvas canvas, SKColor color)
    {
        using var paint = new SKPaint { Color = color.WithAlpha((byte)MathF.Round(color.Alpha * m_alpha)), IsAntialias = !m_isExact };
        canvas.SetMatrix(m_isExact ? SKMatrix.Identity : ToSkia(m_matrix));
        canvas.DrawRect(m_isExact ? Rectangle : new SKRect(0, 0, m_size.X, m_size.Y), paint);
    }

    private void DrawImage(SKCanvas canvas, KeptImage kept)
    {
        SKPaint? paint = null;
        if (m_alpha < 1) paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(m_alpha * 255)) };
        var (width, height) = (kept.Key.Width, kept.Key.Height);
        // The last picture may have had another size.
        if (m_isExact && ImageKey is var key && key.Width == width && key.Height == height)
        {
            canvas.SetMatrix(SKMatrix.Identity);
            canvas.DrawImage(kept.Image, m_matrix.M31 - kept.Left, m_matrix.M32 - kept.Top, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        }
        else
        {
            canvas.SetMatrix(ToSkia(m_matrix));
            canvas.Scale(m_size.X / width, m_size.Y / height);
            canvas.DrawImage(kept.Image, -kept.Left, -kept.Top, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
        paint?.Dispose();
    }

    private void DrawDirectly(SKCanvas canvas, bool meanwhile = false)
    {
        canvas.SetMatrix(ToSkia(m_matrix));
        var rect = new SKRect(0, 0, m_size.X, m_size.Y);
        if (m_alpha == 1)
        {
            Paint(canvas, rect, meanwhile);
            return;
        }
        var over = Graphic.Overhang;
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(m_alpha * 255)) };
        canvas.SaveLayer(new SKRect(-over.Left, -over.Top, m_size.X + over.Right, m_size.Y + over.Bottom), paint);
        Paint(canvas, rect, meanwhile);
        canvas.Restore();
    }

    private void Paint(SKCanvas canvas, SKRect rect, bool meanwhile)
    {
        if (Graphic.TryPaint(canvas, rect, meanwhile) is { } failure) Log.Exception(Graphic, failure, "paint");
    }

    /// <summary>Place on the screen, when it stands on whole pixels.</summary>
    private SKRect Rectangle => SKRect.Create(m_matrix.M31, m_matrix.M32, MathF.Round(m_size.X * m_scale), MathF.Round(m_size.Y * m_scale));
    private static bool Near(float a, float b) => MathF.Abs(a - b) < 1e-4f;

    // ---- pixels

    private static SKRectI PixelsOf(Graphic graphic, Vector2 size, Matrix3x2 matrix)
    {
        var over = graphic.Overhang;
        if (!graphic.IsRound) return PixelsOf(new SKRect(-over.Left, -over.Top, size.X + over.Right, size.Y + over.Bottom), matrix);
        // The ellipse in the rectangle: turned, it takes no more room.
        var (center, radius) = (Vector2.Transform(size / 2, matrix), size / 2 + new Vector2(Math.Max(over.Left, over.Right), Math.Max(over.Top, over.Bottom)));
        var half = new Vector2(
            new Vector2(matrix.M11 * radius.X, matrix.M21 * radius.Y).Length(),
            new Vector2(matrix.M12 * radius.X, matrix.M22 * radius.Y).Length());
        return Outwards(center - half, center + half);
    }

    public static SKRectI PixelsOf(SKRect rect, Matrix3x2 matrix)
    {
        var (a, b) = (Vector2.Transform(new(rect.Left, rect.Top), matrix), Vector2.Transform(new(rect.Right, rect.Top), matrix));
        var (c, d) = (Vector2.Transform(new(rect.Left, rect.Bottom), matrix), Vector2.Transform(new(rect.Right, rect.Bottom), matrix));
        return Outwards(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    // Half a pixel more on each side, for soft edges and whole pixels.
    private static SKRectI Outwards(Vector2 min, Vector2 max)
    {
        (min, max) = (Vector2.Clamp(min, new(-1e6f), new(1e6f)), Vector2.Clamp(max, new(-1e6f), new(1e6f)));
        return new SKRectI((int)MathF.Floor(min.X - 0.5f), (int)MathF.Floor(min.Y - 0.5f), (int)MathF.Ceiling(max.X + 0.5f), (int)MathF.Ceiling(max.Y + 0.5f));
    }

    public static SKMatrix ToSkia(Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}
