using System.Collections;
using Common.Internet;
using Common.Plugins;

namespace Common.AssetBundleService;

/// <summary>Delivers the bundles of a known manifest: those on this computer at once, all others by download, one at a time.</summary>
public sealed class BundleLoadingService(ICoroutineRunner runner)
{
    private readonly AssetBundleCollection m_AssetBundleCollection = new();
    private readonly AssetBundleCache m_AssetBundleCache = new();
    private readonly LoadingQueue m_LoadingQueue = new();
    private bool m_IsLoading;

    public Listeners<bool> AllBundleLoadingFromServerOnlyComplete { get; } = new();

    public bool Contains(string bundleName) => m_AssetBundleCollection.Contains(bundleName);

    public bool IsBundleCachedAndHashMatches(AssetDto asset) =>
        m_AssetBundleCache.IsExistsInCacheAndHashMatches(asset.Name, BundleManifestData.ParseHash(asset.AssetFileHash));

    /// <summary>What needs no download is delivered before the call returns.</summary>
    public void AddBundleToLoad(AssetDto asset, string downloadType, Action<BundleComplete>? completeCallback, Action<DownloadProgress>? onProgress)
    {
        var bundle = m_AssetBundleCollection.GetBundle(asset.Name).Object;
        if (bundle == null)
        {
            var (url, hash) = (AssetBundleConstants.ServerUrl + asset.File, BundleManifestData.ParseHash(asset.AssetFileHash));
            Log.Info(null, $"[BundleLoadingService] start download: {url}");
            bundle = FindHere(asset.Name, hash, downloadType);
            if (bundle == null)
            {
                Log.Info(null, $"BundleLoadingService{asset.Name} added to loading");
                m_LoadingQueue.Enqueue(asset.Name, url, hash, completeCallback, onProgress);
                if (!m_IsLoading) runner.StartCoroutine(Loading());
                return;
            }
            m_AssetBundleCollection.AddBundle(bundle);
        }
        completeCallback?.Invoke(new BundleComplete(bundle, asset.Name, true));
    }

    private AssetBundle? FindHere(string name, UInt128 hash, string downloadType)
    {
        if (downloadType == DownloadType.Streaming && StreamingAssetsService.LoadBundleSync(name) is { } shipped)
        {
            Log.Info(null, $"BundleLoadingService{name} found in streaming by download type");
            return shipped;
        }
        var cached = m_AssetBundleCache.LoadBundleSync(hash, name);
        if (cached != null) Log.Info(null, $"BundleLoadingService{name} found in cache");
        return cached;
    }

    /// <summary>The cached file goes too: the next request downloads it again.</summary>
    public void UnloadBundle(string bundleName, UInt128 hash)
    {
        m_AssetBundleCollection.UnloadBundle(bundleName);
        if (m_AssetBundleCache.Remove(bundleName, hash)) Log.Info(null, $"Bundle удален [{bundleName}]");
    }

    public void UnloadAll() => m_AssetBundleCollection.UnloadAll();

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
            if (bundle == null && StreamingAssetsService.LoadBundleSync(current.Key) is { } shipped)
            {
                Log.Info(null, $"{current.Key} error in download, but I found it in streaming");
                bundle = shipped;
            }
            if (bundle != null) m_AssetBundleCollection.AddBundle(bundle);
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
