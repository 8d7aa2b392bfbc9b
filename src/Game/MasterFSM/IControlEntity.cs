namespace MasterFSM;

/// <summary>A controller of a scene. The start-up calls each step of all controllers before it goes on to the next step.</summary>
public interface IControlEntity
{
    /// <summary>Requests the assets it needs.</summary>
    OperationStatus PreInit() => OperationStatus.Done;
    /// <summary>Takes its saved record, reads its configuration, builds its views, subscribes to signals.</summary>
    OperationStatus Initing() => OperationStatus.Done;
    /// <summary>Starts its timers.</summary>
    OperationStatus PostInit() => OperationStatus.Done;
}

/// <summary>Stands in a stage in place of the controller it wraps. Needs a constructor without arguments.</summary>
public interface IProxyEntity : IControlEntity
{
    void SetEntity(IControlEntity entity);
    IControlEntity GetEntity();
    string GetEntityName();
}
