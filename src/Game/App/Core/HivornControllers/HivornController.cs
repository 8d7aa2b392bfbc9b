using App;

namespace Core.HivornControllers;

/// <summary>Builds the container as the first thing that a game does.</summary>
[Stage(typeof(StartHivornPhase), -10000)]
public sealed class HivornController : Component, IControlEntity
{
    public OperationStatus PreInit()
    {
        new ApplicationContext(Beans.All).InitContext(SceneComponents.All());
        return OperationStatus.Done;
    }
}
