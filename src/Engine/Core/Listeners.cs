namespace Engine;

/// <summary>What is called when something happens. One that fails is logged, and the next one is called.</summary>
public abstract class ListenerList<TCall> where TCall : Delegate
{
    private readonly List<TCall> m_calls = [];

    public void Add(TCall call) => m_calls.Add(call);
    /// <summary>Is called before the others, and finds things as they were.</summary>
    public void AddFirst(TCall call) => m_calls.Insert(0, call);
    public void Remove(TCall call) => m_calls.Remove(call);
    public void Clear() => m_calls.Clear();
    /// <summary>The only one from now on.</summary>
    public void ReplaceAll(TCall call) { Clear(); Add(call); }

    private protected void Each(Action<TCall> raise)
    {
        foreach (var call in m_calls.ToArray())
            try { raise(call); }
            catch (Exception e) { Log.Exception(call.Target, e, call.Method.Name); }
    }
}

public sealed class Listeners : ListenerList<Action>
{
    public void Raise() => Each(call => call());
}

public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Raise(T value) => Each(call => call(value));
}
