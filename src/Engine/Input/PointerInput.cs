using System.Numerics;

namespace Engine;

/// Brings the pointer's events to the objects under it.
public sealed class PointerInput
{
    private readonly Runtime m_runtime;
    internal PointerInput(Runtime runtime) => m_runtime = runtime;

    internal void Frame(IReadOnlyList<HostEvent> events) { }
    /// Whoever holds a press hears its end.
    internal void ReleaseAll() { }
}

/// Positions and movements are in canvas units.
public sealed record PointerEvent(int Pointer, Vector2 Position, Vector2 Movement);

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
/// Always follows a down, wherever the pointer is by then.
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
/// Down and up on the same object, without a drag in between.
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
/// Once a frame at most, with the frame's whole movement.
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }
