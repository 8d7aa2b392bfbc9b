namespace App.Core.SceneManagers.StartScene;

/// Prepares the services that live for the whole run, and goes on to the core scene.
public sealed class StartSceneManager : SceneStartManager
{
    public override IEnumerable<IStage> CreateStages() =>
    [
        Stage<StartHivornPhase>("Start hivorn stage"),
        Stage<LiveOpsLoadPhase>("Start liveOps loading stage"),
        Stage<StartResourcesLoadPhase>("Start resource loading stage"),
        Stage<StartAdsPhase>("Starting AdsController"),
        Stage<PurchaserInitPhase>("Start Purchaser initializing"),
        Stage<InAppRestorePhase>("Start restore purchases"),
        Stage<StartSceneInitPhase>("Start init stage"),
        Stage<CheckInternetPhase>("Start check internet stage"),
        Stage<StartFinalPhase>("Start final stage"),
    ];
}
