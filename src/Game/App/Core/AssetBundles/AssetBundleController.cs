using System.Collections;
using App.Core.AssetBundles.Data;
using Common.AssetBundleService;
using Common.Plugins;

namespace Meta.AssetBundles.External;

/// <summary>Raised after a bundle has arrived that was asked for without a callback; the payload is its name.</summary>
public sealed class BundleDownloadSignal : ISignal<string>;

/// <summary>What developers may do with the bundles.</summary>
public interface ICheatAssetBundlesFacade
{
    bool IsTestModeEnabled();
    void SetAssetBundleMode(bool isTestModeEnabled);
    void UnloadAll();
    void ClearAll();
}

/// <summary>The game's one entry to downloadable bundles.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartResourcesLoadPhase), 0), IgnoreOtherStages]
public sealed class AssetBundleController : Component, IControlEntity, ICoroutineRunner, ICheatAssetBundlesFacade
{
    /// <summary>Where the project keeps what goes into a bundle.</summary>
    private const string DefaultAssetsFolder = "assets/editor default resources/assetbundles/content/";

    private readonly Dictionary<string, AssetBundle> m_AssetBundles = [];
    private readonly HashSet<string> m_RequiredBundles = [];
    private AssetBundleMainService m_AssetBundleMainService = null!;
    private AssetBundleUnloaderService m_AssetBundleUnloaderService = null!;

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IDataManager m_DataManager = null!;
    private AssetBundleData m_Data = null!;

    /// <summary>The bundles that the start-up waits for; there are none.</summary>
    public bool IsRequiredBundlesLoaded() => m_RequiredBundles.Count == 0;

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<AssetBundleData>();
        Node.SurviveSceneLoads();
        m_AssetBundleMainService = new AssetBundleMainService(m_Data.IsTestModeEnabled, this);
        m_AssetBundleMainService.AllBundleLoadingFromServerOnlyComplete.Add(OnAllBundleLoadingFromServerOnlyComplete);
        m_AssetBundleUnloaderService = new AssetBundleUnloaderService(m_AssetBundleMainService);
        m_AssetBundleMainService.DownloadVersionManifest();
        return OperationStatus.Done;
    }

    /// <summary>A bundle that was asked for without a callback.</summary>
    public Result<AssetBundle> GetBundle(string bundleName) => new(m_AssetBundles.GetValueOrDefault(bundleName), m_AssetBundles.ContainsKey(bundleName));

    public bool IsBundleCachedAndHashMatches(string bundleName) => m_AssetBundleMainService.IsBundleCachedAndHashMatches(bundleName);

    public void AddBundleToLoad(string name) => AddBundleToLoad(name, OnBundleLoadComplete);

    /// <summary>Calls back within the call when nothing has to be downloaded.</summary>
    public void AddBundleToLoad(string name, Action<BundleComplete> onComplete, Action<DownloadProgress>? onProgress = null) =>
        m_AssetBundleMainService.AddBundleToDownload(name, onComplete, onProgress);

    /// <summary>Empty when the bundle holds no such text.</summary>
    public static string LoadJsonTextFromBundle(AssetBundle assetBundle, string roomName, string jsonName)
    {
        if (assetBundle.LoadAsset<TextAsset>(PathOf(roomName, jsonName)) is { } asset) return asset.Text;
        Log.Error(null, "[AssetBundleController] In method LoadJsonTextFromBundle, cant load json from bundle.");
        return "";
    }

    public static Result<Sprite> LoadSpriteFromBundle(AssetBundle assetBundle, string roomName, string spriteName)
    {
        var sprite = assetBundle.LoadAsset<Sprite>(PathOf(roomName, spriteName));
        if (sprite == null) Log.Error(null, "[AssetBundleController] In method LoadSpriteFromBundle, cant load sprite from bundle.");
        return new Result<Sprite>(sprite, sprite != null);
    }

    private static string PathOf(string roomName, string assetName) => $"{DefaultAssetsFolder}{roomName}/{assetName}";

    public void AddUnloadStrategy(string bundleName, IUnloadOperation unloadOperation) =>
        m_AssetBundleUnloaderService.AddUnloadStrategy(bundleName, unloadOperation);
    public List<string> UnloadBundlesByUsingStrategies() => m_AssetBundleUnloaderService.UnloadBundlesByUsingStrategies();

    public bool IsTestModeEnabled() => m_Data.IsTestModeEnabled;
    public void SetAssetBundleMode(bool isTestModeEnabled) => m_Data.IsTestModeEnabled = isTestModeEnabled;
    public void UnloadAll() => m_AssetBundleMainService.UnloadAll();
    public void ClearAll() => m_AssetBundleMainService.ClearAll();

    TaskHandle ICoroutineRunner.StartCoroutine(IEnumerator routine) => StartTask(routine);
    void ICoroutineRunner.StopCoroutine(TaskHandle? handle) => StopTask(handle);

    private void OnAllBundleLoadingFromServerOnlyComplete(bool result) => Log.Info(null, $"Completed! {result}");

    /// <summary>Answers for a bundle that the start-up may wait for.</summary>
    public void OnCurrentBundleComplete(BundleComplete bundleComplete)
    {
        if (!m_RequiredBundles.Remove(bundleComplete.BundleName))
            Log.Info(null, $"bundle with name {bundleComplete.BundleName} was loaded but not required, so we may be still in waiting");
        OnBundleLoadComplete(bundleComplete);
    }

    private void OnBundleLoadComplete(BundleComplete bundleComplete)
    {
        if (bundleComplete.Bundle is { } bundle)
        {
            m_AssetBundles.TryAdd(bundle.Name, bundle);
            Log.Info(null, $"Complete load bundle {bundle.Name}.");
            m_EventManager.TriggerEvent<BundleDownloadSignal, string>(bundle.Name);
            return;
        }
        if (string.IsNullOrEmpty(bundleComplete.BundleName)) Log.Error(null, "bundle with null name failed");
        else m_RequiredBundles.Remove(bundleComplete.BundleName);
        Log.Error(null, "Show no Internet window!");
    }
}
