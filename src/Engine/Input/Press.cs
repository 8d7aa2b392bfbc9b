using System.Numerics;

namespace Engine;

/// <summary>One pointer that is down: who got the press, who may get the click, and who gets the drag.</summary>
internal sealed class Press
{
    /// <summary>Who moves less than this still taps: a hand is never quite still.</summary>
    public const float DragThreshold = 20;

    private readonly Runtime m_runtime;
    private readonly int m_pointer;
    private readonly Vector2 m_start;
    private Vector2 m_position, m_movement;
    private Node? m_pressed, m_clicked, m_dragged;
    /// <summary>A component that heard the press begin hears it end, even if it was switched off meanwhile.</summary>
    private Component[] m_pressing = [], m_dragging = [];

    /// <summary>`isMeant`: the finger came down for what lies there now. Otherwise the press can drag it, but not tap it.</summary>
    public Press(Runtime runtime, int pointer, Vector2 position, Node? hit, bool isMeant)
    {
        m_runtime = runtime;
        m_pointer = pointer;
        m_start = m_position = position;
        m_dragged = Receiver.Of(hit, IsDraggable);
        if (isMeant && !Receiver.Components(m_dragged).Any(component => component is IGrab { IsGliding: true }))
        {
            m_pressed = Receiver.Of(hit, component => component is IPointerDown or IPointerUp);
            m_clicked = Receiver.Of(hit, component => component is IPointerClick);
        }
        m_pressing = Receiver.Components(m_pressed);
        Send<IGrab>(Receiver.Components(m_dragged), "grab", x => x.OnGrab());
        Send<IPointerDown>(m_pressing, "pointer down", x => x.OnPointerDown(Event()));
    }

    public bool HasDragged { get; private set; }

    public void Move(Vector2 position)
    {
        m_movement += position - m_position;
        m_position = position;
    }

    public void DropHidden()
    {
        if (m_pressed is { ActiveInHierarchy: false }) { SendUp(); m_clicked = null; }
        if (m_dragged is { ActiveInHierarchy: false }) EndDrag();
    }

    /// <summary>All movement since the last time.</summary>
    public void Drag()
    {
        if (m_movement == Vector2.Zero || m_dragged == null) return;
        if (m_dragging.Length == 0)
        {
            if (Vector2.Distance(m_start, m_position) < DragThreshold) return;
            m_dragged = Receiver.Of(m_dragged,
                component => IsDraggable(component) && component is not IGrab || component is IGrab grab && grab.Takes(m_position - m_start)) ?? m_dragged;
            HasDragged = true;
            m_clicked = null;
            if (m_pressed != m_dragged) SendUp();
            m_dragging = Receiver.Components(m_dragged);
            Send<IBeginDrag>(m_dragging, "begin drag", x => x.OnBeginDrag(Event()));
        }
        Send<IDrag>(m_dragging.Where(component => component.Enabled), "drag", x => x.OnDrag(Event()));
        m_movement = Vector2.Zero;
    }

    public void Release(Node? hit)
    {
        SendUp();
        if (m_clicked != null && Receiver.Of(hit, component => component is IPointerClick) == m_clicked)
            Send<IPointerClick>(Receiver.Components(m_clicked), "click", x => x.OnPointerClick(Event()));
        EndDrag();
    }

    public void Cancel()
    {
        SendUp();
        EndDrag();
    }

    private void SendUp()
    {
        var pressing = m_pressing;
        (m_pressed, m_pressing) = (null, []);
        Send<IPointerUp>(pressing, "pointer up", x => x.OnPointerUp(Event()));
    }

    private void EndDrag()
    {
        var dragging = m_dragging;
        (m_dragged, m_dragging) = (null, []);
        Send<IEndDrag>(dragging, "end drag", x => x.OnEndDrag(Event()));
    }

    private static bool IsDraggable(Component component) => component is (IBeginDrag or IDrag or IEndDrag) and not IGrab { CanMove: false };

    private PointerEvent Event() => new(m_pointer, m_position, m_movement);

    private void Send<T>(IEnumerable<Component> to, string name, Action<T> call) where T : class => Receiver.Send(m_runtime, to, name, call);
}

/// <summary>Finds the object that gets an event.</summary>
internal static class Receiver
{
    /// <summary>The object itself or the nearest one above it that takes such events.</summary>
    public static Node? Of(Node? hit, Func<Component, bool> handles)
    {
        for (var node = hit; node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (component.Enabled && handles(component)) return node;
        return null;
    }

    /// <summary>The object that a tap there is for.</summary>
    public static Node? OfTap(Node? hit) => Of(hit, component => component is IPointerDown or IPointerUp or IPointerClick);

    public static Component[] Components(Node? node) => node == null ? [] : [.. node.Components.Where(component => component.Enabled)];

    public static void Send<T>(Runtime runtime, IEnumerable<Component> to, string name, Action<T> call) where T : class
    {
        foreach (var component in to)
            if (component is T handler && component.Alive()) runtime.Hooks.Call(handler, name, () => call(handler));
    }
}
