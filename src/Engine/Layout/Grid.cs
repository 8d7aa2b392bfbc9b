using System.Numerics;

namespace Engine;

/// <summary>Children in cells of one size, line by line. A last line that is not full is aligned by itself.</summary>
public sealed class Grid : Group
{
    private Vector2 m_cellSize = new(100), m_spacing;
    private int m_columns, m_rows;
    private Axis m_lines;
    private bool m_fromRight, m_fromBottom;
    private Align m_alignHorizontal, m_alignVertical;

    public Vector2 CellSize { get => m_cellSize; set => Change(ref m_cellSize, value); }
    public Vector2 Spacing { get => m_spacing; set => Change(ref m_spacing, value); }
    /// <summary>Number of columns; 0: as many as fit, or as the rows need.</summary>
    public int Columns { get => m_columns; set => Change(ref m_columns, value); }
    /// <summary>Number of rows; 0: as many as the columns need.</summary>
    public int Rows { get => m_rows; set => Change(ref m_rows, value); }
    /// <summary>Horizontal: one row is filled after the other. Vertical: one column after the other.</summary>
    public Axis Lines { get => m_lines; set => Change(ref m_lines, value); }
    public bool FromRight { get => m_fromRight; set => Change(ref m_fromRight, value); }
    public bool FromBottom { get => m_fromBottom; set => Change(ref m_fromBottom, value); }
    public Align AlignHorizontal { get => m_alignHorizontal; set => Change(ref m_alignHorizontal, value); }
    public Align AlignVertical { get => m_alignVertical; set => Change(ref m_alignVertical, value); }

    internal override float MinLength(Axis axis) => Content(axis);

    internal override float Content(Axis axis)
    {
        var count = Arranged().Count;
        // Nothing is given: about a square, then as high as the width makes it.
        var cells = axis == Axis.Horizontal
            ? m_columns > 0 ? m_columns : m_rows > 0 ? Share(count, m_rows) : (int)Math.Ceiling(Math.Sqrt(count))
            : m_rows > 0 ? m_rows : Share(count, m_columns > 0 ? m_columns : Fitting(Axis.Horizontal));
        return PaddingAlong(axis) + Length(axis, cells);
    }

    internal override void Arrange(Axis axis)
    {
        var children = Arranged();
        // How many cells fit below each other is known only now.
        if (axis == Axis.Vertical && m_lines == Axis.Vertical && m_rows == 0 && m_columns == 0) Arrange(Axis.Horizontal, children);
        Arrange(axis, children);
    }

    private void Arrange(Axis axis, List<Node> children)
    {
        var inLine = InLine(children.Count);
        var isBackwards = axis == Axis.Horizontal ? m_fromRight : m_fromBottom;
        for (var child = 0; child < children.Count; child++)
        {
            var (line, place) = Math.DivRem(child, inLine);
            // Where nothing else is said, the last line begins where the others do.
            var before = isBackwards && Alignment(axis) == Align.Start ? 0 : line * inLine;
            var (at, cells) = axis == m_lines ? (place, Math.Min(inLine, children.Count - before)) : (line, LinesAcross(axis, children.Count, inLine));
            if (isBackwards) at = cells - 1 - at;
            Arrangement.Put(children[child], axis, PaddingBefore(axis) + Indent(axis, cells) + at * Step(axis), m_cellSize[(int)axis]);
        }
    }

    /// <summary>Cells in a full line.</summary>
    private int InLine(int count)
    {
        var (along, across) = m_lines == Axis.Horizontal ? (m_columns, m_rows) : (m_rows, m_columns);
        return along > 0 ? along : across > 0 ? Math.Max(1, Share(count, across)) : Fitting(m_lines);
    }

    /// <summary>Room before the first of so many cells, when they are not aligned to the start.</summary>
    private float Indent(Axis axis, int cells) => (Room(axis) - Length(axis, cells)) * (int)Alignment(axis) / 2;

    private Align Alignment(Axis axis) => axis == Axis.Horizontal ? m_alignHorizontal : m_alignVertical;

    /// <summary>Lines beside each other. A grid of no fixed size aligns those that it has room for; the others stick out at its end.</summary>
    private int LinesAcross(Axis axis, int count, int inLine) =>
        m_columns > 0 || m_rows > 0 ? Share(count, inLine) : Math.Min(Share(count, inLine), Fitting(axis));

    private int Fitting(Axis axis) => Step(axis) <= 0 ? int.MaxValue
        : Math.Max(1, (int)MathF.Floor((Room(axis) + m_spacing[(int)axis] + 0.001f) / Step(axis)));

    private float Room(Axis axis) => Node.SizeNow[(int)axis] - PaddingAlong(axis);
    private float Step(Axis axis) => m_cellSize[(int)axis] + m_spacing[(int)axis];
    private float Length(Axis axis, int cells) => cells == 0 ? 0 : cells * m_cellSize[(int)axis] + (cells - 1) * m_spacing[(int)axis];
    private static int Share(int count, int among) => count == 0 ? 0 : (count - 1) / among + 1;
}
