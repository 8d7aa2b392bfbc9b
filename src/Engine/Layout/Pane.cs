namespace Engine;

/// <summary>Shows what may be longer than the room there is: asks for all its length, takes less, and leaves the content where it was scrolled to.</summary>
public sealed class Pane : Group
{
    internal override bool Holds => false;

    internal override float Content(Axis axis) => PaddingAlong(axis)
        + Arranged().Select(child => Arrangement.PreferredLength(child, axis)).DefaultIfEmpty().Max();

    internal override float MinLength(Axis axis) =>
        axis == Axis.Vertical ? 0 : PaddingAlong(axis) + Arranged().Select(child => Arrangement.MinLength(child, axis)).DefaultIfEmpty().Max();

    internal override void Arrange(Axis axis)
    {
        foreach (var child in Arranged())
            if (axis == Axis.Horizontal) Arrangement.Put(child, axis, PaddingBefore(axis), Node.SizeNow.X - PaddingAlong(axis));
            else Arrangement.Put(child, axis, child.Down, Arrangement.PreferredLength(child, axis));
    }
}
