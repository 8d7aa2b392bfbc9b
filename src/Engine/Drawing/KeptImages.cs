using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Pictures of graphics, ready to be copied. Those not used for the longest time go first, but never one that can be seen.</summary>
internal sealed class KeptImages : IDisposable
{
    // Pixels, counted in whole screens.
    private const int Room = 6, Largest = 2;
    /// <summary>Share of the room that is left filled once it was full, so that not every new picture has to look for the oldest.</summary>
    private const float Cleared = 0.9f;

    private readonly Dictionary<Key, LinkedListNode<KeptImage>> m_images = [];
    private readonly LinkedList<KeptImage> m_byUse = new();
    private readonly Dictionary<Key, PictureOrder> m_ordered = [];
    private readonly Workshop m_workshop = new();
    private long m_screenBytes = 4 << 20, m_frame;
    private float m_scale;

    public long Bytes { get; private set; }

    /// <summary>What takes long is painted by other threads, and comes some frames later.</summary>
    public bool MayOrder { get; set; }

    /// <summary>None for what is not worth it, or too large. While a picture `isComing`, the last one of the same graphic stands in for it, or none.</summary>
    public KeptImage? Get(Graphic graphic, object pictureKey, Vector2 size, float scale, out bool isComing)
    {
        isComing = false;
        var key = Key.Of(pictureKey, size, scale);
        graphic.Awaited = null;
        if (Use(key) is { } found) return graphic.TakesLong ? graphic.LastImage = found : found;
        if (pictureKey is Graphic.OwnPicture { WasDrawn: false } own)
        {
            own.WasDrawn = true;
            return null;
        }
        if (PictureOrder.For(graphic.TakesLong ? graphic.Copy() : graphic, key, m_frame) is not { } order || order.Bytes > Largest * m_screenBytes) return null;
        if (!graphic.TakesLong) return Keep(order.Paint(), graphic);

        isComing = MayOrder;
        if (!isComing) return graphic.LastImage = Keep(order.Paint(), graphic);
        if (m_ordered.TryAdd(key, order)) m_workshop.Take(order);
        else order = m_ordered[key];
        order.AwaitedBy.Add(graphic);
        graphic.Awaited = order;
        return graphic.LastImage is { IsGone: false } last ? last : null;
    }

    public bool HaveArrived => m_workshop.HasFinished;

    /// <summary>Takes in what other threads have painted, and names those who waited for it.</summary>
    public IEnumerable<Graphic> TakeArrived()
    {
        while (m_workshop.TakeFinished() is { } image)
        {
            if (!m_ordered.Remove(image.Key, out var order) || m_images.ContainsKey(image.Key)) { image.Release(); continue; }
            Keep(image, order.AwaitedBy.FirstOrDefault());
            foreach (var graphic in order.AwaitedBy) yield return graphic;
        }
        // What was scrolled away meanwhile is not needed any more.
        foreach (var order in m_ordered.Values)
            if (!order.IsWanted && m_workshop.Cancel(order)) m_ordered.Remove(order.Key);
    }

    /// <summary>Drops the oldest; called after each frame, so that nothing goes that is being drawn.</summary>
    public void Trim(List<Shown> shown)
    {
        if (Bytes > Room * m_screenBytes)
        {
            foreach (var seen in shown) Use(seen.ImageKey);
            while (Bytes > Cleared * Room * m_screenBytes && m_byUse.First is { } oldest && oldest.Value.LastFrame < m_frame) Drop(oldest);
        }
        m_frame++;
    }

    /// <summary>Pictures for another size of the canvas are of no use any more.</summary>
    public void Fit(SKSizeI screen)
    {
        var scale = new CanvasFit(screen).Scale;
        if (scale == m_scale) return;
        m_scale = scale;
        Dispose();
        var canvas = Canvas.Units * scale;
        m_screenBytes = (long)(4 * canvas.X * canvas.Y);
    }

    public void Dispose()
    {
        foreach (var kept in m_byUse) kept.Release();
        m_byUse.Clear();
        m_images.Clear();
        m_ordered.Clear();
        Bytes = 0;
    }

    /// <summary>A length in whole pixels; a thin line stays one.</summary>
    public static int Pixels(float units, float scale) => units <= 0 ? 0 : Math.Max(1, (int)MathF.Round(units * scale));

    private KeptImage? Use(Key key)
    {
        if (!m_images.TryGetValue(key, out var found)) return null;
        found.Value.LastFrame = m_frame;
        m_byUse.Remove(found);
        m_byUse.AddLast(found);
        return found.Value;
    }

    private KeptImage Keep(KeptImage made, Graphic? graphic)
    {
        if (made.Failure != null) Log.Exception(graphic, made.Failure, "paint");
        made.LastFrame = m_frame;
        m_images[made.Key] = m_byUse.AddLast(made);
        Bytes += made.Bytes;
        return made;
    }

    private void Drop(LinkedListNode<KeptImage> kept)
    {
        m_byUse.Remove(kept);
        m_images.Remove(kept.Value.Key);
        Bytes -= kept.Value.Bytes;
        kept.Value.Release();
    }

    /// <summary>What was painted, and how many pixels the object's rectangle has.</summary>
    internal readonly record struct Key(object PictureKey, int Width, int Height, float Scale)
    {
        public static Key Of(object pictureKey, Vector2 size, float scale) => new(pictureKey, Pixels(size.X, scale), Pixels(size.Y, scale), scale);
    }
}

/// <summary>An image, and where the object's rectangle begins in it.</summary>
internal sealed class KeptImage(KeptImages.Key key, SKImage image, int left, int top, Exception? failure)
{
    public KeptImages.Key Key => key;
    public SKImage Image => image;
    public int Left => left;
    public int Top => top;
    public Exception? Failure => failure;
    public long Bytes { get; } = image.Info.BytesSize64;
    public long LastFrame { get; set; }
    public bool IsGone { get; private set; }

    public void Release()
    {
        IsGone = true;
        image.Dispose();
    }
}
