using System.Numerics;

namespace Utils;

/// <summary>Lets the cells of its object's grid share the width.</summary>
public sealed class GridLayoutGroupResizer : Component, IRectListener
{
    /// <summary>Cells are at most so wide, and keep their shape. Those that would be narrower than the least width become that wide, too.</summary>
    public bool UseFixedWidthSizes { get; init; }
    public float MinWidth { get; init; }
    public float MaxWidth { get; init; }
    public float AspectRatioFactor { get; init; } = 1.01086f;

    protected override void OnEnabled() => Resize();
    void IRectListener.OnRectChanged() => Resize();

    /// <summary>Fits the cells again, for a window that shows other ones than before.</summary>
    public void StartDelayResize() => Resize();

    private void Resize()
    {
        if (Node.Get<Grid>() is not { } grid || Math.Max(grid.Columns, grid.Rows) is not (> 0 and var count)) return;
        var cell = (Node.Width - grid.Padding.Horizontal - grid.Spacing.X * (count - 1)) / count;
        if (UseFixedWidthSizes && (cell > MaxWidth || cell < MinWidth)) cell = MaxWidth;
        grid.CellSize = new Vector2(cell, UseFixedWidthSizes ? cell * AspectRatioFactor : grid.CellSize.Y);
    }
}

/// <summary>Two cells beside each other fill the screen, up to a largest width.</summary>
public sealed class GridLayoutWightFitter(float maxWeight) : Component
{
    protected override void OnStarted()
    {
        if (Node.Get<Grid>() is { } grid)
            grid.CellSize = grid.CellSize with { X = Math.Min(maxWeight, (Canvas.Units.X - grid.Spacing.X) / 2) };
    }
}

/// <summary>Keeps a node as wide as it is high.</summary>
public sealed class SquareLayoutElement : Component
{
    protected override void OnAttached() => Node.Attach(new FitAspect { Follows = Axis.Horizontal });
}
