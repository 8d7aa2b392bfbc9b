using System.Numerics;

namespace Engine;

/// <summary>Positions and movements are in canvas units, from the bottom left corner.</summary>
public sealed record PointerEvent(int Pointer, Vector2 Position, Vector2 Movement);

// An event goes to the object under the pointer that handles it, or else to the nearest one above it that does. All of that
// object's components that are switched on get it, whether or not its button may be used.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
/// <summary>A tap there costs nothing, so it counts even when the finger came down for what lay there before.</summary>
public interface IFreeTap : IPointerDown;
/// <summary>Always follows a down, wherever the pointer is by then; also when the object was hidden or the window lost the keyboard.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// <summary>Down and up on the same object, without a drag in between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
/// <summary>The pointer is over the object or something in it.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
/// <summary>Hears a drag once a frame at most, with the frame's whole movement.</summary>
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
/// <summary>The movement is in steps of the wheel.</summary>
public interface IWheel { void OnWheel(PointerEvent e); }

/// <summary>Hears a press that may become a drag of it, and can leave a movement to what lies above.</summary>
internal interface IGrab
{
    /// <summary>Off while there is nothing to move: what is tapped there may move a little, as elsewhere.</summary>
    bool CanMove { get; }
    /// <summary>True while it moves on after a throw: a tap only stops it, and is not meant for what passes under the finger.</summary>
    bool IsGliding { get; }
    void OnGrab();
    bool Takes(Vector2 movement);
}
