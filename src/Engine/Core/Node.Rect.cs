using System.Numerics;

namespace Engine;

/// The anchored rectangle: anchors are fractions of the parent's rectangle, the rest is in canvas units, y points up.
public sealed partial class Node
{
    private Vector2 m_anchorMin = new(0.5f), m_anchorMax = new(0.5f), m_pivot = new(0.5f);
    private Vector2 m_anchoredPosition, m_sizeDelta = new(100), m_scale = Vector2.One;
    private float m_rotation;
    private Vector2? m_size;

    public Vector2 AnchorMin { get => m_anchorMin; set => SetRect(ref m_anchorMin, value); }
    public Vector2 AnchorMax { get => m_anchorMax; set => SetRect(ref m_anchorMax, value); }
    public Vector2 Pivot { get => m_pivot; set => SetRect(ref m_pivot, value); }
    public Vector2 SizeDelta { get => m_sizeDelta; set => SetRect(ref m_sizeDelta, value); }

    /// Of the pivot, from the anchors' place.
    public Vector2 AnchoredPosition
    {
        get { SettleLayout(); return m_anchoredPosition; }
        set => SetPlace(ref m_anchoredPosition, value);
    }

    public Vector2 LocalScale { get => m_scale; set => SetPlace(ref m_scale, value); }
    /// Degrees, counterclockwise.
    public float Rotation { get => m_rotation; set => SetPlace(ref m_rotation, value); }

    public Vector2 OffsetMin
    {
        get => m_anchoredPosition - m_sizeDelta * m_pivot;
        set
        {
            var offset = value - OffsetMin;
            SizeDelta -= offset;
            AnchoredPosition += offset * (Vector2.One - m_pivot);
        }
    }

    public Vector2 OffsetMax
    {
        get => m_anchoredPosition + m_sizeDelta * (Vector2.One - m_pivot);
        set
        {
            var offset = value - OffsetMax;
            SizeDelta += offset;
            AnchoredPosition += offset * m_pivot;
        }
    }

    /// The size now, with all layout above it settled; also for what is hidden.
    public Vector2 Size
    {
        get
        {
            SettleLayout();
            return m_size ??= (Parent == null ? Vector2.Zero : Parent.Size * (m_anchorMax - m_anchorMin)) + m_sizeDelta;
        }
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// Around the pivot, in the object's own units.
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-m_pivot.X * size.X, -m_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// Makes it this large along one axis, whatever its anchors are.
    public void SetSize(Axis axis, float length)
    {
        var parent = Parent?.Size ?? Vector2.Zero;
        var stretch = parent * (m_anchorMax - m_anchorMin);
        SizeDelta = axis == Axis.Horizontal ? new Vector2(length - stretch.X, m_sizeDelta.Y) : new Vector2(m_sizeDelta.X, length - stretch.Y);
    }

    /// Of the pivot, seen from the parent's pivot.
    public Vector2 LocalPosition
    {
        get { SettleLayout(); return AnchorPlace + m_anchoredPosition; }
        set => AnchoredPosition = value - AnchorPlace;
    }

    private Vector2 AnchorPlace =>
        Parent == null ? Vector2.Zero : Parent.Size * (Vector2.Lerp(m_anchorMin, m_anchorMax, 0) + (m_anchorMax - m_anchorMin) * m_pivot - Parent.m_pivot);

    public Matrix3x2 LocalMatrix =>
        Matrix3x2.CreateScale(m_scale) * Matrix3x2.CreateRotation(m_rotation * MathF.PI / 180) * Matrix3x2.CreateTranslation(LocalPosition);

    public Matrix3x2 WorldMatrix => Parent == null ? LocalMatrix : LocalMatrix * Parent.WorldMatrix;

    public Vector2 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.FromWorld(value);
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// A flattened object (scale 0) has no inside: everything is at its pivot.
    public Vector2 FromWorld(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    // Bottom left, top left, top right, bottom right.
    public Vector2[] WorldCorners()
    {
        var (rect, matrix) = (Rect, WorldMatrix);
        return [.. new Vector2[] { new(rect.XMin, rect.YMin), new(rect.XMin, rect.YMax), new(rect.XMax, rect.YMax), new(rect.XMax, rect.YMin) }
            .Select(corner => Vector2.Transform(corner, matrix))];
    }

    /// Fills the parent, up to these distances from its edges.
    public Node Stretch(Edges edges = default)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(edges.Left, edges.Bottom);
        OffsetMax = new Vector2(-edges.Right, -edges.Top);
        return this;
    }

    // ---- world place, for a change of parent that keeps it

    private (Vector2 Position, float Rotation, Vector2 Scale) WorldPlace
    {
        get
        {
            var (rotation, scale) = (0f, Vector2.One);
            for (var node = this; node != null; node = node.Parent) { rotation += node.m_rotation; scale *= node.m_scale; }
            return (WorldPosition, rotation, scale);
        }
        set
        {
            var above = Parent?.WorldPlace ?? (default, 0, Vector2.One);
            Rotation = value.Rotation - above.Rotation;
            LocalScale = new Vector2(above.Scale.X == 0 ? 1 : value.Scale.X / above.Scale.X, above.Scale.Y == 0 ? 1 : value.Scale.Y / above.Scale.Y);
            WorldPosition = value.Position;
        }
    }

    // ---- changes

    private void SetRect(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        PictureChanged();
        field = value;
        ForgetRect();
        Parent?.LayoutChanged();
        PictureChanged();
    }

    private void SetPlace<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        PictureChanged();
        field = value;
        PictureChanged();
    }

    private void ForgetRect()
    {
        m_size = null;
        LayoutChanged();
        foreach (var component in m_components)
            if (component is IRectListener listener) Runtime?.Layout.RectChanged(listener);
        foreach (var child in m_children)
            if (child.m_anchorMin != child.m_anchorMax) child.ForgetRect();
    }

    /// What this object shows is not what was drawn last.
    public void PictureChanged() => Runtime?.Renderer.Changed(this);

    /// The children, or what they ask for, changed: groups arrange them anew.
    public void LayoutChanged() => Layout.Changed(this);

    private void SettleLayout() => Layout.Settle(this);
}
