using System.Numerics;

namespace Engine;

/// <summary>A value between two others, shown as a bar; to be moved by hand when it is interactable.</summary>
public sealed class Slider : Component, IPointerDown, IDrag, IRectListener
{
    private float m_value, m_min, m_max = 1, m_more;
    private Node? m_fillArea, m_handle;

    public Listeners<float> OnChanged { get; } = new();
    public float Min { get => m_min; set { m_min = value; Value = m_value; Show(); } }
    public float Max { get => m_max; set { m_max = value; Value = m_value; Show(); } }
    public bool Interactable { get; set; }

    /// <summary>The part whose far anchor follows the value.</summary>
    public Node? FillArea { get => m_fillArea; set { m_fillArea = value; Show(); } }
    /// <summary>The part whose anchors stand at the value.</summary>
    public Node? Handle { get => m_handle; set { m_handle = value; Show(); } }

    public float Value
    {
        get => m_value;
        set
        {
            if (Set(value)) OnChanged.Raise(m_value);
        }
    }

    private bool Set(float value)
    {
        // Not a number becomes the least one, and so does everything while there is no room between the two.
        value = value > m_min ? Math.Max(m_min, Math.Min(value, m_max)) : m_min;
        if (m_value == value) return false;
        m_value = value;
        Show();
        return true;
    }

    private float Part => m_max > m_min ? (m_value - m_min) / (m_max - m_min) : 0;

    private void Show()
    {
        if (m_fillArea != null) (m_fillArea.AnchorMin, m_fillArea.AnchorMax) = (m_fillArea.AnchorMin with { X = 0 }, m_fillArea.AnchorMax with { X = Part });
        Widen();
        if (m_handle != null) (m_handle.AnchorMin, m_handle.AnchorMax) = (m_handle.AnchorMin with { X = Part }, m_handle.AnchorMax with { X = Part });
    }

    /// <summary>What has just begun is at least as wide as high, since its ends are round, and yet each step is seen.</summary>
    private void Widen()
    {
        var more = m_fillArea != null && Part > 0 ? MathF.Max(0, m_fillArea.SizeNow.Y - Part * Node.SizeNow.X / 2) : 0;
        if (more == m_more) return;
        m_fillArea!.OffsetMax += new Vector2(more - m_more, 0);
        m_more = more;
    }

    void IRectListener.OnRectChanged() => Widen();

    void IPointerDown.OnPointerDown(PointerEvent e) => MoveTo(e.Position);
    void IDrag.OnDrag(PointerEvent e) => MoveTo(e.Position);

    private void MoveTo(Vector2 world)
    {
        if (!Interactable || !IsAwake) return;
        if (Node.Width > 0) Value = m_min + (m_max - m_min) * (Node.FromWorld(world).X - Node.Rect.XMin) / Node.Width;
    }
}
