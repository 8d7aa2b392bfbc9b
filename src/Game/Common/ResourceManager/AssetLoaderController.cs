using System.Collections;

namespace ResourceManager;

/// <summary>Keeps the asset loader going, for the whole run.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartResourcesLoadPhase), 0), IgnoreOtherStages]
public sealed class AssetLoaderController : Component, IControlEntity
{
    [Inject] private AssetLoader m_AssetLoader = null!;

    /// <summary>Everything that was asked for is there. The start-up waits for it.</summary>
    public bool IsAllLoaded() => !m_AssetLoader.IsDownloadingQueueNotEmpty();

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        StartTask(UnloadAll());
        StartTask(m_AssetLoader.DownloadAll());
        return OperationStatus.Done;
    }

    private IEnumerator UnloadAll()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            m_AssetLoader.UnloadUnusedAssets();
        }
    }
}
