using System.Runtime.CompilerServices;

namespace Common.PelmoWebRequestSystem;

public interface ICompletable
{
    bool IsCompleted { get; }
    void Complete();
}

/// <summary>A result that arrives later, once. Code can await it, tasks can yield it.</summary>
public sealed class Future<T>(T promisingResult, bool isCompleted, Action<bool, T>? onComplete) : INotifyCompletion, ICompletable, IFinished
{
    private T m_Object = promisingResult;
    private Action? m_Continuation;

    public bool IsCompleted { get; private set; } = isCompleted;
    bool IFinished.IsFinished => IsCompleted;

    /// <summary>The first result, as long as there is no other.</summary>
    public T GetResult() => m_Object;
    public Future<T> GetAwaiter() => this;

    public void OnCompleted(Action continuation)
    {
        if (IsCompleted) continuation();
        else m_Continuation = continuation;
    }

    public void Complete(bool success, T result)
    {
        if (IsCompleted)
        {
            Log.Error(null, $"operation already completed: type = {typeof(T)}/value = {result}");
            return;
        }
        m_Object = result;
        IsCompleted = true;
        onComplete?.Invoke(success, result);
        m_Continuation?.Invoke();
    }

    /// <summary>Ends without a result: the callback is not called, code that awaits the result goes on.</summary>
    public void Complete()
    {
        if (IsCompleted)
        {
            Log.Error(null, "operation already completed");
            return;
        }
        IsCompleted = true;
        m_Continuation?.Invoke();
    }
}
