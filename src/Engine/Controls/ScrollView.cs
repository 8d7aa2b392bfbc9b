using System.Numerics;

namespace Engine;

/// <summary>Moves its content by drag, wheel and momentum; at an edge it gives way and comes back. Positions can be read and set while it is hidden.</summary>
public class ScrollView : Component, ILateUpdate, IGrab, IBeginDrag, IDrag, IEndDrag, IWheel
{
    /// <summary>What is left of the speed after a second.</summary>
    private const float Momentum = 0.135f;
    /// <summary>How fast content comes back over its edge, and how fast it follows the wheel.</summary>
    private const float SpringRate = 20, WheelRate = 14;
    private const float WheelStep = 260;
    private const float SlowestSpeed = 4, SmallestDistance = 0.25f;
    /// <summary>What moves slower than this can be aimed at.</summary>
    private const float SlowSpeed = 300;

    private Vector2 m_dragStart, m_contentStart, m_wheelLeft;
    private (Vector2 Position, Vector2 Content, Vector2 View) m_last;
    // The finger that drags; a second one is not heard.
    private int? m_pointer;
    private bool m_isNew = true;

    public Node? Content { get; set; }
    /// <summary>What can be seen of the content; the object itself when there is no other.</summary>
    public Node? Viewport { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    /// <summary>Speed of the content in units a second; also while it is dragged or follows the wheel.</summary>
    public Vector2 Velocity { get; set; }
    /// <summary>Raised after a movement, once a frame at most.</summary>
    public Listeners<Vector2> OnChanged { get; } = new();

    /// <summary>(0, 1) is the top left.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set { HorizontalPosition = value.X; VerticalPosition = value.Y; }
    }

    /// <summary>Part of the way from the left end to the right one.</summary>
    public float HorizontalPosition { get => Position(Axis.Horizontal); set => MoveTo(Axis.Horizontal, value); }
    /// <summary>Part of the way from the lower end to the top.</summary>
    public float VerticalPosition { get => Position(Axis.Vertical); set => MoveTo(Axis.Vertical, value); }

    public void Stop() => Velocity = m_wheelLeft = Vector2.Zero;

    /// <summary>Moves just so far that this part of the content can be seen; `below` is covered by something else.</summary>
    public void Reveal(Node part, float below = 0)
    {
        if (Content == null || !Vertical) return;
        var ((min, max), view) = (BoundsOf(part), View.Rect);
        var above = view.YMax - max.Y;
        Stop();
        Shift(new Vector2(0, above < 0 ? above : Math.Clamp(view.YMin + below - min.Y, 0, above)));
    }

    // ---- where the content stands

    private bool IsDragged => m_pointer != null;
    private Node View => Viewport ?? Node;

    private (Vector2 Min, Vector2 Max) Bounds() => BoundsOf(Content!);

    /// <summary>Edges of the part, in the viewport's units.</summary>
    private (Vector2 Min, Vector2 Max) BoundsOf(Node part)
    {
        var (rect, matrix) = (part.Rect, Matrix3x2.Identity);
        for (var node = part; node != null && node != View; node = node.Parent) matrix *= node.LocalMatrix;
        var (a, b) = (Vector2.Transform(new(rect.XMin, rect.YMin), matrix), Vector2.Transform(new(rect.XMax, rect.YMax), matrix));
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }

    private float Position(Axis axis)
    {
        var start = axis == Axis.Horizontal ? 0 : 1;
        if (Content == null) return start;
        var ((min, max), view, i) = (Bounds(), View.Rect, (int)axis);
        var hidden = max[i] - min[i] - view.Size[i];
        return hidden <= 0.01f ? start : ((axis == Axis.Horizontal ? view.XMin : view.YMin) - min[i]) / hidden;
    }

    private void MoveTo(Axis axis, float position)
    {
        if (Content == null || !float.IsFinite(position)) return;
        var ((min, max), view, i) = (Bounds(), View.Rect, (int)axis);
        var hidden = max[i] - min[i] - view.Size[i];
        if (hidden <= 0) position = axis == Axis.Horizontal ? 0 : 1;
        var (place, velocity) = (Content.AnchoredPosition, Velocity);
        place[i] += (axis == Axis.Horizontal ? view.XMin : view.YMin) - hidden * position - min[i];
        velocity[i] = m_wheelLeft[i] = 0;
        (Content.AnchoredPosition, Velocity) = (place, velocity);
    }

    /// <summary>How far the content would have to move to fill the viewport again; short content stands at the top left.</summary>
    private Vector2 Gap(Vector2 moved = default)
    {
        var ((min, max), view) = (Bounds(), View.Rect);
        (min, max) = (min + moved, max + moved);
        var gap = Vector2.Zero;
        if (Horizontal)
        {
            if (min.X > view.XMin || max.X - min.X <= view.Width) gap.X = view.XMin - min.X;
            else if (max.X < view.XMax) gap.X = view.XMax - max.X;
        }
        if (Vertical)
        {
            if (max.Y < view.YMax || max.Y - min.Y <= view.Height) gap.Y = view.YMax - max.Y;
            else if (min.Y > view.YMin) gap.Y = view.YMin - min.Y;
        }
        // What is lost in rounding is no gap.
        return new Vector2(MathF.Abs(gap.X) < 0.01f ? 0 : gap.X, MathF.Abs(gap.Y) < 0.01f ? 0 : gap.Y);
    }

    /// <summary>Puts the content elsewhere, as far as its edges allow, without giving it speed. A drag goes on from there.</summary>
    protected void Shift(Vector2 by)
    {
        by += Gap(by);
        Content!.AnchoredPosition += by;
        m_contentStart += by;
        m_last.Position = Content.AnchoredPosition;
    }

    /// <summary>What fits stands still.</summary>
    protected virtual bool CanMove(Axis axis)
    {
        if (Content == null || !(axis == Axis.Horizontal ? Horizontal : Vertical)) return false;
        var (min, max) = Bounds();
        return max[(int)axis] - min[(int)axis] > View.Size[(int)axis] + 0.5f;
    }

    // ---- by hand

    bool IGrab.CanMove => CanMove(Axis.Horizontal) || CanMove(Axis.Vertical);
    bool IGrab.Takes(Vector2 movement) => CanMove(MathF.Abs(movement.X) > MathF.Abs(movement.Y) ? Axis.Horizontal : Axis.Vertical);
    bool IGrab.IsGliding => m_wheelLeft == Vector2.Zero && Velocity.Length() > SlowSpeed;
    void IGrab.OnGrab() => Stop();

    void IBeginDrag.OnBeginDrag(PointerEvent e) => BeginDrag(e);
    void IDrag.OnDrag(PointerEvent e) => Drag(e);
    void IEndDrag.OnEndDrag(PointerEvent e) => EndDrag(e);
    void IWheel.OnWheel(PointerEvent e) => Wheel(e);

    protected virtual void BeginDrag(PointerEvent e)
    {
        if (m_pointer != null) return;
        m_pointer = e.Pointer;
        if (Content == null) return;
        // The content does not jump by what it took to tell a drag from a tap.
        var free = e.Movement.Length() is var length && length > Press.DragThreshold ? e.Movement * (1 - Press.DragThreshold / length) : Vector2.Zero;
        (m_dragStart, m_contentStart) = (View.FromWorld(e.Position - free), Content.AnchoredPosition);
    }

    protected virtual void Drag(PointerEvent e)
    {
        if (Content == null || m_pointer != e.Pointer) return;
        var moved = View.FromWorld(e.Position) - m_dragStart;
        var step = m_contentStart + new Vector2(Horizontal ? moved.X : 0, Vertical ? moved.Y : 0) - Content.AnchoredPosition;
        var gap = Gap(step);
        Content.AnchoredPosition += step + gap - Stretched(gap);
    }

    protected virtual void EndDrag(PointerEvent e)
    {
        if (m_pointer == e.Pointer) m_pointer = null;
    }

    /// <summary>Content gives way less and less beyond its edge.</summary>
    private Vector2 Stretched(Vector2 gap)
    {
        var size = Vector2.Max(View.Size, Vector2.One);
        return gap * 0.55f / (Vector2.Abs(gap) * 0.55f / size + Vector2.One);
    }

    protected virtual void Wheel(PointerEvent e)
    {
        var steps = !Vertical && e.Movement.X == 0 ? new Vector2(e.Movement.Y, 0) : e.Movement;
        Velocity = Vector2.Zero;
        m_wheelLeft += new Vector2(Horizontal ? steps.X : 0, Vertical ? -steps.Y : 0) * WheelStep;
    }

    // ---- each frame

    void ILateUpdate.LateUpdate()
    {
        var seconds = (float)Runtime.FrameTimeUnscaled;
        if (Content == null || seconds <= 0) return;
        if (!IsDragged)
        {
            // What ends too high because rows were taken out of it goes back at once: nobody pulled it there.
            var isCut = Content.Size.X < m_last.Content.X || Content.Size.Y < m_last.Content.Y;
            if (m_isNew || isCut) Content.AnchoredPosition += Gap();
            else Glide(seconds);
        }

        var now = (Content.AnchoredPosition, Content.Size, View.Size);
        var isFirst = m_isNew;
        m_isNew = false;
        if (now == m_last) { if (IsDragged) Velocity *= 1 - Evened(seconds); return; }
        var (after, moved) = (Velocity, isFirst ? Vector2.Zero : (now.AnchoredPosition - m_last.Position) / seconds);
        m_last = now;
        // While it is dragged the speed is evened out: the last instant of a throw counts little.
        Velocity = IsDragged ? Vector2.Lerp(after, moved, Evened(seconds)) : moved;
        var told = Velocity;
        OnChanged.Raise(NormalizedPosition);
        if (!IsDragged && Velocity == told) Velocity = after;
    }

    private static float Evened(float seconds) => Math.Min(1, seconds * 15);

    protected internal override void OnDisabled()
    {
        m_pointer = null;
        m_isNew = true;
        Stop();
    }

    private void Glide(float seconds)
    {
        var gap = Gap();
        if (Velocity == Vector2.Zero && m_wheelLeft == Vector2.Zero && gap == Vector2.Zero) return;
        var (place, velocity) = (Content!.AnchoredPosition, Velocity);
        for (var i = 0; i < 2; i++)
        {
            if (m_wheelLeft[i] != 0) place[i] += FollowWheel(i, seconds);
            else if (gap[i] != 0) place[i] += SpringBack(gap[i], ref velocity, i, seconds);
            else if (MathF.Abs(velocity[i]) > SlowestSpeed)
            {
                var left = MathF.Pow(Momentum, seconds);
                place[i] += velocity[i] * (left - 1) / MathF.Log(Momentum);
                velocity[i] *= left;
            }
            else velocity[i] = 0;
        }
        (Content.AnchoredPosition, Velocity) = (place, velocity);
    }

    /// <summary>The wheel never moves it beyond an edge.</summary>
    private float FollowWheel(int axis, float seconds)
    {
        var left = m_wheelLeft[axis];
        var step = MathF.Abs(left) < 1 ? left : left * (1 - MathF.Exp(-WheelRate * seconds));
        var moved = Vector2.Zero;
        moved[axis] = step;
        var gap = Gap(moved)[axis];
        m_wheelLeft[axis] = gap != 0 ? 0 : left - step;
        return step + gap;
    }

    /// <summary>A spring that comes to rest without swinging.</summary>
    private static float SpringBack(float gap, ref Vector2 velocity, int axis, float seconds)
    {
        var (away, speed, fade) = (-gap, velocity[axis], MathF.Exp(-SpringRate * seconds));
        var push = speed + SpringRate * away;
        var now = (away + push * seconds) * fade;
        velocity[axis] = (speed - SpringRate * push * seconds) * fade;
        if (MathF.Abs(now) < SmallestDistance && MathF.Abs(velocity[axis]) < SpringRate) (now, velocity[axis]) = (0, 0);
        return now - away;
    }
}
