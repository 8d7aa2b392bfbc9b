using System.Numerics;

namespace Engine;

/// <summary>Brings the pointer's events to the objects under it.</summary>
public sealed class PointerInput
{
    /// <summary>Seconds for which a finger must rest before what has just come under it takes a tap: until then it taps on for what lay there before.</summary>
    public const double TimeToNotice = 0.6;

    private readonly Runtime m_runtime;
    private readonly SortedDictionary<int, Press> m_presses = [];
    private readonly Touches m_touches = new();
    private List<Component> m_hovered = [];
    private readonly StrayTaps m_stray;

    internal PointerInput(Runtime runtime) => (m_runtime, m_stray) = (runtime, new StrayTaps(runtime, this));

    public Vector2 Position { get; private set; } = new(-1);
    /// <summary>All fingers on the screen in this frame; the mouse with its button down is number 0.</summary>
    public IReadOnlyList<Touch> Touches => m_touches.Now;

    /// <summary>Several fingers count at once; otherwise only the one that came down first.</summary>
    public bool IsMultiTouch { get; set; } = true;

    /// <summary>A button or a toggle that can be used was tapped.</summary>
    public Listeners<Control> ControlUsed { get; } = new();

    /// <summary>Something comes up that no tap has asked for: who taps before he can have seen it means what lay there, wherever that is.</summary>
    public void ComeUnasked() => m_stray.ComeUnasked();

    /// <summary>The object that a tap at this place would meet, or would without the canvases from that order on.</summary>
    public Node? HitAt(Vector2 position, int below = int.MaxValue) => HitTest.At(m_runtime.Renderer.Canvases, position, below);

    internal void Frame(IReadOnlyList<HostEvent> events)
    {
        m_touches.NextFrame();
        DropHidden();
        m_stray.Watch();
        var hasMoved = false;
        foreach (var happened in events) hasMoved |= Hear(happened);
        foreach (var press in m_presses.Values.ToArray()) press.Drag();
        if (hasMoved || m_hovered.Exists(component => !component.IsAwake)) Hover();
    }

    /// <summary>Objects that were hidden or destroyed while they were pressed let go.</summary>
    internal void DropHidden()
    {
        if (m_presses.Count == 0) return;
        foreach (var press in m_presses.Values.ToArray()) press.DropHidden();
    }

    /// <summary>Ends every press; its object hears it.</summary>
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
        m_stray.Forget();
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
        if (!IsMultiTouch && m_presses.Count > 0) return;
        Move(pointer, position);
        m_touches.Begin(pointer, position);
        var hit = HitAt(position);
        m_runtime.Keyboard.Selected = Receiver.Components(Receiver.Of(hit, component => component is IKeyboardTarget))
            .OfType<IKeyboardTarget>()
            .FirstOrDefault();
        m_presses[pointer] = new Press(m_runtime, pointer, position, hit, m_stray.IsMeant(position, hit));
    }

    private void Release(int pointer, Vector2 position)
    {
        Move(pointer, position);
        m_touches.End(pointer, TouchPhase.Ended);
        if (!m_presses.Remove(pointer, out var press)) return;
        press.Drag();
        // What the player himself has moved under his finger takes a tap at once.
        if (press.HasDragged) m_stray.Forget();
        press.Release(HitAt(position));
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
