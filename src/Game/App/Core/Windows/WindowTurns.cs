namespace App.Core.Windows;

/// Lets those who want the same window take turns: the next one is shown when the one before it was closed.
public sealed class WindowTurns<T> : IWindowClosedObserver
{
    private readonly WindowView m_window;
    private readonly Action<T> m_fill;
    /// The first is the one that shows.
    private readonly Queue<T> m_waiting = new();

    public WindowTurns(WindowView window, Action<T> fill)
    {
        (m_window, m_fill) = (window, fill);
        window.Wrapper!.StateEvents.Attach(this);
    }

    /// What waits already is not said again.
    public void Open(T content)
    {
        if (m_waiting.Contains(content)) return;
        m_waiting.Enqueue(content);
        if (m_waiting.Count == 1) Show();
    }

    void IWindowClosedObserver.NotifyOnWindowClosed(string windowKey)
    {
        if (m_waiting.TryDequeue(out _) && m_waiting.Count > 0) Show();
    }

    private void Show()
    {
        var content = m_waiting.Peek();
        m_window.Open(() => m_fill(content));
    }
}
