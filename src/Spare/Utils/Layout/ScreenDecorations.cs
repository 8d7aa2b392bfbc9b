using System.Numerics;

namespace Utils;

/// <summary>How large the screen is, for what stands on it outside of any layout.</summary>
public static class ScreenSize
{
    public static float GetScreenToWorldWidth => Canvas.Units.X;
    public static float GetScreenToWorldHeight => Canvas.Units.Y;

    internal static float Along(Axis axis) => axis == Axis.Horizontal ? GetScreenToWorldWidth : GetScreenToWorldHeight;
}

/// <summary>Makes a decoration as large as the screen along one axis, divided by a factor.</summary>
public sealed class WorldObjectScaler(Axis axis, float scaleFactor) : Component
{
    protected override void OnStarted() => Node.LocalScale = new Vector2(ScreenSize.Along(axis) / scaleFactor);
}

public enum AxisSide { Negative = -1, Positive = 1 }

/// <summary>Moves a decoration from its place by a part of the screen: to the left or down, unless told otherwise.</summary>
public sealed class WorldObjectMover(Axis axis, float moveFactor, AxisSide side = AxisSide.Negative) : Component
{
    protected override void OnCreated()
    {
        var way = Vector2.Zero;
        way[(int)axis] = ScreenSize.Along(axis) * moveFactor * (int)side;
        Node.WorldPosition += way;
    }
}
