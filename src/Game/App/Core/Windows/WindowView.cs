namespace App.Core.Windows;

/// The usual window: a component that is shown and hidden with its object.
public abstract class WindowView : Component, IWindowGraphics
{
    public SignalEventsProducer SignalEvents { get; } = new();

    public virtual void SetActive(bool isActive)
    {
        if (this.Alive()) Node.SetActive(isActive);
    }

    /// Asks the window manager to close this window.
    public void Close() => SignalEvents.ProduceCloseSignal();
}
