using App.Core.Offers.NoAds;
using App.Core.RequiredInternet;
using App.Core.ServerTime.Runtime;
using Common.Advertisement;
using Common.Analytics;
using Common.Purchaser;
using Common.ZemtarLiveOps;
using Meta.AssetBundles.External;

namespace App.Core.SceneManagers.StartScene;

/// <summary>Prepares the services that live for the whole run, and goes on to the core scene.</summary>
public sealed class StartSceneManager : SceneStartManager
{
    /// <summary>Focus was held back since the first frame.</summary>
    protected override void OnDestroyed() => Runtime.Focus.Release();

    // A gate has no time limit: where one is needed, the service has it.
    public override IEnumerable<IStage> CreateStages()
    {
        var requiredBundles = Gate<AssetBundleController>("required bundles loaded", bundles => bundles.IsRequiredBundlesLoaded());
        return
        [
            Stage<StartHivornPhase>("Start hivorn stage"),
            Stage<LiveOpsLoadPhase>("Start liveOps loading stage"),
            Stage<StartResourcesLoadPhase>("Start resource loading stage"),
            Stage<StartAdsPhase>("Starting AdsController",
                Gate<RegionController>("region known", region => region.IsActivated),
                AssetsLoaded,
                Gate<ZemtarLiveOpsController>("first live-ops answer", liveOps => liveOps.IsGetResponseOnce())),
            Stage<PurchaserInitPhase>("Start Purchaser initializing",
                requiredBundles,
                Gate<AdsController>("ad service begun", ads => ads.IsAdSdkInitialized)),
            Stage<InAppRestorePhase>("Start restore purchases",
                Gate<Purchaser>("store ready or failed", store => store.IsInitialized || store.IsInitializationFailed)),
            Stage<StartSceneInitPhase>("Start init stage",
                Gate<NoAdsRestoreController>("no-ads purchase restored", noAds => noAds.IsRestoreComplete),
                requiredBundles),
            Stage<CheckInternetPhase>("Start check internet stage",
                Gate<RequiredInternetController>("connection confirmed", internet => internet.HasInternet)),
            Stage<StartFinalPhase>("Start final stage",
                requiredBundles,
                Gate<ServerTimeController>("clock set", clock => clock.IsSet),
                Gate<AdsController>("ad service ready", ads => ads.IsAdSdkFullInitialized),
                LanguageSetUp),
        ];
    }
}
