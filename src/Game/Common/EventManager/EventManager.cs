namespace TemplateEvents;

/// <summary>The signal bus of earlier versions.</summary>
[Obsolete("EventManager устарел. Используй EventManagerWithContextClean вместо него.", true)]
[Controller(InitMethod = "Init")]
public sealed class EventManager
{
    // The same bus, without subscriptions that end with their scene.
    private readonly EventManagerWithContextClean m_Events = new();

    public void Init() => Runtime.Current.State<Running>().Events = m_Events;

    public void Subscribe<TSignal>(object listener, Action<Dictionary<Type, object>> action) => m_Events.Subscribe<TSignal>(listener, action, false);
    public void Subscribe<TSignal>(object listener, Action action) => m_Events.Subscribe<TSignal>(listener, action, false);
    public void Subscribe<TSignal, T>(object listener, Action<T> action) where TSignal : ISignal<T> => m_Events.Subscribe<TSignal, T>(listener, action, false);
    public void UnSubscribe<TSignal>(object listener) => m_Events.UnSubscribe<TSignal>(listener);
    public void TriggerEvent<TSignal>(Dictionary<Type, object> message) => m_Events.TriggerEvent<TSignal>(message);
    public void TriggerEvent<TSignal>() => m_Events.TriggerEvent<TSignal>();
    public void TriggerEvent<TSignal, T>(T arg) where TSignal : ISignal<T> => m_Events.TriggerEvent<TSignal, T>(arg);
    public void UnsubscribeNulls<TSignal, TWrapper>() where TWrapper : IActionWrapper => m_Events.UnsubscribeNulls<TSignal, TWrapper>();

    public static void Listen<TSignal>(object listener, Action<Dictionary<Type, object>> action) => Current?.Subscribe<TSignal>(listener, action, false);
    public static void Listen<TSignal>(object listener, Action action) => Current?.Subscribe<TSignal>(listener, action, false);
    public static void Listen<TSignal, T>(object listener, Action<T> action)
        where TSignal : ISignal<T> => Current?.Subscribe<TSignal, T>(listener, action, false);
    public static void StopListen<TSignal>(object listener) => Current?.UnSubscribe<TSignal>(listener);
    public static void Trigger<TSignal>(Dictionary<Type, object> message) => Current?.TriggerEvent<TSignal>(message);
    public static void Trigger<TSignal>() => Current?.TriggerEvent<TSignal>();
    public static void Trigger<TSignal, T>(T arg) where TSignal : ISignal<T> => Current?.TriggerEvent<TSignal, T>(arg);

    private static EventManagerWithContextClean? Current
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
        public EventManagerWithContextClean? Events;
    }
}
