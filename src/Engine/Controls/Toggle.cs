namespace Engine;

/// <summary>A control that is on or off. In a group one is on at a time.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private bool m_isOn;
    private ToggleGroup? m_group;
    private Node? m_whenOn;

    /// <summary>Hears real changes only.</summary>
    public Listeners<bool> OnChanged { get; } = new();

    /// <summary>Shown while it is on.</summary>
    public Node? WhenOn { get => m_whenOn; set { m_whenOn = value; Show(); } }

    public ToggleGroup? Group
    {
        get => m_group;
        set
        {
            if (m_group == value) return;
            m_group?.Leave(this);
            m_group = value;
            m_group?.Join(this);
        }
    }

    public bool IsOn { get => m_isOn; set => Set(value, isHeard: true); }
    public void SetSilently(bool isOn) => Set(isOn, isHeard: false);

    internal void Set(bool isOn, bool isHeard)
    {
        if (m_isOn == isOn || !isOn && m_group is { AllMayBeOff: false } group && !group.HasOther(this)) return;
        m_isOn = isOn;
        Show();
        if (isOn) m_group?.SwitchOffOthers(this, isHeard);
        if (isHeard && m_isOn == isOn) OnChanged.Raise(isOn);
    }

    protected internal override void OnDestroyed() => Group = null;

    private void Show() => m_whenOn?.SetActive(m_isOn);

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (!CanBeUsed) return;
        TellUse();
        IsOn = !IsOn;
    }
}

/// <summary>Lets one of its toggles be on, hidden ones included: the old one goes off before the new one is heard.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> m_toggles = [];

    /// <summary>Lets the one that is on be switched off; else only another one does that.</summary>
    public bool AllMayBeOff { get; set; }

    internal void Join(Toggle toggle)
    {
        m_toggles.Add(toggle);
        if (toggle.IsOn) SwitchOffOthers(toggle, isHeard: true);
    }

    internal void Leave(Toggle toggle) => m_toggles.Remove(toggle);
    internal bool HasOther(Toggle toggle) => m_toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(Toggle toggle, bool isHeard)
    {
        foreach (var other in m_toggles.ToArray())
            if (other != toggle) other.Set(false, isHeard);
    }
}
