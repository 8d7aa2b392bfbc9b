using System.Numerics;

namespace Engine;

/// A value between two others, shown as a bar; to be moved by hand when it is interactable.
public sealed class Slider : Component, IPointerDown, IDrag
{
    private float m_value, m_min, m_max = 1;
    private bool m_whole, m_reverse;
    private Axis m_axis;
    private Node? m_fillArea, m_handle;

    public Listeners<float> OnChanged { get; } = new();
    public float Min { get => m_min; set { m_min = value; Value = m_value; Show(); } }
    public float Max { get => m_max; set { m_max = value; Value = m_value; Show(); } }
    public bool Whole { get => m_whole; set { m_whole = value; Value = m_value; } }
    public bool Interactable { get; set; }

    /// Grows to the right or upwards, or the other way.
    public Axis Axis { get => m_axis; set { m_axis = value; Show(); } }
    public bool Reverse { get => m_reverse; set { m_reverse = value; Show(); } }

    /// Its far anchor follows the value.
    public Node? FillArea { get => m_fillArea; set { m_fillArea = value; Show(); } }
    /// Its anchors stand at the value.
    public Node? Handle { get => m_handle; set { m_handle = value; Show(); } }

    public float Value
    {
        get => m_value;
        set
        {
            if (Set(value)) OnChanged.Raise(m_value);
        }
    }

    public void SetSilently(float value) => Set(value);

    private bool Set(float value)
    {
        if (m_whole) value = MathF.Round(value);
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
        var (part, i) = (m_reverse ? 1 - Part : Part, (int)m_axis);
        if (m_fillArea != null)
        {
            var (min, max) = (m_fillArea.AnchorMin, m_fillArea.AnchorMax);
            (min[i], max[i]) = m_reverse ? (part, 1f) : (0f, part);
            (m_fillArea.AnchorMin, m_fillArea.AnchorMax) = (min, max);
        }
        if (m_handle != null)
        {
            var (min, max) = (m_handle.AnchorMin, m_handle.AnchorMax);
            min[i] = max[i] = part;
            (m_handle.AnchorMin, m_handle.AnchorMax) = (min, max);
        }
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => MoveTo(e.Position);
    void IDrag.OnDrag(PointerEvent e) => MoveTo(e.Position);

    private void MoveTo(Vector2 world)
    {
        if (!Interactable || !IsAwake) return;
        var (rect, point, i) = (Node.Rect, Node.FromWorld(world), (int)m_axis);
        var size = rect.Size[i];
        if (size <= 0) return;
        var part = (point[i] - (m_axis == Axis.Horizontal ? rect.XMin : rect.YMin)) / size;
        Value = m_min + (m_max - m_min) * (m_reverse ? 1 - part : part);
    }
}
