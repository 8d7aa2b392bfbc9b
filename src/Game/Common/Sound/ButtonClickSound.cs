namespace Common.Sound;

/// A button that is heard when it does something.
public sealed class ButtonClickSound : Component, IPointerClick
{
    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (Node.Get<Button>() is not { Interactable: false }) EventManagerWithContextClean.Trigger<PlaySoundSignal, string>("sound_click");
    }
}
