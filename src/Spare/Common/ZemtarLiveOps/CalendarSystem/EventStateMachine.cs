namespace Common.ZemtarLiveOps.CalendarSystem;

public sealed record EventState(string Name);
public sealed record PredicateTransition<TState>(TState From, TState To, ITransitionPredicate Predicate);

/// <summary>What happens when an event enters or leaves a state.</summary>
public interface ITransitionStateAction
{
    void Execute();
}

/// <summary>Leads a calendar event through its states, numbered from 1. The first one begins, the last one is the end.</summary>
public sealed class EventStateMachine
{
    private const int MaxTransitions = 100;

    private readonly List<EventState> m_States;
    private readonly List<PredicateTransition<int>> m_Transitions = [];
    private readonly ILookup<int, ITransitionStateAction> m_OnEnter, m_OnExit;
    private readonly IReadOnlyDictionary<Type, IConfigFactory> m_Factories;
    private int m_Current = 1;

    internal EventStateMachine(List<EventState> states, List<PredicateTransition<string>> transitions,
        List<(string State, ITransitionStateAction Action)> onEnter, List<(string State, ITransitionStateAction Action)> onExit,
        IReadOnlyDictionary<Type, IConfigFactory> factories)
    {
        (m_States, m_Factories) = (states, factories);
        foreach (var (from, to, predicate) in transitions)
            if (NumberOf(to) == 0) Log.Info(null, $"state with name: {to} not exist! Abort creating transition");
            else m_Transitions.Add(new(NumberOf(from), NumberOf(to), predicate));
        (m_OnEnter, m_OnExit) = (ByNumber(onEnter, "onEnterStateAction"), ByNumber(onExit, "onExitStateAction"));
        if (!m_Transitions.Exists(transition => transition.From == m_Current)) Log.Info(null, $"No transition for state {GetCurrentStateName()}");
    }

    public int GetCurrentState() => m_Current;
    public string GetCurrentStateName() => m_States.ElementAtOrDefault(m_Current - 1)?.Name ?? "";
    public bool IsCompleted() => m_Current == m_States.Count;

    /// <summary>Goes on until no transition passes.</summary>
    public void UpdateState()
    {
        for (var moves = 0; !IsCompleted() && FindNext() is { } next; moves++)
        {
            if (moves == MaxTransitions)
            {
                Log.Error(null, "may be cycle in transitions.");
                next = m_States.Count;
            }
            foreach (var action in m_OnExit[m_Current]) action.Execute();
            m_Current = next;
            foreach (var action in m_OnEnter[m_Current]) action.Execute();
            Log.Info(null, $"transit to {GetCurrentStateName()}");
        }
    }

    private int? FindNext()
    {
        var transitions = m_Transitions.FindAll(transition => transition.From == m_Current);
        if (transitions.Count == 0) Log.Info(null, $"you forgot create transition from this state: {GetCurrentStateName()}");
        foreach (var (from, to, predicate) in transitions)
        {
            if (!m_Factories.TryGetValue(predicate.GetType(), out var factory))
            {
                Log.Info(null, $"No factory for type {predicate.GetType()}");
                continue;
            }
            var passes = predicate.IsTransit(factory.Create());
            Log.Info(null, $"from state {from} try transit {to} but it was {passes}");
            if (passes) return to;
        }
        return null;
    }

    private int NumberOf(string name) => m_States.FindIndex(state => state.Name == name) + 1;

    private ILookup<int, ITransitionStateAction> ByNumber(List<(string State, ITransitionStateAction Action)> actions, string what)
    {
        foreach (var (state, _) in actions.Where(entry => NumberOf(entry.State) == 0)) Log.Error(null, $"cant add {what} to unknown = \"{state}\" state");
        return actions.ToLookup(entry => NumberOf(entry.State), entry => entry.Action);
    }
}
