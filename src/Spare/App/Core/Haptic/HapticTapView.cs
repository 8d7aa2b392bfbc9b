using Common.EventManager;

namespace App.Core.Haptic;

/// <summary>A control that is felt as soon as the finger goes down.</summary>
public sealed class HapticTapView : Component, IPointerDown
{
    void IPointerDown.OnPointerDown(PointerEvent e)
    {
        if (Node.Get<Control>() is null or { CanBeUsed: true }) EventManagerWithContextClean.Trigger<HapticSignal>();
    }
}
