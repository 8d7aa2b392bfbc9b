namespace Engine;

/// Who is called when something happens. One that fails is logged, and the next one is called.
public sealed class Listeners
{
    private readonly List<Action> m_calls = [];

    public int Count => m_calls.Count;
    public void Add(Action call) => m_calls.Add(call);
    public void Remove(Action call) => m_calls.Remove(call);
    public void Clear() => m_calls.Clear();
    /// The only one from now on.
    public void Set(Action call) { Clear(); Add(call); }

    public void Raise()
    {
        foreach (var call in m_calls.ToArray())
            try { call(); }
            catch (Exception e) { Log.Exception(call.Target, e, call.Method.Name); }
    }
}

public sealed class Listeners<T>
{
    private readonly List<Action<T>> m_calls = [];

    public int Count => m_calls.Count;
    public void Add(Action<T> call) => m_calls.Add(call);
    public void Remove(Action<T> call) => m_calls.Remove(call);
    public void Clear() => m_calls.Clear();
    public void Set(Action<T> call) { Clear(); Add(call); }

    public void Raise(T value)
    {
        foreach (var call in m_calls.ToArray())
            try { call(value); }
            catch (Exception e) { Log.Exception(call.Target, e, call.Method.Name); }
    }
}
