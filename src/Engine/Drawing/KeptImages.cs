using System.Numerics;
using SkiaSharp;

namespace Engine;

/// Pictures of graphics, ready to be copied. Those not used for the longest time go first.
internal sealed class KeptImages : IDisposable
{
    // In whole screens.
    private const int Room = 6, Largest = 2;

    private readonly Dictionary<Key, LinkedListNode<KeptImage>> m_images = [];
    private readonly LinkedList<KeptImage> m_byUse = new();
    private long m_screenBytes = 4 << 20;

    public long Bytes { get; private set; }

    /// None for what is not worth it, or too large.
    public KeptImage? Get(Graphic graphic, object look, Vector2 size, float scale)
    {
        var (width, height) = (Pixels(size.X, scale), Pixels(size.Y, scale));
        var key = new Key(look, width, height, scale);
        if (m_images.TryGetValue(key, out var found))
        {
            m_byUse.Remove(found);
            m_byUse.AddLast(found);
            return found.Value;
        }
        if (look is Graphic.OwnLook { WasDrawn: false } own)
        {
            own.WasDrawn = true;
            return null;
        }
        var over = graphic.Overhang;
        var (left, top) = ((int)MathF.Ceiling(over.Left * scale), (int)MathF.Ceiling(over.Top * scale));
        var info = new SKImageInfo(width + left + (int)MathF.Ceiling(over.Right * scale), height + top + (int)MathF.Ceiling(over.Bottom * scale),
            SKColorType.Bgra8888, graphic.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        if (info.Width <= 0 || info.Height <= 0 || info.BytesSize64 > Largest * m_screenBytes) return null;

        using var surface = SKSurface.Create(info);
        surface.Canvas.Translate(left, top);
        surface.Canvas.Scale(scale);
        graphic.PaintAlone(surface.Canvas, new SKRect(0, 0, width / scale, height / scale));
        var made = new KeptImage(key, surface.Snapshot(), left, top, width, height);
        m_images[key] = m_byUse.AddLast(made);
        Bytes += made.Bytes;
        return made;
    }

    /// After each frame, so that nothing goes that is being drawn.
    public void Trim()
    {
        while (Bytes > Room * m_screenBytes && m_byUse.First is { } oldest)
        {
            m_byUse.RemoveFirst();
            m_images.Remove(oldest.Value.Key);
            Bytes -= oldest.Value.Bytes;
            oldest.Value.Image.Dispose();
        }
    }

    /// Pictures for another size of the screen are of no use any more.
    public void Fit(SKSizeI screen)
    {
        Dispose();
        m_screenBytes = 4L * screen.Width * screen.Height;
    }

    public void Dispose()
    {
        foreach (var kept in m_byUse) kept.Image.Dispose();
        m_byUse.Clear();
        m_images.Clear();
        Bytes = 0;
    }

    /// A length in whole pixels; a thin line stays one.
    public static int Pixels(float units, float scale) => units <= 0 ? 0 : Math.Max(1, (int)MathF.Round(units * scale));

    internal readonly record struct Key(object Look, int Width, int Height, float Scale);
}

/// An image, where the object's rectangle begins in it, and how large that is there.
internal sealed record KeptImage(KeptImages.Key Key, SKImage Image, int Left, int Top, int Width, int Height)
{
    public long Bytes { get; } = Image.Info.BytesSize64;
}
