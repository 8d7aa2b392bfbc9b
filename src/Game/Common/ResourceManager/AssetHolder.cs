namespace ResourceManager;

/// <summary>A loaded asset, when it was last used, and whether it may go.</summary>
public sealed class AssetHolder(object asset, double usedLastTime, StringKeyEvaluator id, bool isLoaded)
{
    public object Asset { get; } = asset;
    /// <summary>Real seconds since the game started.</summary>
    public double UsedLastTime { get; set; } = usedLastTime;
    public StringKeyEvaluator Id { get; } = id;
    public bool IsLoaded { get; } = isLoaded;
    public bool MarkToUnload { get; set; }
}
