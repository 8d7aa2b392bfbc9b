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
    private readonly ManifestLoader<VersionManifestDto> m_VersionManifestLoader = new("VersionManifest.json");
    private readonly ManifestLoader<BundleManifestDto> m_BundleManifestLoader = new("BundleManifest.json");
    private readonly BundleLoadingService m_BundleLoadingService = new(runner);
    private VersionManifestDto m_VersionManifestData = new();
    private BundleManifestData? m_BundleManifestData;
    private bool m_IsAlreadyLoadingManifest;

    /// <summary>Raised after the last download that was waited for.</summary>
    public Listeners<bool> AllBundleLoadingFromServerOnlyComplete => m_BundleLoadingService.AllBundleLoadingFromServerOnlyComplete;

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
        m_BundleManifestData?.Find(name) is { } asset && m_BundleLoadingService.IsBundleCachedAndHashMatches(asset);

    public bool Contains(string bundleName) => m_BundleLoadingService.Contains(bundleName);

    public void UnloadBundle(string bundleName)
    {
        if (m_BundleManifestData == null) Log.Error(null, "Load bundle manifest firstly");
        else m_BundleLoadingService.UnloadBundle(bundleName, m_BundleManifestData.GetAssetBundleHash(bundleName));
    }

    public void UnloadAll() => m_BundleLoadingService.UnloadAll();

    public void ClearAll()
    {
        if (m_BundleManifestData != null) m_BundleLoadingService.ClearAll();
    }

    private IEnumerator LoadManifests()
    {
        VersionManifestDto? version = null;
        BundleManifestDto? bundles = null;
        yield return m_VersionManifestLoader.Download(Address(AssetBundleConstants.ManifestApi, AppInfo.Version), isTesting, x => version = x);
        if (version != null) Log.Info(null, "version manifest complete");
        else version = ReadCopy(m_VersionManifestLoader, "read from save", "found version manifest in streaming");
        if (version != null)
        {
            Log.Info(null, $"[AssetBundleMainService] version manifest download complete! Version is: {version.Version}");
            yield return m_BundleManifestLoader.Download(Address(AssetBundleConstants.BundleApi, version.Version), isTesting, x => bundles = x);
            if (bundles != null) Log.Info(null, "[AssetBundleMainService] bundle manifest complete");
            else bundles = ReadCopy(m_BundleManifestLoader, "reading from save path", "found manifest in streaming");
        }

        m_IsAlreadyLoadingManifest = false;
        if (version != null && bundles != null) (m_VersionManifestData, m_BundleManifestData) = (version, new BundleManifestData(bundles));
        else Log.Error(null, "[AssetBundleMainService] error in reading from streaming path, so cancel operation");
        AnswerWhoWaited();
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

    private void AnswerWhoWaited()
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
            m_BundleLoadingService.AddBundleToLoad(asset, m_VersionManifestData.DownloadTypeOf(name), onComplete, onProgress);
            return;
        }
        Log.Error(null, $"can't find asset bundle with name: {name}");
        onComplete?.Invoke(new BundleComplete(null, name, false));
    }

    private static string Address(string api, string version) =>
        $"{AssetBundleConstants.ServerUrl}/{api}/{AppInfo.Identifier}/{PlatformHelper.GetPlatformName()}/{version}";
}
