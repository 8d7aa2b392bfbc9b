/*
 * Catches taps with the node's graphic, or with an invisible image added when it has none; a click
 * only clears the selection and is logged.
 */
namespace Utils;

/// <summary>Swallows taps, so that nothing below hears them.</summary>
public sealed class RaycastBlocker : Component, IPointerClick
{
    protected override void OnAttached()
    {
        if (Node.Get<Graphic>() == null) Node.Attach(new Image { Alpha = 0 });
        Node.Get<Graphic>()!.CatchesTaps = true;
    }

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        Runtime.Keyboard.ClearSelection();
        Log.Info(this, "Click blocked");
    }
}
