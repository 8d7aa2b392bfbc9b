using System.Numerics;

namespace Engine;

/// <summary>A view of a map: one finger moves it; two fingers or the wheel zoom it at the place where they are.</summary>
public sealed class PinchScrollRect : ScrollView, IUpdate
{
    /// <summary>What one step of the wheel does to the zoom, and how fast the map follows.</summary>
    private const float WheelStep = 1.2f, WheelRate = 14;

    private PointerEvent? m_first, m_second;
    private Vector2 m_middle, m_wheelPlace;
    private float m_startDistance;
    private float? m_wheelZoom;

    public PinchScrollRect() => Horizontal = true;

    public float MinZoom { get; init; } = 1;
    public float MaxZoom { get; init; } = 2;
    public float CurrentZoom { get; private set; } = 1;
    /// <summary>The player is zooming, also with the wheel.</summary>
    public bool IsPinching => m_second != null || m_wheelZoom != null;

    /// <summary>The point is in the content's own units. It stays where it is on the screen, unless an edge would come into view.</summary>
    public void SetZoom(float newZoom, Vector2 localPointer)
    {
        if (Content == null) return;
        var (place, size, scale) = (Content.LocalPosition, Content.Size, Content.LocalScale);
        CurrentZoom = Math.Clamp(newZoom, MinZoom, MaxZoom);
        if (!Horizontal || size.X <= 0) localPointer.X = 0;
        if (!Vertical || size.Y <= 0) localPointer.Y = 0;
        Content.Pivot += localPointer / Vector2.Max(size, Vector2.One);
        Content.LocalScale = new Vector2(CurrentZoom);
        Shift(place + localPointer * scale - Content.LocalPosition);
    }

    protected internal override void OnCreated() => SetZoom(MinZoom, Vector2.Zero);

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        (m_first, m_second, m_wheelZoom) = (null, null, null);
    }

    // ---- fingers

    /// <summary>Two fingers can always zoom.</summary>
    protected override bool CanMove(Axis axis) => true;

    protected override void BeginDrag(PointerEvent e)
    {
        if (m_first == null) m_first = e;
        else if (m_second == null)
        {
            m_second = e;
            base.EndDrag(m_first);
            Stop();
            (m_startDistance, m_middle) = (Distance, Middle);
        }
        if (m_second == null) base.BeginDrag(e);
    }

    protected override void Drag(PointerEvent e)
    {
        if (m_first == null) BeginDrag(e);
        var isFirst = e.Pointer == m_first!.Pointer;
        if (isFirst) m_first = e;
        else if (e.Pointer == m_second?.Pointer) m_second = e;
        else return;

        if (m_second == null)
        {
            base.Drag(e);
            return;
        }
        if (Content == null) return;
        // Fingers that are wider apart than at first go on zooming with each movement.
        SetZoom(CurrentZoom * Distance / m_startDistance, Content.FromWorld(Middle));
        if (!isFirst) return;
        Shift(Node.FromWorld(Middle) - Node.FromWorld(m_middle));
        m_middle = Middle;
    }

    protected override void EndDrag(PointerEvent e)
    {
        base.EndDrag(e);
        var wasPinching = m_second != null;
        if (e.Pointer == m_first?.Pointer) (m_first, m_second) = (m_second, null);
        else if (e.Pointer == m_second?.Pointer) m_second = null;
        else return;
        // The finger that stays goes on moving the map.
        if (wasPinching) base.BeginDrag(m_first! with { Movement = default });
    }

    private float Distance => MathF.Max(1, Vector2.Distance(m_first!.Position, m_second!.Position));
    private Vector2 Middle => (m_first!.Position + m_second!.Position) / 2;

    // ---- wheel

    protected override void Wheel(PointerEvent e)
    {
        Stop();
        m_wheelPlace = e.Position;
        m_wheelZoom = Math.Clamp((m_wheelZoom ?? CurrentZoom) * MathF.Pow(WheelStep, e.Movement.Y), MinZoom, MaxZoom);
    }

    void IUpdate.Update()
    {
        if (m_wheelZoom is not { } wanted || Content == null) return;
        // The zoom ends a frame after it arrived, so that whoever follows the zoom sees the last of it.
        if (wanted == CurrentZoom) { m_wheelZoom = null; return; }
        var left = wanted - CurrentZoom;
        var step = MathF.Abs(left) < 0.002f ? left : left * (1 - MathF.Exp(-WheelRate * (float)Runtime.FrameTimeUnscaled));
        SetZoom(step == left ? wanted : CurrentZoom + step, Content.FromWorld(m_wheelPlace));
    }
}
