using System.Numerics;
using App.Core.Clicker.Signal;
using App.Core.Haptic;
using Common.Sound;

namespace App.Core.Clicker.View;

/// <summary>The surface that the player taps: it answers to the finger going down, not to its going up.</summary>
public sealed class ClickArea : Component, IFreeTap
{
    private const string ClickSoundKey = "clicker_tap";

    public void OnPointerDown(PointerEvent e)
    {
        EventManagerWithContextClean.Trigger<ClickSignal, Vector2>(e.Position);
        EventManagerWithContextClean.Trigger<PlaySoundSignal, string>(ClickSoundKey);
        EventManagerWithContextClean.Trigger<HapticSignal>();
    }
}
