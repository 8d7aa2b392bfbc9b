using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A picture that can be drawn at any size.</summary>
public abstract class Sprite(string name)
{
    public string Name { get; } = name;
    /// <summary>Size in canvas units.</summary>
    public abstract Vector2 Size { get; }
    /// <summary>The colour tints it; white leaves it as it is. Another thread may call this: what it needs of the running game is asked for before.</summary>
    public abstract void Draw(SKCanvas canvas, SKRect rect, SKColor color);

    /// <summary>The line at which the picture touches the ground, as a part of its height from above; its lower edge when it does not stand.</summary>
    public virtual float Foot => 1;
    /// <summary>What it fills of its rectangle, in parts of that; a faint shadow below it does not count.</summary>
    public virtual SKRect Body => new(0, 0, 1, 1);
    /// <summary>How far it draws outside its rectangle when that has this size.</summary>
    public virtual Edges Overhang(Vector2 size) => default;
    /// <summary>Few thin lines: painted each time, also while they turn.</summary>
    public virtual bool IsCheap => false;
    /// <summary>Costs milliseconds: another thread draws it, and it appears some frames later.</summary>
    public virtual bool TakesLong => false;
    /// <summary>Stays inside the circle in its rectangle.</summary>
    public virtual bool IsRound => false;

    /// <summary>All that it is made of. Sprites that were made alike are equal: they share what is kept of them.</summary>
    protected virtual object? Made => null;

    public override bool Equals(object? other) =>
        ReferenceEquals(this, other) || Made is { } made && other is Sprite sprite && sprite.GetType() == GetType() && made.Equals(sprite.Made);

    public override int GetHashCode() => Made?.GetHashCode() ?? System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    public override string ToString() => Name;
}
