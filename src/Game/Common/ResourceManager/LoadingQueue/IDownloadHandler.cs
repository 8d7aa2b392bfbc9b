namespace ResourceManager.LoadingQueue;

/// <summary>Loads one queued asset.</summary>
public interface IDownloadHandler
{
    void Handle(AssetLoader loader);
}

public sealed class DownloadHandler<T>(StringKeyEvaluator key) : IDownloadHandler where T : class
{
    public void Handle(AssetLoader loader)
    {
        if (!loader.LoadSync<T>(key).IsExist) Log.Error(null, $"[ResourceManager] asset with id: {key} is not loaded. And cannot be loaded.");
    }
}
