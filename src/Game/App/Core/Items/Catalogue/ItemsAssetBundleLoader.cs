using System.Collections;
using System.Globalization;
using Common.ApplicationQuit.Signals;
using Common.AssetBundleService;
using Meta.AssetBundles.External;

namespace App.Core.Items;

/// Who waits for the pictures of a catalogue. Progress goes from 0 to 1.
public sealed record ItemsAssetBundleConfig(string ItemType, ItemsDataController DataController, Action<string, string, float> UpdateLoadProgress, Action<string> OnLoaded);

/// Fetches the pictures of things, one group after the other. What failed is tried again, each time a little later.
[ComponentBean, InScene(SceneNames.Core)]
public sealed class ItemsAssetBundleLoader : Component
{
    private const int RetrySeconds = 30;

    [Inject] private AssetBundleController m_AssetBundleController = null!;
    [Inject] private IEventManager m_EventManager = null!;

    private readonly Dictionary<string, ItemsAssetBundleConfig> m_Configs = [];
    private readonly Queue<(string Type, string Group)> m_LoadQueue = [];
    private readonly Dictionary<string, SpriteAtlas> m_ItemIconAtlases = [];
    private TaskHandle? m_LoadRetryRoutine;
    private double m_NextLoadTime;
    private int m_LoadRetryCount = 1;

    /// By group.
    public IReadOnlyDictionary<string, SpriteAtlas> ItemIconAtlases => m_ItemIconAtlases;
    public bool IsLoading { get; private set; }

    private double Now => Runtime.Host.UtcNow.ToUnixTimeMilliseconds() / 1000.0;

    public void AddItemTypeConfig(ItemsAssetBundleConfig config)
    {
        if (m_Configs.Count == 0)
        {
            m_EventManager.Subscribe<GetFocusSignal>(this, StartRetrying);
            m_EventManager.Subscribe<LostFocusSignal>(this, () => StopTask(m_LoadRetryRoutine));
        }
        m_Configs.Add(config.ItemType, config);
    }

    /// Shipped pictures arrive within the call.
    public void EnqueueSpriteAtlas(string itemType, string itemGroup)
    {
        m_LoadQueue.Enqueue((itemType, itemGroup));
        TryLoadNext();
        if (m_LoadQueue.Count == 0) return;
        ShowWaiting(GetProgressText(0));
        if (m_LoadRetryRoutine == null) StartRetrying();
    }

    private void TryLoadNext()
    {
        if (IsLoading || !m_LoadQueue.TryPeek(out var next)) return;
        IsLoading = true;
        m_AssetBundleController.AddBundleToLoad(ItemsConstants.GetAssetBundleName(next.Type, next.Group), complete => OnLoaded(next.Type, next.Group, complete),
            download => m_Configs[next.Type].UpdateLoadProgress(next.Group, GetProgressText(download.Progress), download.Progress));
    }

    private void OnLoaded(string type, string group, BundleComplete complete)
    {
        IsLoading = false;
        var atlasName = ItemsConstants.GetItemsAtlasName(type, group);
        if (!complete.Result || complete.Bundle?.LoadAsset<SpriteAtlas>(atlasName) is not { } atlas)
        {
            Log.Error(null, $"ItemsAssetBundleLoader - Failed to load server sprite atlas - '{complete.BundleName}'");
            return;
        }
        m_LoadRetryCount = 1;
        m_LoadQueue.Dequeue();
        m_ItemIconAtlases[group] = atlas;
        m_Configs[type].DataController.SetIcons(group, atlas);
        m_Configs[type].OnLoaded(group);
        TryLoadNext();
    }

    // ---- trying again

    private void StartRetrying()
    {
        StopTask(m_LoadRetryRoutine);
        m_LoadRetryRoutine = m_LoadQueue.Count > 0 ? StartTask(RetryLoad()) : null;
    }

    private IEnumerator RetryLoad()
    {
        m_NextLoadTime = Now + m_LoadRetryCount * RetrySeconds;
        while (m_LoadQueue.Count > 0)
        {
            yield return Wait.Seconds(1);
            if (IsLoading)
            {
                m_NextLoadTime = Now + m_LoadRetryCount * RetrySeconds;
                continue;
            }
            var left = (int)Math.Ceiling(m_NextLoadTime - Now);
            if (left > 0) ShowWaiting(TranslationManager.Format("loading_content/wait_retry", "general", left));
            else
            {
                m_NextLoadTime = Now + ++m_LoadRetryCount * RetrySeconds;
                TryLoadNext();
            }
        }
        m_LoadRetryRoutine = null;
    }

    private void ShowWaiting(string text)
    {
        foreach (var (type, group) in m_LoadQueue) m_Configs[type].UpdateLoadProgress(group, text, 0);
    }

    private static string GetProgressText(float progress) =>
        string.Format(TranslationManager.TranslateRaw("loading_content", "general"), progress.ToString("P0", CultureInfo.InvariantCulture));
}
