namespace Common.AssetBundleService;

/// <summary>The bundles that are open, by name.</summary>
internal sealed class AssetBundleCollection
{
    private readonly Dictionary<string, AssetBundle> m_LoadedBundlesCollection = [];

    public bool Contains(string bundleName) => m_LoadedBundlesCollection.ContainsKey(bundleName);
    public Result<AssetBundle> GetBundle(string bundleName) => new(m_LoadedBundlesCollection.GetValueOrDefault(bundleName), Contains(bundleName));

    public void AddBundle(AssetBundle bundle)
    {
        m_LoadedBundlesCollection[bundle.Name] = bundle;
        Log.Info(null, $"add to collection: {bundle.Name}");
    }

    public void UnloadBundle(string bundleName)
    {
        if (m_LoadedBundlesCollection.Remove(bundleName, out var bundle)) bundle.Unload();
        else Log.Error(null, "cant unload bundle, because it doesn't exist");
    }

    public void UnloadAll()
    {
        foreach (var bundle in m_LoadedBundlesCollection.Values) bundle.Unload();
        m_LoadedBundlesCollection.Clear();
    }
}
