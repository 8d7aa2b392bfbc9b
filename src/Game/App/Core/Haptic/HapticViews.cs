namespace App.Core.Haptic;

/// A control that is felt when it is clicked.
public sealed class HapticClickView : Component, IPointerClick
{
    void IPointerClick.OnPointerClick(PointerEvent e) => Ask(Node);

    internal static void Ask(Node node)
    {
        if (node.Get<Button>() is not { Interactable: false } && node.Get<Toggle>() is not { Interactable: false })
            EventManagerWithContextClean.Trigger<HapticSignal>();
    }
}

/// A control that is felt as soon as it is touched.
public sealed class HapticTapView : Component, IPointerDown
{
    void IPointerDown.OnPointerDown(PointerEvent e) => HapticClickView.Ask(Node);
}
