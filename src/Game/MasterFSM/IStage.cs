namespace MasterFSM;

/// <summary>A step of a scene's start-up, with the controllers that take part in it.</summary>
public interface IStage
{
    IStage AddControlEntity(IControlEntity? entity, int order);
    /// <summary>The controllers in the order they run.</summary>
    IReadOnlyList<IControlEntity> GetControlEntities();
    IReadOnlyList<(int Order, IControlEntity Entity)> GetControlEntitiesWithOrder();
    string GetName();
    string GetShowName();
    bool IsPredicatesComplete();
    /// <summary>The gate that the stage waits for; none when all hold.</summary>
    string? ClosedGate { get; }
    void SortControlEntities(string name);
    void OnCompleteStage();
    bool IsAsync();
    void SetAsync(bool isAsync);
}

/// <summary>A stage waits until all its gates hold; each is asked once a frame.</summary>
public sealed record Gate(string Name, Func<bool> Holds);
