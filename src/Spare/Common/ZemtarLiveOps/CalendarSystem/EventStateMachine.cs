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

    /// <summary>The first transition that holds decides; those to unknown states do not count.</summary>
    internal EventState? Next(IReadOnlyList<EventState> states)
    {
        foreach (var (to, predicate) in m_Transitions)
            if (states.FirstOrDefault(state => state.Name == to) is { } next && predicate()) return next;
        return null;
    }
}

/// <summary>Leads a calendar event through its states. The first one begins, the last one is the end.</summary>
public sealed class EventStateMachine(IReadOnlyList<EventState> states)
{
    private const int MaxTransitions = 100;

    private EventState m_Current = states[0];

    public string GetCurrentStateName() => m_Current.Name;
    public bool IsCompleted() => m_Current == states[^1];

    /// <summary>Goes on until no transition holds.</summary>
    public void UpdateState()
    {
        for (var moves = 0; !IsCompleted() && m_Current.Next(states) is { } next; moves++)
        {
            if (moves == MaxTransitions)
            {
                Log.Error(null, "may be cycle in transitions.");
                next = states[^1];
            }
            m_Current.OnExit?.Invoke();
            m_Current = next;
            m_Current.OnEnter?.Invoke();
            Log.Info(null, $"transit to {m_Current.Name}");
        }
    }
}
