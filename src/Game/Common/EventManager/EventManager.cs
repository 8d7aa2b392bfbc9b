namespace TemplateEvents;

/// <summary>The signal bus of earlier versions.</summary>
[Obsolete("EventManager устарел. Используй EventManagerWithContextClean вместо него.", true)]
[Controller(InitMethod = "Init")]
public sealed class EventManager
{
    private readonly Dictionary<Type, OrderedDictionary<object, IActionWrapper>> m_Events = [];

    public void Init() => Runtime.Current.State<Running>().Events = this;

    public void Subscribe<TSignal>(object listener, Action<Dictionary<Type, object>> action) =>
        Add<TSignal>(new ActionWrapper { Action = action, Invoker = listener });
    public void Subscribe<TSignal>(object listener, Action action) => Add<TSignal>(new ActionWrapperWithZeroArgs { Action = action, Invoker = listener });
    public void Subscribe<TSignal, T>(object listener, Action<T> action) where TSignal : ISignal<T> =>
        Add<TSignal>(new ActionWrapperWithOneArgs<T> { Action = action, Invoker = listener });

    private void Add<TSignal>(IActionWrapper wrapper)
    {
        if (!m_Events.TryGetValue(typeof(TSignal), out var listeners)) m_Events[typeof(TSignal)] = listeners = new(ReferenceEqualityComparer.Instance);
        if (!listeners.TryAdd(wrapper.Invoker!, wrapper))
            Log.Error(null, $"you try to subscribe on {typeof(TSignal)} twice with object: {wrapper.Invoker} type: {wrapper.Invoker!.GetType()}");
    }

    public void UnSubscribe<TSignal>(object listener) => m_Events.GetValueOrDefault(typeof(TSignal))?.Remove(listener);

    public void TriggerEvent<TSignal>(Dictionary<Type, object> message) => Deliver<TSignal, ActionWrapper>(wrapper => wrapper.Invoke(message));
    public void TriggerEvent<TSignal>() => Deliver<TSignal, ActionWrapperWithZeroArgs>(wrapper => wrapper.Invoke());
    public void TriggerEvent<TSignal, T>(T arg) where TSignal : ISignal<T> => Deliver<TSignal, ActionWrapperWithOneArgs<T>>(wrapper => wrapper.Invoke(arg));

    private void Deliver<TSignal, TWrapper>(Func<TWrapper, bool> invoke) where TWrapper : class, IActionWrapper
    {
        var areAllThere = true;
        foreach (var wrapper in Fitting<TSignal, TWrapper>()) areAllThere &= invoke(wrapper);
        if (!areAllThere) UnsubscribeNulls<TSignal, TWrapper>();
    }

    public void UnsubscribeNulls<TSignal, TWrapper>() where TWrapper : class, IActionWrapper
    {
        Log.Error(null, $"you havent unsubscribed destroyed object in {typeof(TSignal)}. I unsubscribed it for you");
        foreach (var wrapper in Fitting<TSignal, TWrapper>().Where(wrapper => EventManagerHelper.NullPredicate(wrapper.Invoker)))
            UnSubscribe<TSignal>(wrapper.Invoker!);
    }

    private List<TWrapper> Fitting<TSignal, TWrapper>() where TWrapper : class, IActionWrapper
    {
        List<TWrapper> fitting = [];
        foreach (var wrapper in m_Events.GetValueOrDefault(typeof(TSignal))?.Values ?? Enumerable.Empty<IActionWrapper>())
            if (wrapper is TWrapper fits) fitting.Add(fits);
            else Log.Error(null, $" when you trigger {typeof(TSignal)} you passed illegal number of arguments");
        return fitting;
    }

    public static void Listen<TSignal>(object listener, Action<Dictionary<Type, object>> action) => Current?.Subscribe<TSignal>(listener, action);
    public static void Listen<TSignal>(object listener, Action action) => Current?.Subscribe<TSignal>(listener, action);
    public static void Listen<TSignal, T>(object listener, Action<T> action)
        where TSignal : ISignal<T> => Current?.Subscribe<TSignal, T>(listener, action);
    public static void StopListen<TSignal>(object listener) => Current?.UnSubscribe<TSignal>(listener);
    public static void Trigger<TSignal>(Dictionary<Type, object> message) => Current?.TriggerEvent<TSignal>(message);
    public static void Trigger<TSignal>() => Current?.TriggerEvent<TSignal>();
    public static void Trigger<TSignal, T>(T arg) where TSignal : ISignal<T> => Current?.TriggerEvent<TSignal, T>(arg);

    private static EventManager? Current
    {
        get
        {
            var events = Runtime.Current.State<Running>().Events;
            if (events == null) Log.Error(null, "EventManager >>> is null");
            return events;
        }
    }

    private sealed class Running
    {
        public EventManager? Events;
    }
}
