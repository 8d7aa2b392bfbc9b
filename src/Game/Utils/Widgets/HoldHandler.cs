namespace Utils;

/// <summary>Knows whether the player presses its object.</summary>
public sealed class HoldHandler : Component, IPointerDown, IPointerUp
{
    private readonly Listeners m_Held = new(), m_Released = new();

    public bool IsHeld { get; private set; }

    public void AddHoldListener(Action listener) => m_Held.Add(listener);
    public void RemoveHoldListener(Action listener) => m_Held.Remove(listener);
    public void AddReleaseListener(Action listener) => m_Released.Add(listener);
    public void RemoveReleaseListener(Action listener) => m_Released.Remove(listener);

    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        IsHeld = true;
        m_Held.Raise();
    }

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        IsHeld = false;
        m_Released.Raise();
    }
}
