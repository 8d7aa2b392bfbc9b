namespace MasterFSM;

/// <summary>A stage that runs when all its gates hold.</summary>
public sealed class MasterStage(string showName, string name, IReadOnlyList<Gate> predicates, Action? action = null, bool isAsync = false) : IStage
{
    private readonly HashSet<string> m_ControlEntities = [];
    private List<(int Order, IControlEntity Entity)> m_OrderedPairs = [];
    private IControlEntity[] m_OrderedControlEntities = [];
    private bool m_IsAsync = isAsync;

    public IStage AddControlEntity(IControlEntity? entity, int order)
    {
        if (entity == null) return this;
        var key = (entity as IProxyEntity)?.GetEntityName() ?? entity.GetType().FullName!;
        if (m_ControlEntities.Add(key)) m_OrderedPairs.Add((order, entity));
        else Log.Error(null, $"ControlEntity with name: {key} already exists in stage");
        return this;
    }

    public IReadOnlyList<IControlEntity> GetControlEntities() => m_OrderedControlEntities;
    public IReadOnlyList<(int Order, IControlEntity Entity)> GetControlEntitiesWithOrder() => m_OrderedPairs;
    public string GetName() => name;
    public string GetShowName() => showName;

    public bool IsPredicatesComplete() => ClosedGate == null;
    /// <summary>The first gate that does not hold; later ones are not asked.</summary>
    public string? ClosedGate => predicates.FirstOrDefault(gate => !gate.Holds())?.Name;

    public void SortControlEntities(string stageName)
    {
        m_OrderedPairs = m_OrderedPairs.OrderBy(pair => pair.Order).ToList();
        m_OrderedControlEntities = m_OrderedPairs.Select(pair => pair.Entity).ToArray();
    }

    public void OnCompleteStage() => action?.Invoke();
    public bool IsAsync() => m_IsAsync;
    public void SetAsync(bool isAsync) => m_IsAsync = isAsync;
}
