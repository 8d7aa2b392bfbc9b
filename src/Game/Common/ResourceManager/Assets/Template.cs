namespace ResourceManager;

/// A view that can be made any number of times.
public sealed class Template(string address, Func<Component> make)
{
    public string Address => address;

    /// A new copy under `parent`, or at the root of the scene. No hook runs before the whole copy hangs there.
    public Node Clone(Node? parent = null)
    {
        var node = make().Node;
        if (parent != null) parent.Add(node);
        else Runtime.Current.Scenes.AddRoot(node);
        return node;
    }
}
