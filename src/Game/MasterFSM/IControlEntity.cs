namespace MasterFSM;

/// A controller of a scene. The start-up calls each step of all controllers before it goes on to the next step.
public interface IControlEntity
{
    /// Requests the assets it needs.
    OperationStatus PreInit() => OperationStatus.Done;
    /// Takes its saved record, reads its configuration, builds its views, subscribes to signals.
    OperationStatus Initing() => OperationStatus.Done;
    /// Starts its timers.
    OperationStatus PostInit() => OperationStatus.Done;
}

/// Stands in a stage in place of the controller it wraps. Needs a constructor without arguments.
public interface IProxyEntity : IControlEntity
{
    void SetEntity(IControlEntity entity);
    IControlEntity GetEntity();
    string GetEntityName();
}
