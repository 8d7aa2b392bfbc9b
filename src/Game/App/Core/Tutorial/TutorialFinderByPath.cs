using Core.Canvases;

namespace App.Core.Tutorial;

public interface ITutorialTargetFinder
{
    /// <summary>The thing to be tapped next; none while something else covers it.</summary>
    Result<Node> GetTarget();
    /// <summary>The object exists, whether or not it can be seen now.</summary>
    bool IsThere { get; }
}

/// <summary>
/// Finds an object by its name or by the end of its path ("Panels/cars"; "*" is any name). Several paths are a way
/// through the screens: the last one that can be tapped counts, and the first only on the screen where the way begins.
/// </summary>
public sealed class TutorialFinderByPath(params string[] way) : ITutorialTargetFinder
{
    private readonly string[][] m_Way = [.. way.Select(path => path.Split('/'))];

    /// <summary>The name of the screen where the way begins; empty when it begins anywhere.</summary>
    public string FirstScreen { get; init; } = "";

    /// <summary>False while there is nothing to point at: the money was spent on something else.</summary>
    public Func<bool> IsWanted { get; init; } = () => true;

    public bool IsThere => m_Way.Any(path => All(false).Any(node => Ends(node, path)));

    public Result<Node> GetTarget()
    {
        if (!IsWanted()) return default;
        var shown = All(true).ToArray();
        var first = FirstScreen == "" || shown.Any(node => node.Name == FirstScreen) ? 0 : 1;
        for (var i = m_Way.Length - 1; i >= first; i--)
            if (shown.FirstOrDefault(node => Ends(node, m_Way[i])) is { } found && IsReachable(found))
                return new(found, true);
        return default;
    }

    private static bool Ends(Node? node, string[] path)
    {
        for (var i = path.Length - 1; i >= 0; i--, node = node.Parent)
            if (node == null || path[i] != "*" && node.Name != path[i]) return false;
        return true;
    }

    /// <summary>Hints themselves cover nothing; a window that is about to open does. A card is as good as what can be tapped in it.</summary>
    private static bool IsReachable(Node node)
    {
        var control = node.GetAllInChildren<Control>(includeInactive: false).FirstOrDefault();
        var tapped = control?.Node ?? node;
        return control is null or { CanBeUsed: true }
            && Runtime.Current.Pointer.HitAt(tapped.ToWorld(tapped.Rect.Center), below: CanvasOrder.Tutorial) is { } hit && hit.IsIn(tapped);
    }

    private static IEnumerable<Node> All(bool onlyShown)
    {
        var open = new Stack<Node>(Runtime.Current.Renderer.Canvases.Where(canvas => canvas.Order < CanvasOrder.Tutorial).Select(canvas => canvas.Node));
        while (open.TryPop(out var node))
        {
            if (onlyShown && !node.ActiveSelf) continue;
            yield return node;
            for (var i = node.Children.Count - 1; i >= 0; i--) open.Push(node.Children[i]);
        }
    }
}
