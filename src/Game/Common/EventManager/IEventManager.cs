namespace TemplateEvents;

/// <summary>
/// The bus on which features talk to each other. A signal is a class without members, used only as a key;
/// a payload travels beside it, and its type must be exactly the subscription's.
/// A listener has one subscription for each signal. Delivery is at once, in the order of subscription.
/// </summary>
public interface IEventManager
{
    void Init();

    /// <summary>Services that outlive the scene pass false for `removeOnSceneChanged`.</summary>
    void Subscribe<TSignal>(object listener, Action<Dictionary<Type, object>> action, bool removeOnSceneChanged = true);
    void Subscribe<TSignal>(object listener, Action action, bool removeOnSceneChanged = true);
    void Subscribe<TSignal, T>(object listener, Action<T> action, bool removeOnSceneChanged = true) where TSignal : ISignal<T>;
    void UnSubscribe<TSignal>(object listener);

    void TriggerEvent<TSignal>(Dictionary<Type, object> message);
    void TriggerEvent<TSignal>();
    void TriggerEvent<TSignal, T>(T arg) where TSignal : ISignal<T>;

    /// <summary>Drops the subscriptions of that signal whose listener was destroyed.</summary>
    void UnsubscribeNulls<TSignal, TWrapper>() where TWrapper : IActionWrapper;
    void UnsubscribeSceneChangeListeners();
}

/// <summary>A signal that carries a T.</summary>
public interface ISignal<T>;
