using SkiaSharp;

namespace Engine;

/// <summary>All that lies behind the first thing that moves, as one image: a copy of it takes the place of many layers.</summary>
internal sealed class Ground : IDisposable
{
    /// <summary>So many pictures in a row must leave a layer alone before it becomes ground.</summary>
    private const int Patience = 8;

    /// <summary>Kept: the system takes longer to find new memory for it than we to paint it.</summary>
    private SKSurface? m_surface;
    private SKSizeI m_size;
    private SKImage? m_image;
    private int m_pictures, m_lowest = int.MaxValue;

    /// <summary>How many things, from the back, are in it.</summary>
    public int Count { get; private set; }

    /// <summary>Hears for each picture how many things, from the back, are still what and where they were. Answers how many to take in now, or 0.</summary>
    public int Follow(int unchanged)
    {
        Keep(unchanged);
        m_lowest = Math.Min(m_lowest, unchanged);
        if (++m_pictures < Patience) return 0;
        var wanted = m_lowest > Count + 1 ? m_lowest : 0;
        (m_pictures, m_lowest) = (0, int.MaxValue);
        return wanted;
    }

    /// <summary>Without a picture being drawn.</summary>
    public void Keep(int unchanged)
    {
        if (unchanged < Count) Forget();
    }

    public void Take(int count, SKSizeI size, Action<SKCanvas> draw)
    {
        Forget();
        if (m_surface == null || m_size != size)
        {
            m_surface?.Dispose();
            m_surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
            m_size = size;
        }
        draw(m_surface.Canvas);
        m_image = m_surface.Snapshot();
        Count = count;
    }

    public void Draw(SKCanvas canvas) => canvas.DrawImage(m_image, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));

    public void Forget()
    {
        m_image?.Dispose();
        m_image = null;
        Count = 0;
    }

    public void Dispose()
    {
        Forget();
        m_surface?.Dispose();
        m_surface = null;
    }
}
