namespace Common.AssetBundleService;

/// <summary>Tells whether a bundle may go now.</summary>
public interface IUnloadOperation
{
    bool Check();
}

/// <summary>Unloads bundles by rules that their users give.</summary>
public sealed class AssetBundleUnloaderService(AssetBundleMainService assetBundleService)
{
    private readonly Dictionary<string, List<IUnloadOperation>> m_UnloadStrategies = [];

    public void AddUnloadStrategy(string bundleName, IUnloadOperation strategy)
    {
        if (!m_UnloadStrategies.TryGetValue(bundleName, out var strategies)) m_UnloadStrategies[bundleName] = strategies = [];
        strategies.Add(strategy);
    }

    public void RemoveUnloadStrategy(string bundleName, IUnloadOperation strategy) =>
        m_UnloadStrategies.GetValueOrDefault(bundleName)?.Remove(strategy);

    /// <summary>Unloads a bundle at once, whatever its rules say.</summary>
    public void Clear(string bundleName) => assetBundleService.UnloadBundle(bundleName);

    /// <summary>The names of the bundles that went, once for each rule that let them go.</summary>
    public List<string> UnloadBundlesByUsingStrategies()
    {
        var unloaded = new List<string>();
        foreach (var (bundleName, strategies) in m_UnloadStrategies)
        {
            if (!assetBundleService.Contains(bundleName)) continue;
            foreach (var _ in strategies.Where(strategy => strategy.Check()))
            {
                Clear(bundleName);
                unloaded.Add(bundleName);
            }
        }
        return unloaded;
    }
}
