namespace ResourceManager;

/// <summary>Groups copies, so that all of a context can be destroyed at once. A context is named by its class.</summary>
public interface IContextUnloader
{
    bool AddToContext(Type resourceContext, Node instance, StringKeyEvaluator key);
    void ClearAllObjectsByContext(Type resourceContext, AssetLoader loader);
    void RemoveObjectFromContexts(Node instance);
}

public sealed class SimpleContextUnloader : IContextUnloader
{
    private readonly Dictionary<Type, Dictionary<Node, StringKeyEvaluator>> m_MapContextToKey = [];

    public bool AddToContext(Type resourceContext, Node instance, StringKeyEvaluator key)
    {
        if (!m_MapContextToKey.TryGetValue(resourceContext, out var keys)) m_MapContextToKey[resourceContext] = keys = [];
        return keys.TryAdd(instance, key);
    }

    public void RemoveObjectFromContexts(Node instance)
    {
        foreach (var keys in m_MapContextToKey.Values) keys.Remove(instance);
    }

    public void ClearAllObjectsByContext(Type resourceContext, AssetLoader loader)
    {
        if (!m_MapContextToKey.TryGetValue(resourceContext, out var keys)) return;
        foreach (var (instance, key) in keys.ToArray()) loader.UnloadInstance(key, instance);
        keys.Clear();
    }
}

/// <summary>The unloader of a loader whose copies always go one by one.</summary>
public sealed class EmptyContextUnloader : IContextUnloader
{
    public bool AddToContext(Type resourceContext, Node instance, StringKeyEvaluator key) => true;
    public void RemoveObjectFromContexts(Node instance) { }
    public void ClearAllObjectsByContext(Type resourceContext, AssetLoader loader) =>
        Log.Error(null, "[ResourceManager/ContextUnloader] this is empty! So, I do nothing...");
}
