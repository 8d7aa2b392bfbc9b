namespace Engine;

/// <summary>Fades, and switches off for taps, all that hangs below.</summary>
public sealed class AlphaGroup : Component
{
    private float m_alpha = 1;

    public float Alpha
    {
        get => m_alpha;
        set
        {
            if (m_alpha == value) return;
            m_alpha = value;
            Node.PictureChanged();
        }
    }

    public bool Interactable { get; set; } = true;
    public bool CatchesTaps { get; set; } = true;
}
