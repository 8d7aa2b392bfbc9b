namespace ResourceManager;

/// <summary>Decides which of the assets that nobody uses are dropped. What still shows a picture keeps it alive.</summary>
public interface IUnloadStrategy
{
    void UnloadUnused(Dictionary<StringKeyEvaluator, AssetHolder> cachedAssets);
}

/// <summary>Drops what was not asked for again for a while.</summary>
public sealed class TimeUnloadStrategy(double needTimeElapsed) : IUnloadStrategy
{
    public void UnloadUnused(Dictionary<StringKeyEvaluator, AssetHolder> cachedAssets)
    {
        var now = Runtime.Current.RealSinceStart;
        foreach (var (key, holder) in cachedAssets)
            if (holder.MarkToUnload && now - holder.UsedLastTime > needTimeElapsed) cachedAssets.Remove(key);
    }
}

/// <summary>Drops at once whatever is not needed.</summary>
public sealed class DefaultUnloadStrategy : IUnloadStrategy
{
    public void UnloadUnused(Dictionary<StringKeyEvaluator, AssetHolder> cachedAssets)
    {
        foreach (var (key, holder) in cachedAssets)
            if (holder.MarkToUnload) cachedAssets.Remove(key);
    }
}
