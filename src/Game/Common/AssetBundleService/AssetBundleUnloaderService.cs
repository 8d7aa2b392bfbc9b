namespace Common.AssetBundleService;

/// Tells whether a bundle may go now.
public interface IUnloadOperation
{
    bool Check();
}

/// Unloads bundles by rules that their users give.
public sealed class AssetBundleUnloaderService(AssetBundleMainService assetBundleService)
{
    private readonly List<(string Bundle, IUnloadOperation Rule)> m_UnloadStrategies = [];

    public void AddUnloadStrategy(string bundleName, IUnloadOperation strategy) => m_UnloadStrategies.Add((bundleName, strategy));
    public void RemoveUnloadStrategy(string bundleName, IUnloadOperation strategy) => m_UnloadStrategies.Remove((bundleName, strategy));

    /// The names of the bundles that went.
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
