// The stages of the start scene, in the order they run.
namespace Core.SceneManagers.StartScene.Phases
{
    public sealed class StartHivornPhase;
    public sealed class LiveOpsLoadPhase;
    public sealed class StartResourcesLoadPhase;
    public sealed class StartAdsPhase;
}

namespace App.Core.SceneManagers.StartScene.Phases
{
    public sealed class PurchaserInitPhase;
    public sealed class InAppRestorePhase;
}

namespace Core.SceneManagers.StartScene.Phases
{
    public sealed class StartSceneInitPhase;
}

namespace App.Core.SceneManagers.StartScene.Phases
{
    public sealed class CheckInternetPhase;
}

namespace Core.SceneManagers.StartScene.Phases
{
    public sealed class StartFinalPhase;
}
