namespace Engine;

/// <summary>What one child asks of the group it stands in. Without it: the size that was written, else what its text or its own children need.</summary>
public sealed class LayoutItem : Component
{
    private float? m_minWidth, m_minHeight, m_maxHeight, m_width, m_height;
    private float m_grow, m_above;
    private bool m_isIgnored, m_keepsPlace;

    public float? MinWidth { get => m_minWidth; set => Change(ref m_minWidth, value); }
    public float? MinHeight { get => m_minHeight; set => Change(ref m_minHeight, value); }
    public float? MaxHeight { get => m_maxHeight; set => Change(ref m_maxHeight, value); }
    public float? Width { get => m_width; set => Change(ref m_width, value); }
    public float? Height { get => m_height; set => Change(ref m_height, value); }
    /// <summary>The share of the room that the others leave along the line; never less than it needs.</summary>
    public float Grow { get => m_grow; set => Change(ref m_grow, value); }
    /// <summary>Room above it in a column, beside the spacing, unless the one before asks for it too.</summary>
    public float Above { get => m_above; set => Change(ref m_above, value); }
    /// <summary>Stands where its own rectangle says.</summary>
    public bool IsIgnored { get => m_isIgnored; set => Change(ref m_isIgnored, value); }
    /// <summary>Leaves a gap while it is hidden.</summary>
    public bool KeepsPlace { get => m_keepsPlace; set => Change(ref m_keepsPlace, value); }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Node.WishesChanged();
    }
}
