using System.Collections;
using Common.Internet;
using Common.Plugins;

namespace Common.AssetBundleService;

/// <summary>Delivers the bundles of a known manifest: those already loaded, shipped or cached at once, all others by download, one at a time.</summary>
public sealed class BundleLoadingService(ICoroutineRunner runner, Action<bool> onQueueEmpty)
{
    private readonly Dictionary<string, AssetBundle> m_LoadedBundles = [];
    private readonly AssetBundleCache m_AssetBundleCache = new();
    private readonly LoadingQueue m_LoadingQueue = new();
    private bool m_IsLoading;

    public bool Contains(string bundleName) => m_LoadedBundles.ContainsKey(bundleName);

    public bool IsBundleCachedAndHashMatches(AssetDto asset) =>
        m_AssetBundleCache.IsExistsInCacheAndHashMatches(asset.Name, BundleManifestData.ParseHash(asset.AssetFileHash));

    /// <summary>What needs no download is there before the call returns.</summary>
    public void AddBundleToLoad(AssetDto asset, string downloadType, Action<BundleComplete> completeCallback, Action<DownloadProgress>? onProgress)
    {
        var hash = BundleManifestData.ParseHash(asset.AssetFileHash);
        var bundle = m_LoadedBundles.GetValueOrDefault(asset.Name)
            ?? (downloadType == DownloadType.Streaming ? StreamingAssetsService.LoadBundleSync(asset.Name) : null)
            ?? m_AssetBundleCache.LoadBundleSync(hash, asset.Name);
        if (bundle != null)
        {
            m_LoadedBundles[asset.Name] = bundle;
            completeCallback(new BundleComplete(bundle, asset.Name, true));
            return;
        }
        Log.Info(null, $"[BundleLoadingService] start download: {AssetBundleConstants.ServerUrl}{asset.File}");
        m_LoadingQueue.Enqueue(asset.Name, AssetBundleConstants.ServerUrl + asset.File, hash, completeCallback, onProgress);
        if (!m_IsLoading) runner.StartCoroutine(Loading());
    }

    /// <summary>For a bundle that no manifest names: what ships with the game is there all the same.</summary>
    public BundleComplete LoadShipped(string name)
    {
        var bundle = m_LoadedBundles.GetValueOrDefault(name) ?? StreamingAssetsService.LoadBundleSync(name);
        if (bundle != null) m_LoadedBundles[name] = bundle;
        else Log.Error(null, $"can't find asset bundle with name: {name}");
        return new BundleComplete(bundle, name, bundle != null);
    }

    /// <summary>The cached file goes too: the next request downloads it again.</summary>
    public void UnloadBundle(string bundleName, UInt128 hash)
    {
        if (m_LoadedBundles.Remove(bundleName, out var bundle)) bundle.Unload();
        else Log.Error(null, "cant unload bundle, because it doesn't exist");
        m_AssetBundleCache.Remove(bundleName, hash);
    }

    public void UnloadAll()
    {
        foreach (var bundle in m_LoadedBundles.Values) bundle.Unload();
        m_LoadedBundles.Clear();
    }

    public void ClearAll()
    {
        UnloadAll();
        m_AssetBundleCache.Clear();
    }

    private IEnumerator Loading()
    {
        m_IsLoading = true;
        while (m_LoadingQueue.Peek() is { } current)
        {
            while (NoInternetController.NoInternet)
            {
                Log.Error(null, $"BundleLoadingService - no internet, bundle loading paused, retry after {AssetBundleConstants.NoInternetCooldown} seconds");
                yield return Wait.RealSeconds(AssetBundleConstants.NoInternetCooldown);
            }
            AssetBundle? bundle = null;
            yield return ContentLoader.Load(current.FullUrl, current.Key, file => Open(current, file.Data, out bundle), progress => Report(current, progress));
            Report(current, 1);
            bundle ??= FindShipped(current.Key);
            m_LoadingQueue.Dequeue();
            if (bundle != null) m_LoadedBundles[current.Key] = bundle;
            current.BundleComplete.Raise(new BundleComplete(bundle, current.Key, bundle != null));
        }
        m_IsLoading = false;
        onQueueEmpty(true);
    }

    private static AssetBundle? FindShipped(string name)
    {
        var bundle = StreamingAssetsService.LoadBundleSync(name);
        if (bundle != null) Log.Info(null, $"{name} error in download, but I found it in streaming");
        return bundle;
    }

    private static void Report(BundleLoadHolder holder, float progress) => holder.OnProgress.Raise(new DownloadProgress(progress, holder.Key));

    /// <summary>Tells what is wrong with the file. A good one is kept for later runs.</summary>
    private string Open(BundleLoadHolder wanted, byte[] archive, out AssetBundle? bundle)
    {
        try { bundle = new AssetBundle(wanted.Key, archive); }
        catch (InvalidDataException e)
        {
            bundle = null;
            return e.Message;
        }
        Log.Info(null, $"Successful download for [{wanted.Key}]");
        m_AssetBundleCache.Store(wanted.Key, wanted.Hash, archive);
        return "";
    }
}
