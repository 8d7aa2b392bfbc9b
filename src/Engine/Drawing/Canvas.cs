using System.Numerics;

namespace Engine;

/// <summary>A layer of the screen; what hangs below it is drawn. Always the same size, whatever the window is.</summary>
public sealed class Canvas(int order = 0) : Component
{
    public static readonly Vector2 Units = new(1440, 2960);

    /// <summary>Higher is in front.</summary>
    public int Order { get; } = order;

    protected override void OnAttached()
    {
        Node.SizeDelta = Units;
        // World positions count from the bottom left corner, like those of the pointer.
        Node.AnchoredPosition = Units / 2;
    }

    protected internal override void OnEnabled() => Runtime.Renderer.Add(this);
    protected internal override void OnDisabled() => Runtime.Renderer.Remove(this);
}
