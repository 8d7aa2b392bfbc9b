namespace Engine;

/// <summary>Children in a line, from left to right or from top to bottom.</summary>
public sealed class Line(Axis axis) : Group
{
    private Axis m_axis = axis;
    private float m_spacing;
    private Align m_alignAlong, m_alignAcross;
    private bool m_reverse, m_fillsAcross;

    public Axis Axis { get => m_axis; set => Change(ref m_axis, value); }
    public float Spacing { get => m_spacing; set => Change(ref m_spacing, value); }
    /// <summary>Along the line, and across it.</summary>
    public Align AlignAlong { get => m_alignAlong; set => Change(ref m_alignAlong, value); }
    public Align AlignAcross { get => m_alignAcross; set => Change(ref m_alignAcross, value); }
    public bool Reverse { get => m_reverse; set => Change(ref m_reverse, value); }
    /// <summary>Children get the whole room across, except those whose LayoutItem names a size.</summary>
    public bool FillsAcross { get => m_fillsAcross; set => Change(ref m_fillsAcross, value); }

    internal override float Content(Axis axis) => PaddingAlong(axis) + Sum(axis, child => Arrangement.PreferredLength(child, axis));
    internal override float MinLength(Axis axis) => PaddingAlong(axis) + Sum(axis, child => Arrangement.MinLength(child, axis));

    private float Sum(Axis axis, Func<Node, float> length)
    {
        var children = Arranged();
        if (children.Count == 0) return 0;
        return axis == Axis ? children.Sum(length) + Gaps(children) : children.Max(length);
    }

    private float Gaps(List<Node> children) => Enumerable.Range(1, children.Count - 1).Sum(i => GapBefore(children, i));

    private float GapBefore(List<Node> children, int i) =>
        m_spacing + (Axis == Axis.Vertical && children[i - 1].Arrangement is not { Above: > 0 } ? children[i].Arrangement?.Above ?? 0 : 0);

    internal override void Arrange(Axis axis)
    {
        var children = Arranged();
        if (children.Count == 0) return;
        if (m_reverse) children.Reverse();
        var room = Node.SizeNow[(int)axis] - PaddingAlong(axis);
        if (axis == Axis) ArrangeAlong(children, room);
        else ArrangeAcross(children, room);
    }

    private void ArrangeAlong(List<Node> children, float room)
    {
        var lengths = children.ConvertAll(child => Arrangement.PreferredLength(child, Axis));
        var left = room - lengths.Sum() - Gaps(children);
        if (left > 0) left = Grow(children, lengths, left);
        else if (left < 0) left = Squeeze(children, lengths, left);

        var start = PaddingBefore(Axis) + left * (int)m_alignAlong / 2;
        for (var i = 0; i < children.Count; i++)
        {
            if (i > 0) start += GapBefore(children, i);
            Arrangement.Put(children[i], Axis, start, lengths[i]);
            start += lengths[i];
        }
    }

    /// <summary>Shares what the others leave among those that grow, but none gets less than it needs. Answers what nobody took.</summary>
    private static float Grow(List<Node> children, List<float> lengths, float left)
    {
        var growing = Enumerable.Range(0, children.Count).Where(i => children[i].Arrangement is { Grow: > 0 }).ToList();
        if (growing.Count == 0) return left;
        while (true)
        {
            var part = (left + growing.Sum(i => lengths[i])) / growing.Sum(i => children[i].Arrangement!.Grow);
            if (growing.RemoveAll(i => lengths[i] > part * children[i].Arrangement!.Grow) > 0) continue;
            foreach (var i in growing) lengths[i] = part * children[i].Arrangement!.Grow;
            return 0;
        }
    }

    /// <summary>Answers what is lacking still.</summary>
    private float Squeeze(List<Node> children, List<float> lengths, float left)
    {
        var spare = children.Select((child, i) => Math.Max(0, lengths[i] - Arrangement.MinLength(child, Axis))).ToArray();
        var all = spare.Sum();
        if (all == 0) return left;
        var part = Math.Min(1, -left / all);
        for (var i = 0; i < spare.Length; i++) lengths[i] -= spare[i] * part;
        return left + all * part;
    }

    private void ArrangeAcross(List<Node> children, float room)
    {
        var across = Axis == Axis.Horizontal ? Axis.Vertical : Axis.Horizontal;
        foreach (var child in children)
        {
            var length = m_fillsAcross && Arrangement.ExplicitLength(child, across) == null ? room : Arrangement.PreferredLength(child, across);
            if (length > room && across == Axis.Horizontal) length = Math.Max(room, Math.Min(length, Arrangement.MinLength(child, across)));
            Arrangement.Put(child, across, PaddingBefore(across) + (room - length) * (int)m_alignAcross / 2, length);
        }
    }
}
