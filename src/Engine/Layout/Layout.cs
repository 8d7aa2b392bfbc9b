namespace Engine;

/// Arranges the children of groups before they are drawn, or as soon as somebody reads a rectangle.
public sealed class Layout
{
    internal static void Changed(Node node) { }
    internal static void Settle(Node node) { }
    internal void RectChanged(IRectListener listener) { }
    internal void Frame(Scenes scenes) { }
}

/// Where children stand in the room that is left.
public enum Align { Start, Center, End }

/// Children in a line, from left to right or from top to bottom.
public sealed class Line(Axis axis) : Component
{
    public Axis Axis { get; } = axis;
    public Edges Padding { get; set; }
    public float Spacing { get; set; }
    /// Along the line, and across it.
    public Align AlignAlong { get; set; }
    public Align AlignAcross { get; set; }
    public bool Reverse { get; set; }
    /// Children get the whole room across.
    public bool FillsAcross { get; set; }
}

/// Children in cells of one size.
public sealed class Grid : Component
{
    public Edges Padding { get; set; }
    public System.Numerics.Vector2 CellSize { get; set; } = new(100);
    public System.Numerics.Vector2 Spacing { get; set; }
    public int Columns { get; set; }
}

/// What one child asks of the group it stands in.
public sealed class LayoutItem : Component
{
    public float? MinWidth { get; set; }
    public float? MinHeight { get; set; }
    public float? Width { get; set; }
    public float? Height { get; set; }
    /// Its share of the room that is left along the line.
    public float Grow { get; set; }
    public bool IsIgnored { get; set; }
}

/// Makes the object as large as its content.
public sealed class FitContent : Component
{
    public bool Horizontally { get; set; }
    public bool Vertically { get; set; } = true;
}
