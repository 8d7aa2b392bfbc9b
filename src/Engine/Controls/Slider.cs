namespace Engine;

/// A value between two others, shown as a bar; to be moved by hand when it is interactable.
public sealed class Slider : Component
{
    private float m_value;

    public Listeners<float> OnChanged { get; } = new();
    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool Whole { get; set; }
    public bool Interactable { get; set; }
    /// Its right anchor follows the value.
    public Node? FillArea { get; set; }
    public Node? Handle { get; set; }

    public float Value
    {
        get => m_value;
        set
        {
            value = Math.Clamp(Whole ? MathF.Round(value) : value, Min, Max);
            if (m_value == value) return;
            m_value = value;
            OnChanged.Raise(value);
        }
    }
}
