using System.Numerics;

namespace Engine;

/// <summary>Children in cells of one size, from left to right, line by line. A last line that is not full is aligned by itself.</summary>
public sealed class Grid : Group
{
    private Vector2 m_cellSize = new(100), m_spacing;
    private int m_columns;
    private Align m_alignHorizontal;

    public Vector2 CellSize { get => m_cellSize; set => Change(ref m_cellSize, value); }
    public Vector2 Spacing { get => m_spacing; set => Change(ref m_spacing, value); }
    /// <summary>0: as many as fit.</summary>
    public int Columns { get => m_columns; set => Change(ref m_columns, value); }
    public Align AlignHorizontal { get => m_alignHorizontal; set => Change(ref m_alignHorizontal, value); }

    internal override float Least(Axis axis) => Content(axis);

    internal override float Content(Axis axis)
    {
        var count = Arranged().Count;
        if (axis == Axis.Vertical) return PaddingAlong(axis) + Length(axis, count == 0 ? 0 : (count - 1) / ColumnsNow + 1);
        // Nothing is given: about a square, then as high as the width makes it.
        return PaddingAlong(axis) + Length(axis, m_columns > 0 ? m_columns : (int)Math.Ceiling(Math.Sqrt(count)));
    }

    internal override void Arrange(Axis axis)
    {
        var (children, columns, i) = (Arranged(), ColumnsNow, (int)axis);
        var step = m_cellSize[i] + m_spacing[i];
        for (var child = 0; child < children.Count; child++)
        {
            var (row, column) = Math.DivRem(child, columns);
            var start = axis == Axis.Vertical ? row * step : column * step + Indent(Math.Min(columns, children.Count - row * columns));
            Arrangement.Put(children[child], axis, PaddingBefore(axis) + start, m_cellSize[i]);
        }
    }

    /// <summary>What a line of so many cells leaves free before it.</summary>
    private float Indent(int cells) => (Room - Length(Axis.Horizontal, cells)) * (int)m_alignHorizontal / 2;

    private float Room => Node.SizeNow.X - PaddingAlong(Axis.Horizontal);

    private int ColumnsNow
    {
        get
        {
            if (m_columns > 0) return m_columns;
            var step = m_cellSize.X + m_spacing.X;
            return step <= 0 ? int.MaxValue : Math.Max(1, (int)MathF.Floor((Room + m_spacing.X + 0.001f) / step));
        }
    }

    private float Length(Axis axis, int cells) => cells == 0 ? 0 : cells * m_cellSize[(int)axis] + (cells - 1) * m_spacing[(int)axis];
}
