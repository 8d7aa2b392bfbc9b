using System.Numerics;

namespace Engine;

/// <summary>The anchored rectangle: anchors are fractions of the parent's rectangle, the rest is in canvas units, y points up.</summary>
public sealed partial class Node
{
    private Vector2 m_anchorMin = new(0.5f), m_anchorMax = new(0.5f), m_pivot = new(0.5f);
    private Vector2 m_anchoredPosition, m_sizeDelta = new(100), m_scale = Vector2.One;
    private float m_rotation, m_sinking = 1;
    private Vector2? m_size;

    /// <summary>The size that was written, not the one that its group gave it; NaN where none was.</summary>
    internal Vector2 SizeInLayout { get; private set; } = new(float.NaN);
    internal Arrangement? Arrangement { get; private set; }
    /// <summary>Stands where the parent's group puts it.</summary>
    internal bool IsArranged => (m_activeSelf || Arrangement is { KeepsPlace: true } && !IsDying)
        && Parent?.Arrangement?.ActiveGroup != null && Arrangement is not { IsIgnored: true };

    public Vector2 AnchorMin { get => m_anchorMin; set => SetRect(ref m_anchorMin, value); }
    public Vector2 AnchorMax { get => m_anchorMax; set => SetRect(ref m_anchorMax, value); }
    public Vector2 Pivot { get => m_pivot; set => SetRect(ref m_pivot, value); }
    public Vector2 SizeDelta
    {
        get { SettleLayout(); return m_sizeDelta; }
        set { SizeInLayout = value; SetRect(ref m_sizeDelta, value); }
    }

    /// <summary>Place of the pivot, from the anchors' place. In a row, column or grid, that is where the group puts it.</summary>
    public Vector2 AnchoredPosition
    {
        get { SettleLayout(); return m_anchoredPosition; }
        set { if (!IsArranged || !Parent!.Arrangement!.ActiveGroup!.Holds) SetPlace(ref m_anchoredPosition, value); }
    }

    public Vector2 LocalScale { get => m_scale; set => SetPlace(ref m_scale, value); }
    /// <summary>Degrees, counterclockwise.</summary>
    public float Rotation { get => m_rotation; set => SetPlace(ref m_rotation, value); }

    public Vector2 OffsetMin
    {
        get => AnchoredPosition - m_sizeDelta * m_pivot;
        set
        {
            var offset = value - OffsetMin;
            SizeDelta -= offset;
            AnchoredPosition += offset * (Vector2.One - m_pivot);
        }
    }

    public Vector2 OffsetMax
    {
        get => AnchoredPosition + m_sizeDelta * (Vector2.One - m_pivot);
        set
        {
            var offset = value - OffsetMax;
            SizeDelta += offset;
            AnchoredPosition += offset * m_pivot;
        }
    }

    /// <summary>The size now, with all layout above it settled; also for what is hidden.</summary>
    public Vector2 Size
    {
        get
        {
            SettleLayout();
            return SizeNow;
        }
    }

    /// <summary>Size as it is while the layout is being settled.</summary>
    internal Vector2 SizeNow => m_size ??= (Parent == null ? Vector2.Zero : Parent.SizeNow * (m_anchorMax - m_anchorMin)) + m_sizeDelta;

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>Around the pivot, in the object's own units.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-m_pivot.X * size.X, -m_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>Makes it this large along one axis, whatever its anchors are.</summary>
    public void SetSize(Axis axis, float length)
    {
        SettleLayout();
        var (inLayout, i) = (SizeInLayout, (int)axis);
        inLayout[i] = length;
        SizeInLayout = inLayout;
        SetLength(axis, length);
        if (IsArranged) Parent!.LayoutChanged();
    }

    /// <summary>Place of the pivot, seen from the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get { SettleLayout(); return AnchorPlace + m_anchoredPosition; }
        set => AnchoredPosition = value - AnchorPlace;
    }

    private Vector2 AnchorPlace =>
        Parent == null ? Vector2.Zero : Parent.Size * (m_anchorMin + (m_anchorMax - m_anchorMin) * m_pivot - Parent.m_pivot);

    /// <summary>Smaller for the eye while it is pressed; taps take no notice.</summary>
    internal float Sinking { get => m_sinking; set => SetPlace(ref m_sinking, value); }

    public Matrix3x2 LocalMatrix
    {
        get
        {
            var matrix = Matrix3x2.CreateScale(m_scale) * Matrix3x2.CreateRotation(m_rotation * MathF.PI / 180) * Matrix3x2.CreateTranslation(LocalPosition);
            return m_sinking == 1 ? matrix : Matrix3x2.CreateScale(m_sinking, Rect.Center) * matrix;
        }
    }

    /// <summary>Where a tap on the parent meets this object, in its own units; nowhere when it is flattened.</summary>
    internal Vector2? Touched(Vector2 place)
    {
        place -= LocalPosition;
        if (m_rotation != 0) place = Vector2.Transform(place, Matrix3x2.CreateRotation(-m_rotation * MathF.PI / 180));
        return m_scale == Vector2.One ? place : m_scale.X * m_scale.Y == 0 ? null : place / m_scale;
    }

    public Matrix3x2 WorldMatrix => Parent == null ? LocalMatrix : LocalMatrix * Parent.WorldMatrix;

    public Vector2 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.FromWorld(value);
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>A flattened object (scale 0) has no inside: everything is at its pivot.</summary>
    public Vector2 FromWorld(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    // Bottom left, top left, top right, bottom right.
    public Vector2[] WorldCorners()
    {
        var (rect, matrix) = (Rect, WorldMatrix);
        return [.. new Vector2[] { new(rect.XMin, rect.YMin), new(rect.XMin, rect.YMax), new(rect.XMax, rect.YMax), new(rect.XMax, rect.YMin) }
            .Select(corner => Vector2.Transform(corner, matrix))];
    }

    /// <summary>Fills the parent, up to these distances from its edges.</summary>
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
        if (IsArranged) Parent!.LayoutChanged();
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
        var before = m_size;
        m_size = null;
        Arrangement?.Resized();
        foreach (var component in m_components)
            if (component is IRectListener listener) Runtime?.Layout.RectChanged(listener, before);
        foreach (var child in m_children)
            if (child.m_anchorMin != child.m_anchorMax) child.ForgetRect();
    }

    // ---- for the layout

    internal void SetLength(Axis axis, float length)
    {
        var i = (int)axis;
        if (SizeNow[i] == length) return;
        PictureChanged();
        m_sizeDelta[i] = length - (Parent == null ? 0 : Parent.SizeNow[i] * (m_anchorMax[i] - m_anchorMin[i]));
        ForgetRect();
        PictureChanged();
    }

    /// <summary>How far below the parent's top edge it begins, when it hangs from there.</summary>
    internal float Down => m_anchorMin.Y == 1 && m_anchorMax.Y == 1 ? -m_anchoredPosition.Y - SizeNow.Y * (1 - m_pivot.Y) : 0;

    /// <summary>Hangs it from the parent's top left corner; answers whether its length changed.</summary>
    internal bool Put(Axis axis, float start, float length)
    {
        var (i, corner) = axis == Axis.Horizontal ? (0, 0f) : (1, 1f);
        var place = axis == Axis.Horizontal ? start + length * m_pivot.X : -start - length * (1 - m_pivot.Y);
        var isResized = SizeNow[i] != length;
        if (!isResized && m_anchoredPosition[i] == place && m_anchorMin[i] == corner && m_anchorMax[i] == corner) return false;
        PictureChanged();
        m_anchorMin[i] = m_anchorMax[i] = corner;
        m_anchoredPosition[i] = place;
        m_sizeDelta[i] = length;
        if (isResized) ForgetRect();
        PictureChanged();
        return isResized;
    }

    /// <summary>What this object shows is not what was drawn last.</summary>
    public void PictureChanged() => Runtime?.Renderer.Changed(this);

    /// <summary>The children, or what they ask for, changed: groups arrange them anew.</summary>
    public void LayoutChanged() => Layout.Changed(this);

    /// <summary>Called when that which the object asks of its group has changed.</summary>
    internal void WishesChanged()
    {
        LayoutChanged();
        Parent?.LayoutChanged();
    }

    private void SettleLayout() => Layout.Settle(this);
}
