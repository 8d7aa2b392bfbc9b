namespace Engine;

/// Something to tap. Sinks a little while it is pressed.
public sealed class Button : Component, IPointerClick
{
    public Listeners OnClick { get; } = new();
    public bool Interactable { get; set; } = true;

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (Interactable && IsActive) OnClick.Raise();
    }
}
