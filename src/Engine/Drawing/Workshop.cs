using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>All that it takes to paint a graphic's picture.</summary>
internal sealed class PictureOrder
{
    private readonly KeptImages.Key m_key;
    private readonly SKImageInfo m_info;
    private readonly int m_left, m_top;
    private readonly Graphic m_graphic;

    private PictureOrder(Graphic graphic, KeptImages.Key key, SKImageInfo info, int left, int top) =>
        (m_graphic, m_key, m_info, m_left, m_top) = (graphic, key, info, left, top);

    /// <summary>None where there is nothing to see. Another thread needs a copy: the graphic may change meanwhile.</summary>
    public static PictureOrder? For(Graphic graphic, KeptImages.Key key, long frame)
    {
        var (over, scale) = (graphic.Overhang, key.Scale);
        var (left, top) = ((int)MathF.Ceiling(over.Left * scale), (int)MathF.Ceiling(over.Top * scale));
        var info = new SKImageInfo(key.Width + left + (int)MathF.Ceiling(over.Right * scale), key.Height + top + (int)MathF.Ceiling(over.Bottom * scale),
            SKColorType.Bgra8888, graphic.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        return info.Width <= 0 || info.Height <= 0 ? null : new PictureOrder(graphic, key, info, left, top) { Frame = frame };
    }

    public KeptImages.Key Key => m_key;
    /// <summary>Frame in which the picture was ordered.</summary>
    public long Frame { get; init; }
    public long Bytes => m_info.BytesSize64;
    public HashSet<Graphic> AwaitedBy { get; } = [];
    public bool IsWanted => AwaitedBy.Any(graphic => graphic.IsAwake && graphic.Awaited == this);

    public KeptImage Paint()
    {
        using var surface = SKSurface.Create(m_info);
        surface.Canvas.Translate(m_left, m_top);
        surface.Canvas.Scale(m_key.Scale);
        var failure = m_graphic.TryPaint(surface.Canvas, new SKRect(0, 0, m_key.Width / m_key.Scale, m_key.Height / m_key.Scale));
        return new KeptImage(m_key, surface.Snapshot(), m_left, m_top, failure);
    }
}

/// <summary>Paints pictures on other threads. Those of the newest frame come first, from the back to the front: that is what the player looks at.</summary>
internal sealed class Workshop
{
    private const int MostPainters = 2;

    private readonly List<PictureOrder> m_orders = [];
    private readonly ConcurrentQueue<KeptImage> m_finished = new();
    private int m_painters;

    public bool HasFinished => !m_finished.IsEmpty;
    public KeptImage? TakeFinished() => m_finished.TryDequeue(out var image) ? image : null;

    public void Take(PictureOrder order)
    {
        lock (m_orders)
        {
            m_orders.Add(order);
            if (m_painters == MostPainters) return;
            m_painters++;
        }
        Task.Run(Paint);
    }

    /// <summary>Answers whether nobody had begun with it.</summary>
    public bool Cancel(PictureOrder order)
    {
        lock (m_orders) return m_orders.Remove(order);
    }

    private void Paint()
    {
        while (Next() is { } order) m_finished.Enqueue(order.Paint());
    }

    private PictureOrder? Next()
    {
        lock (m_orders)
        {
            if (m_orders.Count == 0)
            {
                m_painters--;
                return null;
            }
            var first = m_orders.FindIndex(order => order.Frame == m_orders[^1].Frame);
            var next = m_orders[first];
            m_orders.RemoveAt(first);
            return next;
        }
    }
}
