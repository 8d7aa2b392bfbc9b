namespace MasterFSM;

/// A step of a scene's start-up, with the controllers that take part in it.
public interface IStage
{
    IStage AddControlEntity(IControlEntity? entity, int order);
    /// In the order they run.
    IReadOnlyList<IControlEntity> GetControlEntities();
    IReadOnlyList<(int Order, IControlEntity Entity)> GetControlEntitiesWithOrder();
    string GetName();
    string GetShowName();
    bool IsPredicatesComplete();
    /// What it waits for; none when all gates hold.
    string? ClosedGate { get; }
    void SortControlEntities(string name);
    void OnCompleteStage();
    bool IsAsync();
    void SetAsync(bool isAsync);
}

/// A stage waits until all its gates hold; each is asked once a frame.
public sealed record Gate(string Name, Func<bool> Holds);
