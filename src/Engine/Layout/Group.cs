namespace Engine;

/// <summary>Arranges the children of its object. Hidden ones take no place, unless they keep theirs; switched off, it leaves all where they are.</summary>
public abstract class Group : Component
{
    private Edges m_padding;

    public Edges Padding { get => m_padding; set => Change(ref m_padding, value); }

    /// <summary>The room that the children need, padding included; widths are settled before heights are asked for.</summary>
    internal abstract float Content(Axis axis);
    internal abstract float MinLength(Axis axis);
    internal abstract void Arrange(Axis axis);
    /// <summary>Says where its children stand, not only how large they are.</summary>
    internal virtual bool Holds => true;

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node.LayoutChanged();
    }

    private protected List<Node> Arranged()
    {
        var arranged = new List<Node>(Node.Children.Count);
        foreach (var child in Node.Children)
            if (child.IsArranged) arranged.Add(child);
        return arranged;
    }

    private protected float PaddingAlong(Axis axis) => axis == Axis.Horizontal ? m_padding.Horizontal : m_padding.Vertical;
    private protected float PaddingBefore(Axis axis) => axis == Axis.Horizontal ? m_padding.Left : m_padding.Top;
}

/// <summary>Where children stand in the room that is left.</summary>
public enum Align { Start, Center, End }
