/*
 * Value types for layout geometry: a rectangle kept as its lower left corner and size, distances
 * from edges, and an axis.
 */
using System.Numerics;

namespace Engine;

/// <summary>A rectangle in canvas units; y points up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float XMin => X;
    public float YMin => Y;
    public float XMax => X + Width;
    public float YMax => Y + Height;
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    /// <summary>
    /// Edges count as inside, so a point on a border shared by two rectangles lies in both.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= XMin && point.X <= XMax && point.Y >= YMin && point.Y <= YMax;
}

/// <summary>Distances from the four edges of a rectangle.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }
    public Edges(float sides, float topAndBottom) : this(sides, topAndBottom, sides, topAndBottom) { }
    public float Horizontal => Left + Right;
    public float Vertical => Top + Bottom;
}

/// <summary>
/// The order matters: Node casts these to int to index a Vector2, 0 for X and 1 for Y.
/// </summary>
public enum Axis { Horizontal, Vertical }
