namespace App.Core.Windows;

/// Hears every state a window enters (`WindowStates`).
public interface IWindowStatementObserver { void NotifyOnStateChanged(string windowKey, string stateKey); }

public interface IWindowStateEventsProducer
{
    void Attach(IWindowStatementObserver observer);
    void Detach(IWindowStatementObserver observer);
}

internal sealed class WindowStateEventsProducer(string windowKey) : EventProducer<IWindowStatementObserver>, IWindowStateEventsProducer
{
    public void NotifyOnStateChanged(string state) => NotifyAll(observer => observer.NotifyOnStateChanged(windowKey, state));
}
