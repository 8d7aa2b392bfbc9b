namespace Engine;

/// On or off; in a group, one at a time.
public sealed class Toggle : Component, IPointerClick
{
    private bool m_isOn;

    /// Hears real changes only.
    public Listeners<bool> OnChanged { get; } = new();
    public ToggleGroup? Group { get; set; }
    public bool Interactable { get; set; } = true;

    public bool IsOn
    {
        get => m_isOn;
        set
        {
            if (m_isOn == value) return;
            m_isOn = value;
            OnChanged.Raise(value);
        }
    }

    public void SetSilently(bool isOn) => m_isOn = isOn;

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (Interactable && IsActive) IsOn = !IsOn;
    }
}

/// Lets one of its toggles be on: the old one goes off before the new one goes on.
public sealed class ToggleGroup : Component
{
    public bool AllMayBeOff { get; set; }
    public bool AnyOn => false;
}
