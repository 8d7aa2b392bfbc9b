using System.Numerics;

namespace Engine;

/// <summary>Brings the pointer's events to the objects under it.</summary>
public sealed class PointerInput
{
    /// <summary>A hand that taps quickly goes on for a moment after something else has come under it.</summary>
    public const double TimeToNotice = 0.6;
    /// <summary>It goes through several windows faster than that, and slower than it clicks twice.</summary>
    public const double TimeToLeave = 0.3;
    /// <summary>Where a window was left, one cross too many does not press what lies there now.</summary>
    public const double TimeToArrive = 1;
    /// <summary>By then the player has seen what came by itself, however restless the hand is.</summary>
    private const double TimeToSeeAnyway = 3;

    private readonly Runtime m_runtime;
    private readonly SortedDictionary<int, Press> m_presses = [];
    private readonly Touches m_touches = new();
    private List<Component> m_hovered = [];
    private Press? m_lastTap;
    private double m_lastTapTime, m_staysUntil = double.MinValue, m_restsUntil = double.MinValue, m_noticedAt;
    private Vector2 m_lastPlace = new(float.MinValue);

    internal PointerInput(Runtime runtime) => m_runtime = runtime;

    /// <summary>Where the mouse is.</summary>
    public Vector2 Position { get; private set; } = new(-1);
    /// <summary>All fingers on the screen in this frame; the mouse with its button down is number 0.</summary>
    public IReadOnlyList<Touch> Touches => m_touches.Now;

    /// <summary>When something was last pressed, in seconds since the start.</summary>
    public double LastPress { get; private set; } = double.MinValue;

    /// <summary>What happens now is what a tap does.</summary>
    public bool IsTapping { get; private set; }

    /// <summary>The press before this one fell elsewhere.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>A button or a toggle that can be used was tapped.</summary>
    public Listeners<Control> ControlUsed { get; } = new();

    /// <summary>The object that a tap at this place would meet, or would without the canvases from that order on.</summary>
    public Node? HitAt(Vector2 position, int below = int.MaxValue) => HitTest.At(m_runtime.Renderer.Canvases, position, below);

    /// <summary>What lay on top goes by itself: a finger that was on its way to close it closes nothing below.</summary>
    public void StayForNow() => m_staysUntil = m_runtime.RealSinceStart + TimeToNotice;

    /// <summary>Something comes by itself: a finger that was tapping does nothing to it before it has rested, or has had time to see it.</summary>
    public void WaitForRest() => (m_restsUntil, m_noticedAt) = (m_runtime.RealSinceStart + TimeToNotice, m_runtime.RealSinceStart + TimeToSeeAnyway);

    internal void Frame(IReadOnlyList<HostEvent> events)
    {
        m_touches.NextFrame();
        DropHidden();
        var hasMoved = false;
        foreach (var happened in events) hasMoved |= Hear(happened);
        foreach (var press in m_presses.Values.ToArray()) press.Drag();
        if (hasMoved || m_hovered.Exists(component => !component.IsAwake)) Hover();
    }

    /// <summary>What was hidden or destroyed while it was pressed lets go.</summary>
    internal void DropHidden()
    {
        if (m_presses.Count == 0) return;
        foreach (var press in m_presses.Values.ToArray()) press.DropHidden();
    }

    /// <summary>Whoever holds a press hears its end.</summary>
    internal void ReleaseAll()
    {
        var presses = m_presses.ToArray();
        m_presses.Clear();
        foreach (var (pointer, press) in presses)
        {
            m_touches.End(pointer, TouchPhase.Cancelled);
            press.Cancel();
        }
    }

    private bool Hear(HostEvent happened)
    {
        switch (happened)
        {
            case HostEvent.PointerMoved moved: Move(moved.Pointer, moved.Position); return true;
            case HostEvent.PointerPressed pressed: Press(pressed.Pointer, pressed.Position); return true;
            case HostEvent.PointerReleased released: Release(released.Pointer, released.Position); return true;
            case HostEvent.Wheel wheel: Turn(wheel.Position, wheel.Steps); return true;
            case HostEvent.PressesLost or HostEvent.Visible { IsVisible: false }: ReleaseAll(); return false;
            default: m_runtime.Keyboard.Hear(happened); return false;
        }
    }

    /// <summary>Scrolls by keys: what lies under the pointer, or else in the middle of the screen.</summary>
    internal void Scroll(Vector2 steps)
    {
        if (!Turn(Position, steps)) Turn(Canvas.Units / 2, steps);
    }

    private bool Turn(Vector2 position, Vector2 steps)
    {
        var hit = HitAt(position);
        var turned = Receiver.Of(hit, component => component is IWheel and not IGrab || component is IGrab grab && grab.Takes(steps))
            ?? Receiver.Of(hit, component => component is IWheel);
        Receiver.Send<IWheel>(m_runtime, Receiver.Components(turned), "wheel", x => x.OnWheel(new PointerEvent(0, position, steps)));
        return turned != null;
    }

    private void Move(int pointer, Vector2 position)
    {
        if (pointer == 0) Position = position;
        m_touches.Move(pointer, position);
        if (m_presses.TryGetValue(pointer, out var press)) press.Move(position);
    }

    private void Press(int pointer, Vector2 position)
    {
        if (m_presses.Remove(pointer, out var lost)) lost.Cancel();
        Move(pointer, position);
        m_touches.Begin(pointer, position);
        LastPress = m_runtime.RealSinceStart;
        HasMoved = !Engine.Press.IsSamePlace(m_lastPlace, position);
        m_lastPlace = position;
        var hit = HitAt(position);
        m_runtime.Keyboard.Selected = Receiver.Components(Receiver.Of(hit, component => component is IKeyboardTarget))
            .OfType<IKeyboardTarget>()
            .FirstOrDefault();
        var isReplaced = m_lastTap != null
            && m_runtime.RealSinceStart - m_lastTapTime <= TimeToSee(m_lastTap, hit)
            && m_lastTap.IsReplacedBy(hit, position);
        var isTooLate = m_runtime.RealSinceStart < m_staysUntil && Receiver.Of(hit, component => component is Button { LeadsOut: true }) != null;
        var isRestless = m_runtime.RealSinceStart < m_restsUntil;
        if (isRestless) m_restsUntil = Math.Min(m_noticedAt, Math.Max(m_restsUntil, m_runtime.RealSinceStart + TimeToLeave));
        // Without a click nothing happens that one may regret.
        var isMeant = !isReplaced && !isTooLate && !isRestless || Receiver.Of(hit, component => component is IPointerClick) == null;
        var press = m_presses[pointer] = new Press(m_runtime, pointer, position, hit, isMeant);
        if (!isReplaced) (m_lastTap, m_lastTapTime) = (press, m_runtime.RealSinceStart);
    }

    private static double TimeToSee(Press last, Node? hit) =>
        !last.LeadsOut ? TimeToNotice : Engine.Press.IsWayOut(hit) ? TimeToLeave : TimeToArrive;

    private void Release(int pointer, Vector2 position)
    {
        Move(pointer, position);
        m_touches.End(pointer, TouchPhase.Ended);
        if (!m_presses.Remove(pointer, out var press)) return;
        press.Drag();
        IsTapping = true;
        press.Release(HitAt(position));
        IsTapping = false;
    }

    private void Hover()
    {
        var hovered = new List<Component>();
        for (var node = HitAt(Position); node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (component is { Enabled: true } and (IPointerEnter or IPointerExit)) hovered.Add(component);
        if (hovered.SequenceEqual(m_hovered)) return;
        var before = m_hovered;
        m_hovered = hovered;
        var e = new PointerEvent(0, Position, default);
        Receiver.Send<IPointerExit>(m_runtime, before.Except(hovered), "pointer exit", x => x.OnPointerExit(e));
        Receiver.Send<IPointerEnter>(m_runtime, hovered.Except(before), "pointer enter", x => x.OnPointerEnter(e));
    }
}
