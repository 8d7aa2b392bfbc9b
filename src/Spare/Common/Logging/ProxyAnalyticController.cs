namespace Common.Logging;

/// <summary>Can stand before any controller in the start-up and writes into the log when it starts.</summary>
public sealed class ProxyAnalyticController : IProxyEntity
{
    private IControlEntity m_Entity = null!;

    public void SetEntity(IControlEntity entity) => m_Entity = entity;
    public IControlEntity GetEntity() => m_Entity;
    public string GetEntityName() => (m_Entity as IProxyEntity)?.GetEntityName() ?? m_Entity.GetType().Name;

    public OperationStatus PreInit() => m_Entity.PreInit();
    public OperationStatus PostInit() => m_Entity.PostInit();

    public OperationStatus Initing()
    {
        Log.Info(null, GetEntityName());
        return m_Entity.Initing();
    }
}
