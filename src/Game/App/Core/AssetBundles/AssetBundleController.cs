namespace Meta.AssetBundles.External;

/// The game's one entry to downloadable bundles.
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartResourcesLoadPhase), 0), IgnoreOtherStages]
public sealed class AssetBundleController : Component, IControlEntity
{
    private readonly HashSet<string> m_RequiredBundles = [];

    /// The bundles that the start-up waits for; there are none.
    public bool IsRequiredBundlesLoaded() => m_RequiredBundles.Count == 0;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        return OperationStatus.Done;
    }
}
