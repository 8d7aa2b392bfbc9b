namespace App.Core.SceneManagers.CoreScene;

/// Starts the game itself.
public sealed class CoreSceneManager : SceneStartManager
{
    public override IEnumerable<IStage> CreateStages() =>
    [
        Stage<CoreHivornPhase>("Hivorn stage"),
        Stage<CoreResourcesLoadPhase>("Resource load stage"),
        Stage<CoreSceneInitPhase>("Core init stage", AssetsLoaded),
        Stage<CoreFinalPhase>("Core Final stage", AssetsLoaded, LanguageSetUp),
    ];
}
