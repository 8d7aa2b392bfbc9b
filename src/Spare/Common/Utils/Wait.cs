namespace Common.Utils;

/// <summary>A value that arrives later, once.</summary>
public sealed class Wait<T>(T waitingResult, bool isCompleted, Action<T>? onComplete)
{
    private T m_Object = waitingResult;
    private bool m_IsCompleted = isCompleted;
    private readonly Action<T>? m_OnComplete = onComplete;

    public T WaitingResult => m_Object;
    public bool IsCompleted => m_IsCompleted;

    public void Complete(T result)
    {
        if (m_IsCompleted)
        {
            Log.Error(null, $"operation already completed: type = {result?.GetType()}/value = {result}");
            return;
        }
        m_Object = result;
        m_IsCompleted = true;
        m_OnComplete?.Invoke(result);
    }
}
