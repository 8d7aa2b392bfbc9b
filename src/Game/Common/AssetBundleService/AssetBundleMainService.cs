using System.Collections;
using Common.Platform;
using Common.Plugins;

namespace Common.AssetBundleService;

/// <summary>A request that was made before the bundles were known.</summary>
public sealed record WaitingBundles(string Name, Action<BundleComplete>? CompleteCallback, Action<DownloadProgress>? ProgressCallback);

/// <summary>Fetches the manifests once a run, then delivers bundles. Whoever asks earlier waits for them. All of it ends with the runner.</summary>
public sealed class AssetBundleMainService(bool isTesting, ICoroutineRunner runner)
{
    private readonly List<WaitingBundles> m_WaitingBundlesList = [];
    private readonly VersionManifestLoader m_VersionManifestLoader = new();
    private readonly BundleManifestLoader m_BundleManifestLoader = new();
    private readonly BundleLoadingService m_AssetBundleLoadingService = new(runner);
    private VersionManifestDto m_VersionManifestData = new();
    private BundleManifestData? m_BundleManifestData;
    private bool m_IsAlreadyLoadingManifest;

    /// <summary>Raised after the last download that was waited for.</summary>
    public Listeners<bool> AllBundleLoadingFromServerOnlyComplete => m_AssetBundleLoadingService.AllBundleLoadingFromServerOnlyComplete;

    public void DownloadVersionManifest()
    {
        if (m_IsAlreadyLoadingManifest) return;
        m_IsAlreadyLoadingManifest = true;
        runner.StartCoroutine(LoadManifests());
    }

    public void AddBundleToDownload(string name, Action<BundleComplete>? onComplete, Action<DownloadProgress>? onProgress)
    {
        if (m_BundleManifestData != null)
        {
            AddBundleToDownloadInternal(name, onComplete, onProgress);
            return;
        }
        m_WaitingBundlesList.Add(new WaitingBundles(name, onComplete, onProgress));
        DownloadVersionManifest();
    }

    public bool IsBundleCachedAndHashMatches(string name) =>
        m_BundleManifestData?.Find(name) is { } asset && m_AssetBundleLoadingService.IsBundleCachedAndHashMatches(asset);

    public bool Contains(string bundleName) => m_AssetBundleLoadingService.Contains(bundleName);

    public void UnloadBundle(string bundleName)
    {
        if (m_BundleManifestData == null) Log.Error(null, "Load bundle manifest firstly");
        else m_AssetBundleLoadingService.UnloadBundle(bundleName, m_BundleManifestData.GetAssetBundleHash(bundleName));
    }

    public void UnloadAll() => m_AssetBundleLoadingService.UnloadAll();

    public void ClearAll()
    {
        if (m_BundleManifestData != null) m_AssetBundleLoadingService.ClearAll();
    }

    private IEnumerator LoadManifests()
    {
        VersionManifestDto? version = null;
        BundleManifestDto? bundles = null;
        yield return m_VersionManifestLoader.DownloadManifest(AppInfo.Version, isTesting, x => version = OnDownloadVersionManifest(x));
        if (version != null)
        {
            OnVersionManifestDataLoaded(version);
            yield return m_BundleManifestLoader.DownloadManifest(version.Version, isTesting, x => bundles = OnDownloadManifest(x));
        }

        m_IsAlreadyLoadingManifest = false;
        if (bundles != null) m_BundleManifestData = new BundleManifestData(bundles);
        else Log.Error(null, "[AssetBundleMainService] error in reading from streaming path, so cancel operation");
        CompleteAllWaitingBundles();
    }

    private VersionManifestDto? OnDownloadVersionManifest(VersionManifestDto? answer)
    {
        if (answer == null) return ReadCopy(m_VersionManifestLoader, "read from save", "found version manifest in streaming");
        Log.Info(null, "version manifest complete");
        return answer;
    }

    private void OnVersionManifestDataLoaded(VersionManifestDto manifest)
    {
        m_VersionManifestData = manifest;
        Log.Info(null, $"[AssetBundleMainService] version manifest download complete! Version is: {manifest.Version}");
    }

    private BundleManifestDto? OnDownloadManifest(BundleManifestDto? answer)
    {
        if (answer == null) return ReadCopy(m_BundleManifestLoader, "reading from save path", "found manifest in streaming");
        Log.Info(null, "[AssetBundleMainService] bundle manifest complete");
        return answer;
    }

    private static T? ReadCopy<T>(ManifestLoader<T> loader, string saved, string shipped) where T : class
    {
        Log.Error(null, "[AssetBundleMainService] error in download manifest");
        if (loader.ReadSaved() is { } copy)
        {
            Log.Info(null, $"[AssetBundleMainService] {saved}");
            return copy;
        }
        Log.Error(null, "[AssetBundleMainService] error in reading from save path");
        var found = loader.ReadShipped();
        if (found != null) Log.Info(null, shipped);
        return found;
    }

    private void CompleteAllWaitingBundles()
    {
        // A callback may ask for the next bundle at once.
        var waiting = m_WaitingBundlesList.ToArray();
        m_WaitingBundlesList.Clear();
        foreach (var (name, onComplete, onProgress) in waiting)
            try
            {
                if (m_BundleManifestData != null) AddBundleToDownloadInternal(name, onComplete, onProgress);
                else onComplete?.Invoke(new BundleComplete(null, name, false));
            }
            catch (Exception e) { Log.Exception(onComplete?.Target, e, $"bundle {name}"); }
    }

    private void AddBundleToDownloadInternal(string name, Action<BundleComplete>? onComplete, Action<DownloadProgress>? onProgress)
    {
        if (m_BundleManifestData?.Find(name) is { } asset)
        {
            m_AssetBundleLoadingService.AddBundleToLoad(asset, m_VersionManifestData.DownloadTypeOf(name), onComplete, onProgress);
            return;
        }
        Log.Error(null, $"can't find asset bundle with name: {name}");
        onComplete?.Invoke(new BundleComplete(null, name, false));
    }
}
