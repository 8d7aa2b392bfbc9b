namespace Common.EventManager;

/// One subscription.
public sealed record EventManagerDataListener(object Listener, IActionWrapper Wrapper, bool RemoveOnSceneChanged);
