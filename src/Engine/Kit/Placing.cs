using System.Numerics;

namespace Engine;

/// <summary>Short ways to say where an object stands, so that a layout reads like the screen.</summary>
public static class Placing
{
    public static Node Named(this Node node, string name) { node.Name = name; return node; }
    public static Node Hidden(this Node node) { node.SetActive(false); return node; }
    /// <summary>Keeps the object for later, inside the line that makes it.</summary>
    public static Node As(this Node node, out Node kept) => kept = node;

    public static Node Holding(this Node node, params ReadOnlySpan<Node> children)
    {
        foreach (var child in children) node.Add(child);
        return node;
    }

    // ---- in a row or column

    public static Node Wide(this Node node, float width) { Item(node).Width = width; node.SetSize(Axis.Horizontal, width); return node; }
    public static Node High(this Node node, float height) { Item(node).Height = height; node.SetSize(Axis.Vertical, height); return node; }
    public static Node Sized(this Node node, float width, float height) => node.Wide(width).High(height);
    public static Node Square(this Node node, float side) => node.Sized(side, side);
    /// <summary>Further down in a column than its spacing says.</summary>
    public static Node Apart(this Node node, float above) { Item(node).Above = above; return node; }
    /// <summary>
    /// Takes its share of the room that is left, beside the room that its content needs. `Wide(0).Grow()` takes only the share: such columns are equally wide,
    /// and a long text pushes nothing aside.
    /// </summary>
    public static Node Grow(this Node node, float share = 1) { Item(node).Grow = share; return node; }
    /// <summary>Stands where it was put, not in the row.</summary>
    public static Node Free(this Node node) { Item(node).IsIgnored = true; return node; }
    /// <summary>Leaves a gap when it is hidden: nothing else comes to where it was seen.</summary>
    public static Node KeepsPlace(this Node node, bool keeps = true) { Item(node).KeepsPlace = keeps; return node; }

    /// <summary>Makes the object as high as what it holds.</summary>
    public static Node FitsHeight(this Node node) { node.Attach(new FitContent()); return node; }

    // ---- in a plain parent

    public static Node Fills(this Node node, float left = 0, float top = 0, float right = 0, float bottom = 0) =>
        node.Stretch(new Edges(left, top, right, bottom));

    /// <summary>Stretches the object over the whole width, this far below the top edge.</summary>
    public static Node AtTop(this Node node, float height, float down = 0, float sides = 0) =>
        Bar(node, 1, height, -down, sides);

    /// <summary>Stretches the object over the whole width, this far above the bottom edge.</summary>
    public static Node AtBottom(this Node node, float height, float up = 0, float sides = 0) =>
        Bar(node, 0, height, up, sides);

    /// <summary>Puts the object at a point of the parent: (0, 0) is its bottom left, (1, 1) its top right; the object's own same point stands there.</summary>
    public static Node At(this Node node, float x, float y, float right = 0, float up = 0)
    {
        node.AnchorMin = node.AnchorMax = node.Pivot = new Vector2(x, y);
        node.AnchoredPosition = new Vector2(right, up);
        return node;
    }

    private static Node Bar(Node node, float edge, float height, float offset, float sides)
    {
        node.AnchorMin = new Vector2(0, edge);
        node.AnchorMax = new Vector2(1, edge);
        node.Pivot = new Vector2(0.5f, edge);
        node.SizeDelta = new Vector2(-2 * sides, height);
        node.AnchoredPosition = new Vector2(0, offset);
        return node;
    }

    private static LayoutItem Item(Node node) => node.Get<LayoutItem>() ?? node.Attach(new LayoutItem());
}
