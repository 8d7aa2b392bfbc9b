namespace Engine;

/// <summary>Keeps who wants to be called each frame, and calls them: one that fails is logged and stops nobody else.</summary>
internal sealed class Hooks
{
    private readonly List<Component> m_awaitingStart = [];
    private readonly CallList<IUpdate> m_updates = new();
    private readonly CallList<IEndlessMovement> m_endless = new();
    private readonly CallList<ILateUpdate> m_lateUpdates = new();
    private readonly List<IFocusListener> m_focus = [];

    public void AwaitStart(Component component) => m_awaitingStart.Add(component);

    public void Register(Component component)
    {
        if (component is IUpdate update) m_updates.Add(update);
        if (component is IEndlessMovement endless) m_endless.Add(endless);
        if (component is ILateUpdate late) m_lateUpdates.Add(late);
        if (component is IFocusListener focus) m_focus.Add(focus);
    }

    public void Unregister(Component component)
    {
        if (component is IUpdate update) m_updates.Remove(update);
        if (component is IEndlessMovement endless) m_endless.Remove(endless);
        if (component is ILateUpdate late) m_lateUpdates.Remove(late);
        if (component is IFocusListener focus) m_focus.Remove(focus);
    }

    /// <summary>Starts also those that appear meanwhile. One that was hidden again comes back when it is shown.</summary>
    public void Start()
    {
        for (var i = 0; i < m_awaitingStart.Count; i++) m_awaitingStart[i].Start();
        m_awaitingStart.Clear();
    }

    public void Update(double endlessStep)
    {
        m_updates.Each(x => x.Update(), "update");
        if (endlessStep > 0) m_endless.Each(x => x.Move((float)endlessStep), "movement");
    }

    public void LateUpdate() => m_lateUpdates.Each(x => x.LateUpdate(), "late update");

    public void Focus(bool hasFocus)
    {
        foreach (var listener in m_focus.OrderBy(x => x.FocusOrder).ToArray())
            if (listener.Alive()) Call(listener, "focus", () => listener.OnFocus(hasFocus));
    }

    public void Call(object owner, string hook, Action call)
    {
        try { call(); }
        catch (Exception e) { Log.Exception(owner, e, hook); }
    }

    /// <summary>A list that may change while it is walked; newcomers wait for the next walk.</summary>
    private sealed class CallList<T> where T : class
    {
        private readonly List<T?> m_items = [];
        private readonly Dictionary<T, int> m_places = new(ReferenceEqualityComparer.Instance);
        private int m_walkers;

        public void Add(T item)
        {
            m_places[item] = m_items.Count;
            m_items.Add(item);
        }

        public void Remove(T item)
        {
            if (m_places.Remove(item, out var place)) m_items[place] = null;
        }

        public void Each(Action<T> call, string hook)
        {
            m_walkers++;
            for (int i = 0, count = m_items.Count; i < count; i++)
            {
                if (m_items[i] is not { } item) continue;
                try { call(item); }
                catch (Exception e) { Log.Exception(item, e, hook); }
            }
            if (--m_walkers == 0 && m_places.Count < m_items.Count) Compact();
        }

        private void Compact()
        {
            m_items.RemoveAll(item => item == null);
            for (var i = 0; i < m_items.Count; i++) m_places[m_items[i]!] = i;
        }
    }
}
