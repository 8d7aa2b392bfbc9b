namespace App.Core.Windows;

/// <summary>Hears every state a window enters (`WindowStates`).</summary>
public interface IWindowStatementObserver { void NotifyOnStateChanged(string windowKey, string stateKey); }

public interface IWindowOpenedObserver { void NotifyOnWindowOpened(string windowKey); }
public interface IWindowClosedObserver { void NotifyOnWindowClosed(string windowKey); }
public interface IWindowOpenCloseObserver : IWindowOpenedObserver, IWindowClosedObserver;

public interface IWindowStateEventsProducer
{
    void Attach(IWindowClosedObserver observer);
    void Attach(IWindowOpenedObserver observer);
    void Attach(IWindowOpenCloseObserver observer);
    void Attach(IWindowStatementObserver observer);
    void Detach(IWindowStatementObserver observer);
}

internal sealed class WindowStateEventsProducer(string windowKey) : EventProducer<IWindowStatementObserver>, IWindowStateEventsProducer
{
    private readonly EventProducer<IWindowOpenedObserver> m_Opened = new();
    private readonly EventProducer<IWindowClosedObserver> m_Closed = new();

    public void Attach(IWindowOpenedObserver observer) => m_Opened.Attach(observer);
    public void Attach(IWindowClosedObserver observer) => m_Closed.Attach(observer);

    public void Attach(IWindowOpenCloseObserver observer)
    {
        m_Opened.Attach(observer);
        m_Closed.Attach(observer);
    }

    public void NotifyOnStateChanged(string state)
    {
        NotifyAll(observer => observer.NotifyOnStateChanged(windowKey, state));
        if (state == WindowStates.Opened) m_Opened.NotifyAll(observer => observer.NotifyOnWindowOpened(windowKey));
        if (state == WindowStates.Closed) m_Closed.NotifyAll(observer => observer.NotifyOnWindowClosed(windowKey));
    }
}
