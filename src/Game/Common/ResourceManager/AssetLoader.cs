using System.Collections;
using ResourceManager.LoadingQueue;

namespace ResourceManager;

/// <summary>The one service through which the game obtains its assets. Each is loaded once and kept until nobody needs it.</summary>
public sealed partial class AssetLoader(
    IDestroyStrategy destroyStrategy, IUnloadStrategy unloadStrategy, IContextUnloader contextUnloader, AssetCatalog? catalog = null)
{
    private readonly AssetCatalog m_Catalog = catalog ?? AssetCatalog.Current;
    private readonly Dictionary<StringKeyEvaluator, AssetHolder> m_CachedAssets = [];
    private readonly AddressableLoadingQueue m_AddressableLoadingQueue = new();

    public AssetLoader(IDestroyStrategy destroyStrategy, IUnloadStrategy unloadStrategy)
        : this(destroyStrategy, unloadStrategy, new EmptyContextUnloader()) { }

    private static double Now => Runtime.Current.RealSinceStart;

    /// <summary>Loads the asset in one of the next frames; the start-up waits for all that was asked for.</summary>
    public void RequestToLoadAddressableAsset<T>(StringKeyEvaluator key) where T : class
    {
        if (GetObjectFromCache<T>(key).IsExist || m_AddressableLoadingQueue.Contains(key)) return;
        m_AddressableLoadingQueue.Enqueue(new LoadingInfo(key, new DownloadHandler<T>(key)));
    }

    public bool IsAssetLoad<T>(StringKeyEvaluator key) where T : class => GetObjectFromCache<T>(key).IsExist;

    public Result<T> LoadSync<T>(StringKeyEvaluator key) where T : class
    {
        var cached = GetObjectFromCache<T>(key);
        if (cached.IsExist) return cached;
        if (m_Catalog.Load<T>(key.ToString()) is not { } asset) return new Result<T>(null, false);
        ConfigureAssetHolderAndCacheAfterLoad(key, asset);
        return new Result<T>(asset, true);
    }

    /// <summary>The asset is not used now, and is dropped when no feature asks for it for a while.</summary>
    public void UnloadAsset(StringKeyEvaluator key)
    {
        if (!m_CachedAssets.TryGetValue(key, out var holder))
        {
            Log.Error(null, $"asset with key {key} is not cached. Check names");
            return;
        }
        holder.MarkToUnload = true;
        holder.UsedLastTime = Now;
    }

    public void UnloadResourceImmediate(StringKeyEvaluator key) => m_CachedAssets.Remove(key);

    public void UnloadUnusedAssets() => unloadStrategy.UnloadUnused(m_CachedAssets);

    public bool IsDownloadingQueueNotEmpty() => m_AddressableLoadingQueue.GetCount() > 0;

    /// <summary>The pump: loads what is queued, for the whole run.</summary>
    public IEnumerator DownloadAll()
    {
        while (true)
        {
            // A finished load leaves the queue, so the batch is taken first.
            foreach (var entry in m_AddressableLoadingQueue.GetAll())
            {
                entry.Handle.Handle(this);
                m_AddressableLoadingQueue.Remove(entry.Key);
            }
            yield return null;
        }
    }

    /// <summary>Every lookup is a use: it keeps an asset that was about to go.</summary>
    private Result<T> GetObjectFromCache<T>(StringKeyEvaluator key) where T : class
    {
        if (!m_CachedAssets.TryGetValue(key, out var holder)) return new Result<T>(null, false);
        holder.UsedLastTime = Now;
        holder.MarkToUnload = false;
        return new Result<T>(holder.Asset as T, holder.Asset is T);
    }

    private void ConfigureAssetHolderAndCacheAfterLoad(StringKeyEvaluator key, object asset)
    {
        // A picture and a sound may share an address: the one that was asked for last is kept.
        m_CachedAssets[key] = new AssetHolder(asset, Now, key, true);
        m_AddressableLoadingQueue.Remove(key);
    }
}
