using System.Numerics;
using Driver;
using Engine;

namespace Gallery;

/// <summary>Finds what the eye would call broken. It only helps: look at the pictures.</summary>
public static class EyeCheck
{
    private const float Tolerance = 2;

    public static IEnumerable<string> Faults(Runtime game)
    {
        var canvases = game.Scenes.FindAll<Canvas>().OrderBy(canvas => canvas.Order).ToArray();
        foreach (var canvas in canvases)
        {
            var texts = new List<(Text Text, Rect Box)>();
            foreach (var node in GameDriver.Seen(canvas.Node))
            {
                // What a window covers is not read.
                if (node.Get<Panel>() is { CatchesTaps: true })
                {
                    var cover = Box(node, node.Rect);
                    texts.RemoveAll(text => cover.Contains(text.Box.Center));
                }
                // What is half gone is on its way out.
                if (node.Get<Text>() is { Content.Length: > 0, IsAwake: true, Alpha: > 0.5f } text
                    && !GameDriver.IsCutOff(node, node.ToWorld(node.Rect.Center)))
                {
                    var (written, isCut) = text.Written;
                    var box = Box(node, written);
                    if (isCut) yield return $"cut: {node.Path} \"{text.Content}\"";
                    if (!IsInside(box) && node.GetInParents<ScrollView>() == null) yield return $"outside: {node.Path} \"{text.Content}\"";
                    // A name may have a shadow of the same letters.
                    foreach (var (other, place) in texts.Where(other => other.Text.Content != text.Content))
                        if (Overlap(box, place)) yield return $"over each other: \"{other.Content}\" and \"{text.Content}\"";
                    texts.Add((text, box));
                }
                if ((node.Get<Button>() ?? (Component?)node.Get<Toggle>()) is { IsAwake: true })
                {
                    var box = Box(node, node.Rect);
                    if (Math.Min(box.Width, box.Height) < Look.SmallestTap - Tolerance)
                        yield return $"too small to tap: {node.Path} ({box.Width:0} x {box.Height:0})";
                }
            }
        }
    }

    private static Rect Box(Node node, Rect rect)
    {
        var (a, b) = (node.ToWorld(new(rect.XMin, rect.YMin)), node.ToWorld(new(rect.XMax, rect.YMax)));
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    private static bool IsInside(Rect box) =>
        box.XMin >= -Tolerance && box.YMin >= -Tolerance && box.XMax <= Canvas.Units.X + Tolerance && box.YMax <= Canvas.Units.Y + Tolerance;

    private static bool Overlap(Rect a, Rect b) =>
        Math.Min(a.XMax, b.XMax) - Math.Max(a.XMin, b.XMin) > 4 * Tolerance && Math.Min(a.YMax, b.YMax) - Math.Max(a.YMin, b.YMin) > 8 * Tolerance;
}
