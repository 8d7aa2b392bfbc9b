namespace ResourceManager;

/// <summary>A view that can be made any number of times.</summary>
public sealed class Template(Func<Component> make)
{
    /// <summary>A new copy under `parent`, or at the root of the scene. No hook runs before the whole copy hangs there.</summary>
    public Node Clone(Node? parent = null)
    {
        var node = make().Node;
        if (parent != null) parent.Add(node);
        else Runtime.Current.Scenes.AddRoot(node);
        return node;
    }
}
