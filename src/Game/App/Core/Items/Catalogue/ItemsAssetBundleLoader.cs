using System.Collections;
using System.Globalization;
using Common.ApplicationQuit.Signals;
using Common.AssetBundleService;
using Meta.AssetBundles.External;

namespace App.Core.Items;

/// <summary>Waits for the pictures of a catalogue. Progress goes from 0 to 1.</summary>
public sealed record ItemsAssetBundleConfig(string ItemType, ItemsDataController DataController, Action<string, string, float> UpdateLoadProgress,
    Action<string> OnLoaded);

/// <summary>Fetches the pictures of things, one group after the other. What failed holds up nobody: it is tried again, each time a little later.</summary>
[ComponentBean, InScene(SceneNames.Core)]
public sealed class ItemsAssetBundleLoader : Component
{
    private const int RetrySeconds = 30;

    [Inject] private AssetBundleController m_AssetBundleController = null!;
    [Inject] private IEventManager m_EventManager = null!;

    private readonly Dictionary<string, ItemsAssetBundleConfig> m_Configs = [];
    private readonly Queue<(string Type, string Group)> m_LoadQueue = [], m_Failed = [];
    private readonly Dictionary<string, SpriteAtlas> m_ItemIconAtlases = [];
    private TaskHandle? m_LoadRetryRoutine;
    private int m_LoadRetryCount = 1;

    /// <summary>Atlases by group.</summary>
    public IReadOnlyDictionary<string, SpriteAtlas> ItemIconAtlases => m_ItemIconAtlases;
    public bool IsLoading { get; private set; }

    public void AddItemTypeConfig(ItemsAssetBundleConfig config)
    {
        if (m_Configs.Count == 0)
        {
            m_EventManager.Subscribe<GetFocusSignal>(this, Retry);
            m_EventManager.Subscribe<LostFocusSignal>(this, () => StopTask(m_LoadRetryRoutine));
        }
        m_Configs.Add(config.ItemType, config);
    }

    /// <summary>Shipped pictures arrive within the call.</summary>
    public void EnqueueSpriteAtlas(string itemType, string itemGroup)
    {
        m_LoadQueue.Enqueue((itemType, itemGroup));
        TryLoadNext();
        Show(m_LoadQueue, GetProgressText(0));
    }

    private void TryLoadNext()
    {
        if (IsLoading) return;
        if (!m_LoadQueue.TryDequeue(out var next))
        {
            if (m_Failed.Count > 0) m_LoadRetryRoutine ??= StartTask(RetryLoad());
            return;
        }
        IsLoading = true;
        m_AssetBundleController.AddBundleToLoad(
            ItemsConstants.GetAssetBundleName(next.Type, next.Group),
            complete => OnServerSpriteAtlasLoaded(next.Type, next.Group, complete),
            download => OnServerSpriteAtlasProgress(next.Type, next.Group, download.Progress));
    }

    private void OnServerSpriteAtlasProgress(string type, string group, float progress) =>
        m_Configs[type].UpdateLoadProgress(group, GetProgressText(progress), progress);

    private void OnServerSpriteAtlasLoaded(string type, string group, BundleComplete complete)
    {
        IsLoading = false;
        var atlasName = ItemsConstants.GetItemsAtlasName(type, group);
        if (!complete.Result || complete.Bundle?.LoadAsset<SpriteAtlas>(atlasName) is not { } atlas)
        {
            Log.Error(null, "ItemsAssetBundleLoader - " + (complete.Result
                ? $"atlas is null - '{atlasName}'"
                : $"Failed to load server sprite atlas - '{complete.BundleName}'"));
            m_Failed.Enqueue((type, group));
        }
        else
        {
            m_LoadRetryCount = 1;
            m_ItemIconAtlases[group] = atlas;
            m_Configs[type].DataController.SetIcons(group, atlas);
            m_Configs[type].OnLoaded(group);
        }
        TryLoadNext();
    }

    // ---- trying again

    private IEnumerator RetryLoad()
    {
        for (var left = RetrySeconds * m_LoadRetryCount++; left > 0; left--)
        {
            Show(m_Failed, TranslationManager.Format("loading_content/wait_retry", "general", left));
            yield return Wait.Seconds(1);
        }
        m_LoadRetryRoutine = null;
        Retry();
    }

    /// <summary>Called by the timer and when the player comes back.</summary>
    private void Retry()
    {
        StopTask(m_LoadRetryRoutine);
        m_LoadRetryRoutine = null;
        Show(m_Failed, GetProgressText(0));
        while (m_Failed.TryDequeue(out var failed)) m_LoadQueue.Enqueue(failed);
        TryLoadNext();
    }

    private void Show(IEnumerable<(string Type, string Group)> groups, string text)
    {
        foreach (var (type, group) in groups) m_Configs[type].UpdateLoadProgress(group, text, 0);
    }

    private static string GetProgressText(float progress) => progress > 0.99f
        ? TranslationManager.TranslateRaw("loading", "general")
        : TranslationManager.Format("loading_content", "general", progress.ToString("P0", CultureInfo.InvariantCulture));
}
