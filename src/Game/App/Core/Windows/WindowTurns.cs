namespace App.Core.Windows;

/// <summary>Lets those who want the same window take turns: the next one is shown when the one before it was closed.</summary>
public sealed class WindowTurns<T> : IWindowClosedObserver
{
    private readonly WindowView m_Window;
    private readonly Action<T> m_Fill;
    /// <summary>The first is the one that shows.</summary>
    private readonly Queue<T> m_Waiting = new();

    public WindowTurns(WindowView window, Action<T> fill)
    {
        (m_Window, m_Fill) = (window, fill);
        window.Wrapper!.StateEvents.Attach(this);
    }

    /// <summary>Shows the content in its turn. Content that waits already is not added again; content that was just answered is.</summary>
    public void Open(T content)
    {
        if (m_Waiting.Skip(m_Window.IsAnswered ? 1 : 0).Contains(content)) return;
        m_Waiting.Enqueue(content);
        if (m_Waiting.Count == 1) Show();
    }

    void IWindowClosedObserver.NotifyOnWindowClosed(string windowKey)
    {
        if (m_Waiting.TryDequeue(out _) && m_Waiting.Count > 0) Show();
    }

    private void Show()
    {
        var content = m_Waiting.Peek();
        m_Window.Open(() => m_Fill(content));
    }
}
