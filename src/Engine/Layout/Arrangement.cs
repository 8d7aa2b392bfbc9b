namespace Engine;

/// <summary>What the components of one object say about its size, and what its content needs.</summary>
internal sealed class Arrangement(Node node)
{
    private const float DefaultLength = 100;

    private Group? m_group;
    private Text? m_text;
    private LayoutItem? m_item;
    private FitContent? m_fit;
    private FitAspect? m_aspect;
    private float? m_contentWidth, m_contentHeight;

    public bool IsPending { get; private set; }
    public bool HasContent => m_group != null || m_text != null;
    public bool IsIgnored => m_item is { Enabled: true, IsIgnored: true };
    public bool KeepsPlace => m_item is { Enabled: true, KeepsPlace: true };
    public float Grow => m_item is { Enabled: true } ? m_item.Grow : 0;
    public float Above => m_item is { Enabled: true } ? m_item.Above : 0;
    public Group? ActiveGroup => m_group is { Enabled: true } ? m_group : null;

    public static bool Concerns(Component component) => component is Group or Text or LayoutItem or FitContent or FitAspect;

    public void Take(Component component)
    {
        switch (component)
        {
            case Group group: m_group = group; break;
            case Text text: m_text = text; break;
            case LayoutItem item: m_item = item; break;
            case FitContent fit: m_fit = fit; break;
            case FitAspect aspect: m_aspect = aspect; break;
        }
    }

    public void Forget()
    {
        // A group that is switched off keeps its children, and so its own size, as they are.
        if (m_group is not { Enabled: false }) m_contentWidth = m_contentHeight = null;
        Await();
    }

    /// <summary>Lines break elsewhere in another width.</summary>
    public void Resized()
    {
        m_contentHeight = null;
        Await();
    }

    public void Await()
    {
        if (IsPending) return;
        IsPending = true;
        node.Runtime?.Layout.Await(node);
    }

    // ---- what it asks for

    public static float PreferredLength(Node node, Axis axis) => node.Arrangement?.PreferredLength(axis) ?? LengthInLayout(node, axis) ?? DefaultLength;

    private static float? LengthInLayout(Node node, Axis axis) => node.SizeInLayout[(int)axis] is var length && length > 0 ? length : null;

    private float PreferredLength(Axis axis)
    {
        var item = m_item is { Enabled: true } ? m_item : null;
        var least = (axis == Axis.Horizontal ? item?.MinWidth : item?.MinHeight) ?? 0;
        var wanted = Math.Max(least, RequestedLength(axis) ?? (HasContent ? Content(axis) : least > 0 || Grow > 0 ? least : DefaultLength));
        return axis == Axis.Vertical && item?.MaxHeight is { } most ? Math.Min(wanted, most) : wanted;
    }

    /// <summary>Named by its LayoutItem.</summary>
    public static float? ExplicitLength(Node node, Axis axis) =>
        node.Arrangement?.m_item is not { Enabled: true } item ? null : axis == Axis.Horizontal ? item.Width : item.Height;

    private float? RequestedLength(Axis axis)
    {
        if (ExplicitLength(node, axis) is { } given) return given;
        if (m_aspect is { Enabled: true } aspect && aspect.Follows == axis) return aspect.Length(node);
        return Fits(axis) ? null : LengthInLayout(node, axis);
    }

    private bool Fits(Axis axis) => m_fit is { Enabled: true } && (axis == Axis.Horizontal ? m_fit.Horizontally : m_fit.Vertically);

    /// <summary>Length that the content needs; the width is settled before the height is asked for.</summary>
    private float Content(Axis axis) => axis == Axis.Horizontal
        ? m_contentWidth ??= m_group?.Content(axis) ?? m_text!.Measure().X
        : m_contentHeight ??= m_group?.Content(axis) ?? m_text!.Measure(node.SizeNow.X).Y;

    /// <summary>How far a line that lacks room may squeeze it: texts give way in a row, panes in a column, what has a fixed size does not.</summary>
    public static float MinLength(Node node, Axis axis)
    {
        if (node.Arrangement is not { } own) return PreferredLength(node, axis);
        if ((axis == Axis.Horizontal ? own.m_item?.MinWidth : own.m_item?.MinHeight) is { } least && own.m_item!.Enabled) return least;
        if (own.RequestedLength(axis) is { } asked) return asked;
        return own.ActiveGroup?.MinLength(axis) ?? (own.m_text != null && axis == Axis.Horizontal ? 0 : own.PreferredLength(axis));
    }

    // ---- what it gets

    /// <summary>Arranges the topmost of those that depend on each other, and all below: all widths first, then all heights.</summary>
    public void Settle()
    {
        foreach (var axis in new[] { Axis.Horizontal, Axis.Vertical })
        {
            var follows = m_aspect is { Enabled: true } && m_aspect.Follows == axis;
            if (follows) node.SetLength(axis, m_aspect!.Length(node));
            else if (HasContent && Fits(axis)) node.SetLength(axis, PreferredLength(axis));
            Arrange(axis);
        }
    }

    private void Arrange(Axis axis)
    {
        ActiveGroup?.Arrange(axis);
        if (axis == Axis.Horizontal) return;
        IsPending = false;
        node.Runtime?.Layout.Drop(node);
    }

    /// <summary>Called by the group: `start` is the distance from the left or from the top.</summary>
    public static void Put(Node child, Axis axis, float start, float length)
    {
        child.Put(axis, start, Math.Max(0, length));
        if (child.Arrangement is { IsPending: true } own) own.Arrange(axis);
    }
}
