using System.Collections;
using Common.Internet;
using Common.Plugins;

namespace Common.AssetBundleService;

/// <summary>Delivers the bundles of a known manifest: those on this computer at once, all others by download, one at a time.</summary>
public sealed class BundleLoadingService(ICoroutineRunner runner)
{
    /// <summary>Each with the hash of its version.</summary>
    private readonly Dictionary<string, (AssetBundle Bundle, UInt128 Hash)> m_LoadedBundles = [];
    private readonly Lazy<BundleManifestData> m_ShippedManifest = new(StreamingAssetsService.LoadManifest);
    private readonly AssetBundleCache m_AssetBundleCache = new();
    private readonly LoadingQueue m_LoadingQueue = new();
    private bool m_IsLoading;

    public Listeners<bool> AllBundleLoadingFromServerOnlyComplete { get; } = new();

    public bool Contains(string bundleName) => m_LoadedBundles.ContainsKey(bundleName);

    public bool IsBundleCachedAndHashMatches(AssetDto asset) =>
        m_AssetBundleCache.IsExistsInCacheAndHashMatches(asset.Name, BundleManifestData.ParseHash(asset.AssetFileHash));

    /// <summary>
    /// A bundle that is on this computer is delivered before the call returns; a newer version of it is fetched for the next time.
    /// </summary>
    public void AddBundleToLoad(AssetDto asset, string downloadType, Action<BundleComplete>? completeCallback, Action<DownloadProgress>? onProgress)
    {
        var hash = BundleManifestData.ParseHash(asset.AssetFileHash);
        var bundle = FindHere(asset.Name, hash, downloadType);
        if (bundle == null || downloadType != DownloadType.Streaming && m_LoadedBundles[asset.Name].Hash != hash)
        {
            Log.Info(null, $"[BundleLoadingService] start download: {AssetBundleConstants.ServerUrl}{asset.File}");
            var (whoWaits, whoWatches) = bundle == null ? (completeCallback, onProgress) : (null, null);
            m_LoadingQueue.Enqueue(asset.Name, AssetBundleConstants.ServerUrl + asset.File, hash, whoWaits, whoWatches);
            if (!m_IsLoading) runner.StartCoroutine(Loading());
        }
        if (bundle != null) completeCallback?.Invoke(new BundleComplete(bundle, asset.Name, true));
    }

    /// <summary>
    /// The version of that hash if it was downloaded before, else the one that ships with the game, if any does.
    /// Of a bundle that streams, the shipped one comes first.
    /// </summary>
    public AssetBundle? FindHere(string name, UInt128 hash, string downloadType)
    {
        if (m_LoadedBundles.TryGetValue(name, out var loaded)) return loaded.Bundle;
        return downloadType == DownloadType.Streaming
            ? FindShipped(name) ?? FindInCache(name, hash)
            : FindInCache(name, hash) ?? FindShipped(name);
    }

    private AssetBundle? FindInCache(string name, UInt128 hash) => Keep(name, m_AssetBundleCache.LoadBundleSync(hash, name), hash, "cache");

    private AssetBundle? FindShipped(string name) =>
        Keep(name, StreamingAssetsService.LoadBundleSync(name), m_ShippedManifest.Value.GetAssetBundleHash(name), "streaming");

    private AssetBundle? Keep(string name, AssetBundle? bundle, UInt128 hash, string where)
    {
        if (bundle == null) return null;
        Log.Info(null, $"[BundleLoadingService] {name} found in {where}");
        m_LoadedBundles[name] = (bundle, hash);
        return bundle;
    }

    /// <summary>The cached file goes too: the next request downloads it again.</summary>
    public void UnloadBundle(string bundleName, UInt128 hash)
    {
        if (m_LoadedBundles.Remove(bundleName, out var loaded)) loaded.Bundle.Unload();
        else Log.Error(null, "cant unload bundle, because it doesn't exist");
        if (m_AssetBundleCache.Remove(bundleName, hash)) Log.Info(null, $"Bundle удален [{bundleName}]");
    }

    public void UnloadAll()
    {
        foreach (var (bundle, _) in m_LoadedBundles.Values) bundle.Unload();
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
            m_LoadingQueue.Dequeue();
            // A bundle that could not be renewed is not tried again in this run.
            bundle ??= m_LoadedBundles.GetValueOrDefault(current.Key).Bundle;
            if (bundle != null) m_LoadedBundles[current.Key] = (bundle, current.Hash);
            current.BundleComplete.Raise(new BundleComplete(bundle, current.Key, bundle != null));
        }
        m_IsLoading = false;
        AllBundleLoadingFromServerOnlyComplete.Raise(true);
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
