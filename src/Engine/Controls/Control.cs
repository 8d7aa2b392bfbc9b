namespace Engine;

/// <summary>Something the player uses. Pale while it cannot be used.</summary>
public abstract class Control : Component
{
    private const float PaleAlpha = 0.6f;

    private bool m_interactable = true, m_goesPale = true, m_isPale;

    public bool Interactable
    {
        get => m_interactable;
        set
        {
            m_interactable = value;
            if (Node.Runtime != null) Fade();
        }
    }

    /// <summary>Off for one that cannot be used only for a moment: it would blink.</summary>
    public bool GoesPale { get => m_goesPale; set { m_goesPale = value; if (Node.Runtime != null) Fade(); } }

    /// <summary>The thing that a tap acts on, where one follows another: a quick second tap is not meant for the next.</summary>
    public object? Subject { get; set; }

    /// <summary>Shown, switched on, and allowed by itself and by all groups above it.</summary>
    public bool CanBeUsed
    {
        get
        {
            if (!m_interactable || !Enabled || !Node.ActiveInHierarchy) return false;
            for (var node = Node; node != null; node = node.Parent)
                if (node.Get<AlphaGroup>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }

    /// <summary>The player used it: right before it does what it is for.</summary>
    protected void TellUse() => Runtime.Pointer.ControlUsed.Raise(this);

    protected internal override void OnEnabled() => Fade();

    private void Fade()
    {
        var isPale = !m_interactable && m_goesPale;
        if (m_isPale == isPale) return;
        m_isPale = isPale;
        if (Node.Get<Panel>() is { } panel) panel.IsResting = isPale;
        (Node.Get<AlphaGroup>() ?? Node.Attach(new AlphaGroup())).Alpha = isPale ? PaleAlpha : 1;
    }
}
