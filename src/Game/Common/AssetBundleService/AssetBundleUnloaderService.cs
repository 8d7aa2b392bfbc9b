namespace Common.AssetBundleService;

/// <summary>Tells whether a bundle may go now.</summary>
public interface IUnloadOperation
{
    bool Check();
}

/// <summary>Unloads bundles by rules that their users give.</summary>
public sealed class AssetBundleUnloaderService(AssetBundleMainService assetBundleService)
{
    private readonly List<(string Bundle, IUnloadOperation Rule)> m_UnloadStrategies = [];

    public void AddUnloadStrategy(string bundleName, IUnloadOperation strategy) => m_UnloadStrategies.Add((bundleName, strategy));
    public void RemoveUnloadStrategy(string bundleName, IUnloadOperation strategy) => m_UnloadStrategies.Remove((bundleName, strategy));

    /// <summary>The names of the bundles that went.</summary>
    public List<string> UnloadBundlesByUsingStrategies()
    {
        var unloaded = new List<string>();
        foreach (var (bundle, rule) in m_UnloadStrategies)
        {
            if (!assetBundleService.Contains(bundle) || !rule.Check()) continue;
            assetBundleService.UnloadBundle(bundle);
            unloaded.Add(bundle);
        }
        return unloaded;
    }
}
