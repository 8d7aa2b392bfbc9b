using System.Numerics;

namespace Engine;

/// <summary>Tells the taps that mean what lies there from those that meant what lay there a moment ago.</summary>
internal sealed class StrayTaps(Runtime runtime, PointerInput pointer)
{
    /// <summary>Each tap that does not count begins the wait anew, but no longer than this: by then who taps on has seen the new thing.</summary>
    private const double LongestRest = 2;
    /// <summary>Two quick taps that are meant for one thing land that close together.</summary>
    private const float SamePlace = 120;

    /// <summary>The place that was tapped last, and others where a finger tapped just before: two thumbs take turns.</summary>
    private readonly List<Tapped> m_tapped = [];
    private double m_lastLook, m_unasked = double.MinValue;

    public void Forget() => m_tapped.Clear();

    public void ComeUnasked()
    {
        m_unasked = runtime.RealSinceStart;
        foreach (var tapped in m_tapped) tapped.HasRested = m_unasked >= tapped.Last + PointerInput.TimeToNotice;
    }

    public bool IsMeant(Vector2 position, Node? hit)
    {
        Watch();
        var now = runtime.RealSinceStart;
        if (now < m_unasked + PointerInput.TimeToNotice && !m_tapped.Exists(IsSame))
            m_tapped.Add(new Tapped(position, now) { Under = UnderFinger(hit), Since = m_unasked, HasRested = true });
        var isMeant = true;
        foreach (var tapped in m_tapped.Where(IsSame))
        {
            tapped.HasRested |= m_unasked > tapped.At && now >= Math.Max(m_unasked, tapped.Last) + PointerInput.TimeToNotice;
            tapped.Last = now;
            if (now >= tapped.Since + PointerInput.TimeToNotice) continue;
            isMeant = false;
            // Where the same button only got another purpose, the wait does not begin anew: it is there against double clicks.
            if (tapped.CameUp && !tapped.HasRested && (now < tapped.Came + LongestRest || m_unasked > tapped.At)) tapped.Since = now;
        }
        if (isMeant |= Receiver.Components(Receiver.OfTap(hit)).Any(component => component is IFreeTap))
        {
            m_tapped.RemoveAll(tapped => IsSame(tapped) || now >= tapped.At + PointerInput.TimeToNotice);
            m_tapped.Add(new Tapped(position, now) { Under = UnderFinger(hit) });
        }
        return isMeant;

        bool IsSame(Tapped tapped) => Vector2.Distance(tapped.Place, position) < SamePlace;
    }

    /// <summary>Notices that something else has come under a finger.</summary>
    public void Watch()
    {
        var (now, lastLook) = (runtime.RealSinceStart, m_lastLook);
        m_lastLook = now;
        foreach (var tapped in m_tapped)
        {
            var under = UnderFinger(pointer.HitAt(tapped.Place));
            if (under.Equals(tapped.Under)) continue;
            var isOver = now >= tapped.Since + PointerInput.TimeToNotice;
            if (under.Node != tapped.Under.Node) tapped.Came = now;
            tapped.CameUp = under.Node != tapped.Under.Node || !isOver && tapped.CameUp;
            tapped.Under = under;
            // While a window slides in, several things pass under the finger: they share one wait.
            if (isOver) tapped.Since = lastLook;
        }
    }

    private static (Node? Node, object? Subject) UnderFinger(Node? hit) => Receiver.OfTap(hit) is { } node ? (node, node.Get<Control>()?.Subject) : default;

    /// <summary>A place that was tapped, what takes taps there now, and since when.</summary>
    private sealed class Tapped(Vector2 place, double at)
    {
        public Vector2 Place => place;
        public double At { get; } = at;
        /// <summary>The last tap there, whether or not it counted.</summary>
        public double Last = at;
        /// <summary>Nobody tapped there when something came by itself: who does so now begins anew.</summary>
        public bool HasRested;
        public (Node? Node, object? Subject) Under;
        /// <summary>Another thing came there, not only another purpose of the same button.</summary>
        public bool CameUp;
        public double Came;
        public double Since = double.MinValue;
    }
}
