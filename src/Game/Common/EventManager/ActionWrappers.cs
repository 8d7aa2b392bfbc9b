namespace TemplateEvents;

/// <summary>A subscription's callback together with its owner.</summary>
public interface IActionWrapper
{
    object? Invoker { get; set; }
}

public static class EventManagerHelper
{
    /// <summary>True for an owner that the engine has destroyed.</summary>
    public static readonly Predicate<object?> NullPredicate = owner => owner != null && !owner.Alive();

    internal static bool IsThere(IActionWrapper wrapper) => wrapper.Invoker != null && !NullPredicate(wrapper.Invoker);
}

public sealed class ActionWrapperWithZeroArgs : IActionWrapper
{
    public Action? Action { get; set; }
    public object? Invoker { get; set; }

    /// <summary>False when the owner is gone.</summary>
    public bool Invoke()
    {
        if (!EventManagerHelper.IsThere(this)) return false;
        Action?.Invoke();
        return true;
    }
}

public sealed class ActionWrapperWithOneArgs<T> : IActionWrapper
{
    public Action<T>? Action { get; set; }
    public object? Invoker { get; set; }

    public bool Invoke(T arg)
    {
        if (!EventManagerHelper.IsThere(this)) return false;
        Action?.Invoke(arg);
        return true;
    }
}

/// <summary>The callback for a payload of several values.</summary>
public sealed class ActionWrapper : IActionWrapper
{
    public Action<Dictionary<Type, object>>? Action { get; set; }
    public object? Invoker { get; set; }

    public bool Invoke(Dictionary<Type, object> message)
    {
        if (!EventManagerHelper.IsThere(this)) return false;
        Action?.Invoke(message);
        return true;
    }
}
