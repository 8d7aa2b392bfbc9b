using Core.SceneManagers.MetaScene.Phases;

namespace Core.HivornControllers;

/// <summary>Puts a later scene's components in the place of the earlier scene's. The services stay as they are.</summary>
[Stage(typeof(CoreHivornPhase), -10000)]
[Stage(typeof(MetaHivornPhase), -10000)]
public sealed class HivornSecondaryController : Component, IControlEntity
{
    public OperationStatus PreInit()
    {
        var context = ApplicationContext.GetContext()!;
        context.ClearBeansFromContext(typeof(SceneContext));
        context.AddComponentsToBeans(SceneComponents.All());
        context.ConfigureBeansInContext(typeof(SceneContext));
        return OperationStatus.Done;
    }
}
