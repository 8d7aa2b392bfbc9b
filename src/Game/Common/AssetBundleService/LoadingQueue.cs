namespace Common.AssetBundleService;

/// <summary>A bundle that is to be downloaded, and the callbacks that wait for it.</summary>
public sealed class BundleLoadHolder(string key, string fullUrl, UInt128 hash)
{
    public string Key => key;
    public string FullUrl => fullUrl;
    public UInt128 Hash => hash;
    public Listeners<DownloadProgress> OnProgress { get; } = new();
    public Listeners<BundleComplete> BundleComplete { get; } = new();
}

/// <summary>Downloads in the order in which they were asked for. A bundle stands in it once, however many ask.</summary>
public sealed class LoadingQueue
{
    private readonly List<BundleLoadHolder> m_LoadingQueue = [];

    public int GetCount() => m_LoadingQueue.Count;
    public BundleLoadHolder? Peek() => m_LoadingQueue.FirstOrDefault();
    public void Dequeue() => m_LoadingQueue.RemoveAt(0);

    public void Enqueue(string key, string fullUrl, UInt128 hash, Action<BundleComplete>? completeCallback, Action<DownloadProgress>? onProgress)
    {
        var holder = m_LoadingQueue.Find(x => x.Key == key);
        if (holder == null)
        {
            m_LoadingQueue.Add(holder = new BundleLoadHolder(key, fullUrl, hash));
            if (onProgress != null) holder.OnProgress.Add(onProgress);
        }
        else Log.Error(null, $"u have already added this bundle [{key}] to load. Callback added to loading this bundle");
        if (completeCallback != null) holder.BundleComplete.Add(completeCallback);
    }
}
