namespace ResourceManager;

/// A loaded asset, when it was last used, and whether it may go.
public sealed class AssetHolder(object asset, double usedLastTime, StringKeyEvaluator id, bool isLoaded)
{
    public object Asset { get; } = asset;
    /// Real seconds since the game started.
    public double UsedLastTime { get; set; } = usedLastTime;
    public StringKeyEvaluator Id { get; } = id;
    public bool IsLoaded { get; } = isLoaded;
    public bool MarkToUnload { get; set; }
}
