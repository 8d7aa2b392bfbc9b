using System.Collections.Concurrent;
using Hivorn;

namespace OrvelDispatcher;

/// <summary>Brings work of other threads into the main loop: one piece a frame, in the order it came.</summary>
[ComponentBean]
public sealed class DispatcherSceneController : Component, IUpdate
{
    private readonly ConcurrentQueue<Action?> m_Actions = new();

    /// <summary>Takes work from any thread.</summary>
    public void BeginInvoke(Action? action) => m_Actions.Enqueue(action);

    public void Update()
    {
        if (m_Actions.TryDequeue(out var action)) action?.Invoke();
    }
}
