using System.Numerics;

namespace Engine;

/// One pointer that is down: who got the press, who may get the click, and who gets the drag.
internal sealed class Press
{
    /// A hand is never quite still.
    public const float DragThreshold = 20;

    private readonly Runtime m_runtime;
    private readonly int m_pointer;
    private readonly Vector2 m_start;
    private readonly List<IPointerUp> m_owedUps = [];
    private Vector2 m_position, m_movement;
    private Node? m_pressed, m_clicked, m_dragged;
    private bool m_isDragging;

    public Press(Runtime runtime, int pointer, Vector2 position, Node? hit)
    {
        m_runtime = runtime;
        m_pointer = pointer;
        m_start = m_position = position;
        m_pressed = Receiver.Of(hit, component => component is IPointerDown or IPointerUp);
        m_clicked = Receiver.Of(hit, component => component is IPointerClick);
        m_dragged = Receiver.Of(hit, IsDraggable);
        m_owedUps.AddRange(Receiver.Components<IPointerUp>(m_pressed));
        Send<IGrab>(m_dragged, "grab", x => x.OnGrab());
        Send<IPointerDown>(m_pressed, "pointer down", x => x.OnPointerDown(Event()));
    }

    public void Move(Vector2 position)
    {
        m_movement += position - m_position;
        m_position = position;
    }

    /// What was hidden while it was pressed lets go.
    public void DropHidden()
    {
        if (m_pressed is { ActiveInHierarchy: false }) { SendUp(); m_clicked = null; }
        if (m_dragged is { ActiveInHierarchy: false }) EndDrag();
    }

    /// All movement since the last time.
    public void Drag()
    {
        if (m_movement == Vector2.Zero || m_dragged == null) return;
        if (!m_isDragging)
        {
            if (Vector2.Distance(m_start, m_position) < DragThreshold) return;
            m_isDragging = true;
            m_dragged = Receiver.Of(m_dragged, component => IsDraggable(component) && component is not IGrab || component is IGrab grab && grab.Takes(m_position - m_start)) ?? m_dragged;
            m_clicked = null;
            if (m_pressed != m_dragged) SendUp();
            Send<IBeginDrag>(m_dragged, "begin drag", x => x.OnBeginDrag(Event()));
        }
        Send<IDrag>(m_dragged, "drag", x => x.OnDrag(Event()));
        m_movement = Vector2.Zero;
    }

    public void Release(Node? hit)
    {
        SendUp();
        if (m_clicked != null && Receiver.Of(hit, component => component is IPointerClick) == m_clicked)
            Send<IPointerClick>(m_clicked, "click", x => x.OnPointerClick(Event()));
        EndDrag();
    }

    public void Cancel()
    {
        SendUp();
        EndDrag();
    }

    private void SendUp()
    {
        var owed = m_owedUps.ToArray();
        m_owedUps.Clear();
        m_pressed = null;
        foreach (var up in owed)
            if (up.Alive()) m_runtime.Hooks.Call(up, "pointer up", () => up.OnPointerUp(Event()));
    }

    private void EndDrag()
    {
        var (dragged, wasDragging) = (m_dragged, m_isDragging);
        (m_dragged, m_isDragging) = (null, false);
        if (wasDragging) Send<IEndDrag>(dragged, "end drag", x => x.OnEndDrag(Event()));
    }

    private static bool IsDraggable(Component component) => component is IBeginDrag or IDrag or IEndDrag;

    private PointerEvent Event() => new(m_pointer, m_position, m_movement);

    private void Send<T>(Node? node, string name, Action<T> call) where T : class => Receiver.Send(m_runtime, node, name, call);
}

/// Who gets an event.
internal static class Receiver
{
    /// The object itself or the nearest one above it that takes such events.
    public static Node? Of(Node? hit, Func<Component, bool> handles)
    {
        for (var node = hit; node != null; node = node.Parent)
            foreach (var component in node.Components)
                if (component.Enabled && handles(component)) return node;
        return null;
    }

    public static T[] Components<T>(Node? node) where T : class =>
        node == null ? [] : [.. node.Components.Where(component => component.Enabled).OfType<T>()];

    public static void Send<T>(Runtime runtime, Node? node, string name, Action<T> call) where T : class
    {
        foreach (var handler in Components<T>(node))
            if (handler.Alive()) runtime.Hooks.Call(handler, name, () => call(handler));
    }
}
