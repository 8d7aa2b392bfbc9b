namespace Common.ZemtarLiveOps.CalendarSystem;

/// <summary>A state of a calendar event: where it may go from here, and what happens on entering and leaving it.</summary>
public sealed class EventState(string name)
{
    private readonly List<(string To, Func<bool> Predicate)> m_Transitions = [];

    public string Name => name;
    public Action? OnEnter { get; set; }
    public Action? OnExit { get; set; }

    public EventState AddTransition(string stateTo, Func<bool> predicate)
    {
        m_Transitions.Add((stateTo, predicate));
        return this;
    }

    /// <summary>Drops transitions to unknown states, and tells when there is no way on.</summary>
    internal void Check(IReadOnlyList<EventState> states)
    {
        m_Transitions.RemoveAll(transition =>
        {
            if (states.Any(state => state.Name == transition.To)) return false;
            Log.Info(null, $"state with name: {transition.To} not exist! Abort creating transition");
            return true;
        });
        if (m_Transitions.Count == 0 && this != states[^1]) Log.Info(null, $"No transition for state {name}");
    }

    /// <summary>The first transition that holds decides.</summary>
    internal EventState? Next(IReadOnlyList<EventState> states) =>
        m_Transitions.Find(transition => transition.Predicate()).To is { } to ? states.First(state => state.Name == to) : null;
}

/// <summary>Leads a calendar event through its states. The first one begins, the last one is the end.</summary>
public sealed class EventStateMachine
{
    private const int MaxTransitions = 100;

    private readonly IReadOnlyList<EventState> m_States;
    private EventState m_Current;

    public EventStateMachine(IReadOnlyList<EventState> states)
    {
        (m_States, m_Current) = (states, states[0]);
        foreach (var state in states) state.Check(states);
    }

    public string GetCurrentStateName() => m_Current.Name;
    public bool IsCompleted() => m_Current == m_States[^1];

    /// <summary>Goes on until no transition holds.</summary>
    public void UpdateState()
    {
        for (var moves = 0; !IsCompleted() && m_Current.Next(m_States) is { } next; moves++)
        {
            if (moves == MaxTransitions)
            {
                Log.Error(null, "may be cycle in transitions.");
                next = m_States[^1];
            }
            m_Current.OnExit?.Invoke();
            m_Current = next;
            m_Current.OnEnter?.Invoke();
            Log.Info(null, $"transit to {m_Current.Name}");
        }
    }
}
