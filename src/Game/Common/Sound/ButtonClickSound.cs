namespace Common.Sound;

/// <summary>Lets every control be heard when it does something.</summary>
public sealed class ButtonClickSound : Component
{
    protected override void OnEnabled() => Runtime.Pointer.ControlUsed.Add(Click);
    protected override void OnDisabled() => Runtime.Pointer.ControlUsed.Remove(Click);
    private static void Click(Control control) => EventManagerWithContextClean.Trigger<PlaySoundSignal, string>("sound_click");
}
