namespace ResourceManager.LoadingQueue;

public sealed record LoadingInfo(StringKeyEvaluator Key, IDownloadHandler Handle);

/// <summary>The assets that were asked for and are not there yet, oldest first.</summary>
public sealed class AddressableLoadingQueue
{
    private readonly List<LoadingInfo> m_LoadingQueue = [];

    public int GetCount() => m_LoadingQueue.Count;
    public LoadingInfo[] GetAll() => [.. m_LoadingQueue];
    public bool Contains(StringKeyEvaluator key) => m_LoadingQueue.Exists(info => info.Key.Equals(key));
    public void Remove(StringKeyEvaluator key) => m_LoadingQueue.RemoveAll(info => info.Key.Equals(key));

    public void Enqueue(LoadingInfo info)
    {
        if (Contains(info.Key)) Log.Error(null, $"u have already added this bundle [{info.Key}] to load. U should call contains firstly");
        else m_LoadingQueue.Add(info);
    }
}
