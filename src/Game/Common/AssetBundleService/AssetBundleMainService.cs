using System.Collections;
using Common.Platform;
using Common.Plugins;

namespace Common.AssetBundleService;

/// <summary>Fetches the manifests once a run and delivers bundles. What has to be downloaded waits for them. All of it ends with the runner.</summary>
public sealed class AssetBundleMainService(bool isTesting, ICoroutineRunner runner)
{
    private readonly List<(string Name, Action<BundleComplete>? OnComplete, Action<DownloadProgress>? OnProgress)> m_WaitingBundlesList = [];
    private readonly ManifestLoader<VersionManifestDto> m_VersionManifestLoader = new("VersionManifest.json");
    private readonly ManifestLoader<BundleManifestDto> m_BundleManifestLoader = new("BundleManifest.json");
    private readonly BundleLoadingService m_BundleLoadingService = new(runner);
    private BundleManifestData? m_BundleManifestData;
    private bool m_IsAlreadyLoadingManifest;

    /// <summary>After the last download that was waited for.</summary>
    public Listeners<bool> AllBundleLoadingFromServerOnlyComplete => m_BundleLoadingService.AllBundleLoadingFromServerOnlyComplete;

    // What is known before the server has answered.
    private BundleManifestData LastManifest => field ??= new BundleManifestData(m_BundleManifestLoader.LoadCopy() ?? []);
    private VersionManifestDto VersionManifest { get => field ??= m_VersionManifestLoader.LoadCopy() ?? new VersionManifestDto(); set; }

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
            AddBundleToDownloadInternal(m_BundleManifestData, name, onComplete, onProgress);
            return;
        }
        // A bundle that is on this computer waits for no server; a newer version may come later.
        var here = m_BundleLoadingService.FindHere(name, LastManifest.GetAssetBundleHash(name), VersionManifest.DownloadTypeOf(name));
        m_WaitingBundlesList.Add(here == null ? (name, onComplete, onProgress) : (name, null, null));
        DownloadVersionManifest();
        if (here != null) onComplete?.Invoke(new BundleComplete(here, name, true));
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
    public void ClearAll() => m_BundleLoadingService.ClearAll();

    private IEnumerator LoadManifests()
    {
        VersionManifestDto? version = null;
        BundleManifestDto? bundles = null;
        yield return m_VersionManifestLoader.Load(Address(AssetBundleConstants.ManifestApi, AppInfo.Version), isTesting, x => version = x);
        if (version != null)
        {
            Log.Info(null, $"[AssetBundleMainService] version manifest download complete! Version is: {version.Version}");
            yield return m_BundleManifestLoader.Load(Address(AssetBundleConstants.BundleApi, version.Version), isTesting, x => bundles = x);
        }

        m_IsAlreadyLoadingManifest = false;
        if (version != null && bundles != null)
        {
            VersionManifest = version;
            m_BundleManifestData = new BundleManifestData(bundles);
        }
        else Log.Error(null, "[AssetBundleMainService] error in reading from streaming path, so cancel operation");
        AnswerWhoWaited();
    }

    private void AnswerWhoWaited()
    {
        // A callback may ask for the next bundle at once.
        var waiting = m_WaitingBundlesList.ToArray();
        m_WaitingBundlesList.Clear();
        foreach (var (name, onComplete, onProgress) in waiting)
            try
            {
                AddBundleToDownloadInternal(m_BundleManifestData, name, onComplete, onProgress);
            }
            catch (Exception e) { Log.Exception(onComplete?.Target, e, $"bundle {name}"); }
    }

    private void AddBundleToDownloadInternal(
        BundleManifestData? manifest, string name, Action<BundleComplete>? onComplete, Action<DownloadProgress>? onProgress)
    {
        if (manifest?.Find(name) is { } asset)
            m_BundleLoadingService.AddBundleToLoad(asset, VersionManifest.DownloadTypeOf(name), onComplete, onProgress);
        else if (m_BundleLoadingService.FindHere(name, UInt128.Zero, DownloadType.Streaming) is { } bundle)
            onComplete?.Invoke(new BundleComplete(bundle, name, true));
        else
        {
            Log.Error(null, $"can't find asset bundle with name: {name}");
            onComplete?.Invoke(new BundleComplete(null, name, false));
        }
    }

    private static string Address(string api, string version) =>
        $"{AssetBundleConstants.ServerUrl}/{api}/{AppInfo.Identifier}/{PlatformHelper.GetPlatformName()}/{version}";
}
