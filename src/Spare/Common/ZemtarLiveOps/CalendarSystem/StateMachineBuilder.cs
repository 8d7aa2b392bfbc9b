namespace Common.ZemtarLiveOps.CalendarSystem;

/// <summary>Collects the states of an event machine, in their order.</summary>
public sealed class StateMachineBuilder
{
    private readonly List<EventState> m_States = [];
    private readonly List<PredicateTransition<string>> m_Transitions = [];
    private readonly List<(string, ITransitionStateAction)> m_OnEnter = [], m_OnExit = [];
    private readonly Dictionary<Type, IConfigFactory> m_Factories = [];

    public EventStateBuilder AddState(string name)
    {
        m_States.Add(new EventState(name));
        return new EventStateBuilder(this, name);
    }

    /// <summary>One for each class of predicate.</summary>
    public StateMachineBuilder AddConfigFactory(Type predicateType, IConfigFactory factory)
    {
        if (!m_Factories.TryAdd(predicateType, factory)) Log.Error(null, $"predicate: {predicateType}'s already added, check your code!");
        return this;
    }

    public EventStateMachine BuildMachine() => new(m_States, m_Transitions, m_OnEnter, m_OnExit, m_Factories);

    internal StateMachineBuilder Add(
        IEnumerable<PredicateTransition<string>> transitions, IEnumerable<ITransitionStateAction> onEnter, IEnumerable<ITransitionStateAction> onExit)
    {
        var state = m_States[^1].Name;
        m_Transitions.AddRange(transitions);
        m_OnEnter.AddRange(onEnter.Select(action => (state, action)));
        m_OnExit.AddRange(onExit.Select(action => (state, action)));
        return this;
    }
}

/// <summary>Where one state leads, and what happens there.</summary>
public sealed class EventStateBuilder(StateMachineBuilder machine, string name)
{
    private readonly List<PredicateTransition<string>> m_Transitions = [];
    private readonly List<ITransitionStateAction> m_OnEnter = [], m_OnExit = [];

    public EventStateBuilder AddTransition(string stateTo, ITransitionPredicate predicate)
    {
        m_Transitions.Add(new(name, stateTo, predicate));
        return this;
    }

    public EventStateBuilder AddEnterStateAction(ITransitionStateAction action)
    {
        m_OnEnter.Add(action);
        return this;
    }

    public EventStateBuilder AddExitStateAction(ITransitionStateAction action)
    {
        m_OnExit.Add(action);
        return this;
    }

    public StateMachineBuilder BuildState() => machine.Add(m_Transitions, m_OnEnter, m_OnExit);
}
