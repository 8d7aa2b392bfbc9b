namespace Common.EventManager;

/// <summary>One subscription.</summary>
public sealed record EventManagerDataListener(object Listener, IActionWrapper Wrapper, bool RemoveOnSceneChanged);
