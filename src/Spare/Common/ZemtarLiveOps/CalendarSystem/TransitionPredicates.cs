namespace Common.ZemtarLiveOps.CalendarSystem;

/// <summary>Decides whether an event goes on, by what is known at that moment.</summary>
public interface ITransitionPredicate
{
    bool IsTransit(ITransitionConfig configuration);
}

/// <summary>What a predicate looks at.</summary>
public interface ITransitionConfig;

public interface IConfigFactory
{
    ITransitionConfig Create();
}

public sealed class TrueTransitionPredicate : ITransitionPredicate
{
    public bool IsTransit(ITransitionConfig configuration) => true;
}

public sealed class FalseTransitionPredicate : ITransitionPredicate
{
    public bool IsTransit(ITransitionConfig configuration) => false;
}

public sealed class TrueTransitionConfig : ITransitionConfig;
public sealed class FalseTransitionConfig : ITransitionConfig;

public sealed class TrueConfigFactory : IConfigFactory
{
    public ITransitionConfig Create() => new TrueTransitionConfig();
}

public sealed class FalseConfigFactory : IConfigFactory
{
    public ITransitionConfig Create() => new FalseTransitionConfig();
}
