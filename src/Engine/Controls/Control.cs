namespace Engine;

/// Something the player uses. Pale while it cannot be used.
public abstract class Control : Component
{
    private const float PaleAlpha = 0.6f;

    private bool m_interactable = true;

    public bool Interactable
    {
        get => m_interactable;
        set
        {
            if (m_interactable == value) return;
            m_interactable = value;
            if (GoesPale) (Node.Get<AlphaGroup>() ?? Node.Attach(new AlphaGroup())).Alpha = value ? 1 : PaleAlpha;
        }
    }

    /// Off for one that only rests for a moment.
    public bool GoesPale { get; set; } = true;

    /// Shown, switched on, and allowed by itself and by all groups above it.
    public bool CanBeUsed
    {
        get
        {
            if (!m_interactable || !IsActive) return false;
            for (var node = Node; node != null; node = node.Parent)
                if (node.Get<AlphaGroup>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }
}
