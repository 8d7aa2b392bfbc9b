namespace ResourceManager;

/// <summary>Live copies of templates, and who lets them go.</summary>
public sealed partial class AssetLoader
{
    private readonly Dictionary<StringKeyEvaluator, HashSet<Node>> m_InstantiateObjects = [];

    /// <summary>
    /// A new copy of the template under `parent`, or at the root of the scene. `T` must stand on its root object.
    /// An instance lives until it is unloaded, or until its context is: the scene, when none is named.
    /// </summary>
    public T? InstantiateSync<T>(StringKeyEvaluator key, Node? parent = null, Type? context = null) where T : class
    {
        var template = LoadSync<Template>(key);
        if (!template.IsExist)
        {
            Log.Error(null, m_CachedAssets.ContainsKey(key)
                ? "I think you want instantiate Sprite/TextAsset object or something like that"
                : $"[ResourceManager] asset with id: {key} is not loaded. And cannot be loaded.");
            return null;
        }
        var instance = CreateObjectClone(key, template.Object, context ?? typeof(SceneResourceContext), parent);
        if (instance.Get<T>() is { } component) return component;
        Log.Error(null, $"[ResourceManager] error with load asset with id: {key}");
        return null;
    }

    public void UnloadInstance(StringKeyEvaluator key, Component? component) => UnloadInstance(key, component.Alive() ? component.Node : null);

    /// <summary>Destroys the copy. With its last copy the asset may go too.</summary>
    public void UnloadInstance(StringKeyEvaluator key, Node? instance)
    {
        if (m_InstantiateObjects.TryGetValue(key, out var instances))
        {
            if (!instance.Alive())
            {
                // A destroyed object leaves no trace behind.
                instances.RemoveWhere(node => !node.Alive());
                Log.Error(null,
                    "[ResourceManager] I cant let you unload objects without reference. If u want unload resource, u must call UnloadResourceImmediate(assetId)");
                return;
            }
            if (!instances.Remove(instance))
            {
                Log.Error(null, "[ResourceManager] This object cannot be unload cause it is not exists in cache");
                return;
            }
            contextUnloader.RemoveObjectFromContexts(instance);
            destroyStrategy.Destroy(instance);
            if (instances.Count > 0) return;
            if (!m_CachedAssets.ContainsKey(key))
            {
                Log.Error(null, "[ResourceManager] consistency error: instantiate objects exists but cached is not");
                return;
            }
        }
        UnloadAsset(key);
    }

    /// <summary>Destroys every copy made in that context.</summary>
    public void ClearAllObjectsByContext(Type resourceContext) => contextUnloader.ClearAllObjectsByContext(resourceContext, this);

    private Node CreateObjectClone(StringKeyEvaluator key, Template template, Type context, Node? parent)
    {
        var instance = template.Clone(parent);
        SetOptions(key, context, instance);
        return instance;
    }

    private void SetOptions(StringKeyEvaluator key, Type context, Node instance)
    {
        if (!m_InstantiateObjects.TryGetValue(key, out var instances)) m_InstantiateObjects[key] = instances = [];
        instances.Add(instance);
        if (m_CachedAssets.TryGetValue(key, out var holder)) holder.MarkToUnload = false;
        if (!contextUnloader.AddToContext(context, instance, key))
            Log.Error(null, "[ResourceManager] this is strange, new instantiate object already exist in context map");
    }
}
