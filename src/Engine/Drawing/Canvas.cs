using System.Numerics;

namespace Engine;

/// A layer of the screen; what hangs below it is drawn. Always the same size, whatever the window is.
public sealed class Canvas : Component
{
    public static readonly Vector2 Units = new(1440, 2960);

    /// Higher is in front.
    public int Order { get; }

    public Canvas(int order = 0)
    {
        Order = order;
        Node.AnchorMin = Node.AnchorMax = Vector2.Zero;
        Node.SizeDelta = Units;
    }
}
