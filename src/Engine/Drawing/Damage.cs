using SkiaSharp;

namespace Engine;

/// <summary>The parts of the screen that have to be drawn again: a few rectangles that do not overlap.</summary>
internal sealed class Damage
{
    private const int Most = 6;
    private readonly List<SKRectI> m_parts = [];

    public IReadOnlyList<SKRectI> Parts => m_parts;

    public void Clear() => m_parts.Clear();

    public void Set(SKRectI whole)
    {
        m_parts.Clear();
        m_parts.Add(whole);
    }

    public void Add(SKRectI part)
    {
        if (part.IsEmpty) return;
        for (var i = 0; i < m_parts.Count; i++)
        {
            var other = m_parts[i];
            if (other.Contains(part)) return;
            if (!other.IntersectsWith(part) && Waste(other, part) > Area(part) / 4 && m_parts.Count < Most) continue;
            if (!other.IntersectsWith(part) && m_parts.Count >= Most) i = Nearest(part);
            part = SKRectI.Union(m_parts[i], part);
            m_parts.RemoveAt(i);
            i = -1;
        }
        m_parts.Add(part);
    }

    private int Nearest(SKRectI part)
    {
        var best = 0;
        for (var i = 1; i < m_parts.Count; i++)
            if (Waste(m_parts[i], part) < Waste(m_parts[best], part)) best = i;
        return best;
    }

    private static long Waste(SKRectI a, SKRectI b) => Area(SKRectI.Union(a, b)) - Area(a) - Area(b);
    private static long Area(SKRectI a) => (long)a.Width * a.Height;
}
