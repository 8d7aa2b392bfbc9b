namespace App.Core.Windows;

/// <summary>One change of the stack: the window that is the top now, if it is known, and how many are left.</summary>
public readonly record struct StackOperationInfo(string StackOperationName, string? TopWindow, int StackCount);

public static class StackOperations
{
    public const string Push = "Push", Pop = "Pop";
}

public interface IWindowStackObserver { void NotifyOnStackChanged(StackOperationInfo info); }

public interface IWindowStackEventsProducer
{
    void Attach(IWindowStackObserver observer);
    void Detach(IWindowStackObserver observer);
}

internal sealed class WindowStackEventsProducer : EventProducer<IWindowStackObserver>, IWindowStackEventsProducer
{
    public void NotifyOnStackChanged(StackOperationInfo info) => NotifyAll(observer => observer.NotifyOnStackChanged(info));
}
