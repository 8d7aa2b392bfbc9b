using Core.SceneManagers.MetaScene.Phases;

namespace App.Core.SceneManagers.MetaScene;

/// <summary>The start-up of a third scene, which nothing loads.</summary>
public sealed class MetaSceneManager : SceneStartManager
{
    public override IEnumerable<IStage> CreateStages() =>
    [
        Stage<MetaHivornPhase>("Meta hivorn stage"),
        Stage<MetaResourcesLoadPhase>("Meta resource loading stage"),
        Stage<MetaSceneInitPhase>("Meta init stage", AssetsLoaded),
        Stage<MetaSceneWindowPresentationPhase>("Meta Window Presentation stage"),
    ];
}
