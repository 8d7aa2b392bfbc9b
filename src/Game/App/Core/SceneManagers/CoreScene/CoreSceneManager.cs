namespace App.Core.SceneManagers.CoreScene;

/// <summary>Starts the game itself.</summary>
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
