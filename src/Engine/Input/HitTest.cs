using System.Numerics;

namespace Engine;

/// <summary>Finds what a tap meets first: from the front to the back, as it is drawn.</summary>
internal static class HitTest
{
    public static Node? At(IReadOnlyList<Canvas> backToFront, Vector2 world, int below)
    {
        for (var i = backToFront.Count - 1; i >= 0; i--)
        {
            var canvas = backToFront[i];
            if (canvas.Order >= below) continue;
            var point = canvas.Node.Parent is { } parent ? parent.FromWorld(world) : world;
            if (Find(canvas.Node, canvas, point) is { } hit) return hit;
        }
        return null;
    }

    private static Node? Find(Node node, Canvas canvas, Vector2 above)
    {
        if (node.Touched(above) is not { } point) return null;
        var (components, isOpen, catches) = (node.Components, true, false);
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            switch (components[i])
            {
                case AlphaGroup { CatchesTaps: false }: return null;
                case Canvas other when other != canvas: return null;
                case Mask { Cuts: true } mask: isOpen = Inside(node.Rect, mask.Padding, point); break;
                case Graphic { CatchesTaps: true }: catches = true; break;
                // A list can be moved by the gaps between its rows, too.
                case IGrab: catches = true; break;
            }
        }
        if (isOpen)
            for (var i = node.Children.Count - 1; i >= 0; i--)
                if (node.Children[i].ActiveSelf && Find(node.Children[i], canvas, point) is { } hit) return hit;
        return catches && node.Rect.Contains(point) ? node : null;
    }

    private static bool Inside(Rect rect, Edges padding, Vector2 point) =>
        new Rect(rect.X + padding.Left, rect.Y + padding.Bottom, rect.Width - padding.Horizontal, rect.Height - padding.Vertical).Contains(point);
}
