/*
 * Queues posted calls from any thread until the main loop runs them, so that code after an await
 * resumes there. Enter makes this the thread's current context, and disposing the returned Scope
 * puts the former one back.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings awaited code back into the main loop.</summary>
internal sealed class MainLoopContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> m_calls = new();

    public override void Post(SendOrPostCallback call, object? state) => m_calls.Enqueue((call, state));

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (Current == this) call(state);
        else throw new NotSupportedException("the main loop is not waited for");
    }

    public void Run()
    {
        // The count is read once: with three calls queued, one that the first of them posts waits
        // for the next Run, so calls that keep posting cannot hold up the frame.
        for (var left = m_calls.Count; left > 0 && m_calls.TryDequeue(out var next); left--)
            try { next.Call(next.State); }
            catch (Exception e) { Log.Exception("awaited code", e); }
    }

    public Scope Enter()
    {
        var before = Current;
        SetSynchronizationContext(this);
        return new Scope(before);
    }

    public readonly struct Scope(SynchronizationContext? before) : IDisposable
    {
        public void Dispose() => SetSynchronizationContext(before);
    }
}
