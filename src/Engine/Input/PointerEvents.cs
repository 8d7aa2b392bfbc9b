using System.Numerics;

namespace Engine;

/// Positions and movements are in canvas units, from the bottom left corner.
public sealed record PointerEvent(int Pointer, Vector2 Position, Vector2 Movement);

// An event goes to the object under the pointer that handles it, or else to the nearest one above it that does. All of that
// object's components that are switched on get it, whether or not its button may be used.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
/// Always follows a down, wherever the pointer is by then; also when the object was hidden or the window lost the keyboard.
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// Down and up on the same object, without a drag in between.
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
/// The pointer is over the object or something in it.
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
/// Once a frame at most, with the frame's whole movement.
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
/// The movement is in steps of the wheel.
public interface IWheel { void OnWheel(PointerEvent e); }

/// Hears a press that may become a drag of it, and can leave a movement to what lies above.
internal interface IGrab
{
    /// Off while there is nothing to move: what is tapped there may move a little, as elsewhere.
    bool CanMove { get; }
    void OnGrab();
    bool Takes(Vector2 movement);
}
