using System.Numerics;

namespace Engine;

public enum ScrollMovement { Unrestricted, Elastic, Clamped }

/// Moves its content by drag, wheel and momentum.
public sealed class ScrollView : Component, ILateUpdate
{
    public Node? Content { get; set; }
    public Node? Viewport { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Inertia { get; set; } = true;
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;
    public Vector2 Velocity { get; set; }
    /// (0, 1) is the top left.
    public Vector2 NormalizedPosition { get; set; } = new(0, 1);
    public Listeners<Vector2> OnChanged { get; } = new();

    public void Stop() => Velocity = Vector2.Zero;
    void ILateUpdate.LateUpdate() { }
}
