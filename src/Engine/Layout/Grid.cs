using System.Numerics;

namespace Engine;

/// Children in cells of one size. A last line that is not full is aligned by itself.
public sealed class Grid : Group
{
    private Vector2 m_cellSize = new(100), m_spacing;
    private int m_columns, m_rows;
    private Axis m_axis;
    private Align m_alignHorizontal, m_alignVertical;
    private bool m_fromRight, m_fromBottom;

    public Vector2 CellSize { get => m_cellSize; set => Change(ref m_cellSize, value); }
    public Vector2 Spacing { get => m_spacing; set => Change(ref m_spacing, value); }
    /// 0: as many as fit. With a number of columns, that of rows follows, and the other way round.
    public int Columns { get => m_columns; set => Change(ref m_columns, value); }
    public int Rows { get => m_rows; set => Change(ref m_rows, value); }
    /// The direction in which cells follow each other.
    public Axis Axis { get => m_axis; set => Change(ref m_axis, value); }
    public Align AlignHorizontal { get => m_alignHorizontal; set => Change(ref m_alignHorizontal, value); }
    public Align AlignVertical { get => m_alignVertical; set => Change(ref m_alignVertical, value); }
    public bool FromRight { get => m_fromRight; set => Change(ref m_fromRight, value); }
    public bool FromBottom { get => m_fromBottom; set => Change(ref m_fromBottom, value); }

    internal override float Least(Axis axis) => Content(axis);

    internal override float Content(Axis axis)
    {
        var count = Arranged().Count;
        int cells;
        if (m_columns > 0) cells = axis == Axis.Horizontal ? m_columns : Lines(count, m_columns);
        else if (m_rows > 0) cells = axis == Axis.Vertical ? m_rows : Lines(count, m_rows);
        // Nothing is given: about a square, then as high as the width makes it.
        else if (axis == Axis.Horizontal) cells = (int)Math.Ceiling(Math.Sqrt(count));
        else cells = Lines(count, Fitting(Axis.Horizontal));
        return PaddingAlong(axis) + Length(axis, cells);
    }

    internal override void Arrange(Axis axis)
    {
        var children = Arranged();
        if (axis == Axis.Horizontal)
        {
            // Places need both sizes; widths are all that is needed now.
            foreach (var child in children) Arrangement.Put(child, axis, PaddingBefore(axis), m_cellSize.X);
            return;
        }
        if (children.Count == 0) return;

        var (columns, rows) = Counts(children.Count);
        var perLine = m_axis == Axis.Horizontal ? columns : rows;
        var lines = Lines(children.Count, perLine);
        var inLastLine = children.Count - (lines - 1) * perLine;
        var (across, alongCells) = (m_axis == Axis.Horizontal ? Axis.Vertical : Axis.Horizontal, Math.Min(perLine, children.Count));
        for (var i = 0; i < children.Count; i++)
        {
            var isLast = i / perLine == lines - 1;
            Place(children[i], m_axis, i % perLine, isLast ? inLastLine : alongCells);
            Place(children[i], across, i / perLine, lines);
        }
    }

    private void Place(Node child, Axis axis, int index, int cells)
    {
        var (cell, spacing) = (m_cellSize[(int)axis], m_spacing[(int)axis]);
        var align = axis == Axis.Horizontal ? m_alignHorizontal : m_alignVertical;
        var left = Node.SizeNow[(int)axis] - PaddingAlong(axis) - Length(axis, cells);
        if (axis == Axis.Horizontal ? m_fromRight : m_fromBottom) index = cells - 1 - index;
        Arrangement.Put(child, axis, PaddingBefore(axis) + left * (int)align / 2 + index * (cell + spacing), cell);
    }

    private (int Columns, int Rows) Counts(int count)
    {
        if (m_columns > 0) return (m_columns, Lines(count, m_columns));
        if (m_rows > 0) return (Lines(count, m_rows), m_rows);
        return (Fitting(Axis.Horizontal), Fitting(Axis.Vertical));
    }

    private int Fitting(Axis axis)
    {
        var step = m_cellSize[(int)axis] + m_spacing[(int)axis];
        if (step <= 0) return int.MaxValue;
        return Math.Max(1, (int)MathF.Floor((Node.SizeNow[(int)axis] - PaddingAlong(axis) + m_spacing[(int)axis] + 0.001f) / step));
    }

    private float Length(Axis axis, int cells) => cells == 0 ? 0 : cells * m_cellSize[(int)axis] + (cells - 1) * m_spacing[(int)axis];
    private static int Lines(int count, int perLine) => count == 0 ? 0 : (count - 1) / perLine + 1;
}
