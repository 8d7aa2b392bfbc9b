namespace App.Core.Windows;

/// <summary>A handle on one registered window.</summary>
public sealed class WindowWrapper(IWindowsManager manager, string windowKey, IWindowStateEventsProducer stateEvents, IWindowSignalsProducer signalsEvents)
{
    public IWindowStateEventsProducer StateEvents { get; } = stateEvents;
    public IWindowSignalsProducer SignalsEvents { get; } = signalsEvents;

    public bool Open(Action? fill = null) => manager.Open(windowKey, fill);
    /// <summary>Opened and not closed yet, whether or not another window covers it.</summary>
    public bool IsOpen => manager.HasWindowInStack(windowKey);
    public bool Close() => manager.Close(windowKey);
}
