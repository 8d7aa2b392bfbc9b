namespace Common.EventManager;

/// <summary>
/// The one signal bus of a running game. Controllers have it injected as `IEventManager`;
/// views and saved records, which the container does not make, use `Listen`, `StopListen` and `Trigger`.
/// </summary>
[Controller(InitMethod = nameof(Init))]
public sealed class EventManagerWithContextClean : IEventManager
{
    // Both in the order of subscription, so that a reloaded scene is called in the same order as the first.
    private readonly Dictionary<Type, OrderedDictionary<object, EventManagerDataListener>> m_Events = [];

    public int SubscriptionCount => m_Events.Values.Sum(listeners => listeners.Count);

    public void Init() => Runtime.Current.State<Running>().Bus = this;

    // ---- subscriptions

    public void Subscribe<TSignal>(object listener, Action<Dictionary<Type, object>> action, bool removeOnSceneChanged = true) =>
        Add<TSignal>(listener, new ActionWrapper { Action = action, Invoker = listener }, removeOnSceneChanged);

    public void Subscribe<TSignal>(object listener, Action action, bool removeOnSceneChanged = true) =>
        Add<TSignal>(listener, new ActionWrapperWithZeroArgs { Action = action, Invoker = listener }, removeOnSceneChanged);

    public void Subscribe<TSignal, T>(object listener, Action<T> action, bool removeOnSceneChanged = true) where TSignal : ISignal<T> =>
        Add<TSignal>(listener, new ActionWrapperWithOneArgs<T> { Action = action, Invoker = listener }, removeOnSceneChanged);

    private void Add<TSignal>(object? listener, IActionWrapper wrapper, bool removeOnSceneChanged)
    {
        if (listener == null)
        {
            Log.Error(null, $"[Subscribe<{typeof(TSignal).FullName}>] Listener is null");
            return;
        }
        if (!m_Events.TryGetValue(typeof(TSignal), out var listeners))
            m_Events[typeof(TSignal)] = listeners = new(ReferenceEqualityComparer.Instance);
        if (!listeners.TryAdd(listener, new EventManagerDataListener(listener, wrapper, removeOnSceneChanged)))
            Log.Error(null, $"[Subscribe<{typeof(TSignal).FullName}>] Listener already subscribed: {listener} ({listener.GetType().FullName})");
    }

    public void UnSubscribe<TSignal>(object listener)
    {
        if (m_Events.TryGetValue(typeof(TSignal), out var listeners)) listeners.Remove(listener);
    }

    public void UnsubscribeNulls<TSignal, TWrapper>() where TWrapper : IActionWrapper
    {
        if (!m_Events.TryGetValue(typeof(TSignal), out var listeners)) return;
        Log.Error(null, $"you havent unsubscribed destroyed object in {typeof(TSignal).FullName}. I unsubscribed it for you");
        foreach (var (listener, subscription) in listeners.ToArray())
        {
            if (subscription.Wrapper is not TWrapper)
                Log.Error(null, $" when you trigger {typeof(TSignal).FullName} you passed illegal number of arguments");
            else if (EventManagerHelper.NullPredicate(listener))
                listeners.Remove(listener);
        }
    }

    public void UnsubscribeSceneChangeListeners()
    {
        foreach (var (signal, listeners) in m_Events.ToArray())
        {
            foreach (var (listener, subscription) in listeners.ToArray())
                if (subscription.RemoveOnSceneChanged) listeners.Remove(listener);
            if (listeners.Count == 0) m_Events.Remove(signal);
        }
    }

    // ---- delivery

    public void TriggerEvent<TSignal>(Dictionary<Type, object> message) =>
        Deliver<TSignal, ActionWrapper>(wrapper => wrapper.Invoke(message));

    public void TriggerEvent<TSignal>() =>
        Deliver<TSignal, ActionWrapperWithZeroArgs>(wrapper => wrapper.Invoke());

    public void TriggerEvent<TSignal, T>(T arg) where TSignal : ISignal<T> =>
        Deliver<TSignal, ActionWrapperWithOneArgs<T>>(wrapper => wrapper.Invoke(arg));

    private void Deliver<TSignal, TWrapper>(Func<TWrapper, bool> invoke) where TWrapper : class, IActionWrapper
    {
        if (!m_Events.TryGetValue(typeof(TSignal), out var listeners)) return;
        var someAreGone = false;
        foreach (var listener in listeners.Keys.ToArray())
        {
            // An earlier callback may have changed the subscriptions.
            if (!m_Events.TryGetValue(typeof(TSignal), out listeners)) break;
            if (!listeners.TryGetValue(listener, out var subscription)) continue;
            if (subscription.Wrapper is not TWrapper wrapper)
            {
                Log.Error(null, $"[TriggerEvent<{typeof(TSignal).FullName}>] Invalid wrapper type for listener {listener}");
                continue;
            }
            // One broken listener must not stop a purchase half-way.
            try { someAreGone |= !invoke(wrapper); }
            catch (Exception e) { Log.Exception(listener, e, typeof(TSignal).Name); }
        }
        if (someAreGone) UnsubscribeNulls<TSignal, TWrapper>();
    }

    // ---- for objects that the container does not make

    public static void Listen<TSignal>(object listener, Action<Dictionary<Type, object>> action, bool removeOnSceneChanged = true) =>
        CurrentOrError()?.Subscribe<TSignal>(listener, action, removeOnSceneChanged);

    public static void Listen<TSignal>(object listener, Action action, bool removeOnSceneChanged = true) =>
        CurrentOrError()?.Subscribe<TSignal>(listener, action, removeOnSceneChanged);

    public static void Listen<TSignal, T>(object listener, Action<T> action, bool removeOnSceneChanged = true) where TSignal : ISignal<T> =>
        CurrentOrError()?.Subscribe<TSignal, T>(listener, action, removeOnSceneChanged);

    public static void StopListen<TSignal>(object listener) => CurrentOrError()?.UnSubscribe<TSignal>(listener);

    public static void Trigger<TSignal>(Dictionary<Type, object> message) => CurrentOrError()?.TriggerEvent<TSignal>(message);
    public static void Trigger<TSignal>() => CurrentOrError()?.TriggerEvent<TSignal>();
    public static void Trigger<TSignal, T>(T arg) where TSignal : ISignal<T> => CurrentOrError()?.TriggerEvent<TSignal, T>(arg);

    private static EventManagerWithContextClean? CurrentOrError()
    {
        var bus = Runtime.Current.State<Running>().Bus;
        if (bus == null) Log.Error(null, "EventManager >>> is null");
        return bus;
    }

    private sealed class Running
    {
        public EventManagerWithContextClean? Bus;
    }
}
