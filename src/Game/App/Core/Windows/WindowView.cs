namespace App.Core.Windows;

/// The usual window: a component that is shown and hidden with its object.
public abstract class WindowView : Component, IWindowGraphics
{
    public SignalEventsProducer SignalEvents { get; } = new();
    /// There once the window is registered.
    internal WindowWrapper? Wrapper { get; set; }

    /// It can be seen.
    public bool IsActive { get; private set; }

    public virtual void SetActive(bool isActive)
    {
        IsActive = isActive;
        if (this.Alive()) Node.SetActive(isActive);
    }

    /// Shows the window. `fill` writes what it shows, right before it appears, and again each time it comes back into view.
    public bool Open(Action? fill = null) => (Wrapper ?? throw new InvalidOperationException($"{Name} is no window yet")).Open(fill);

    /// "Back" first leaves what lies open inside the window. Answers whether there was something.
    public virtual bool TryGoBack() => false;

    /// What "back" on the keyboard presses in a window that a tap beside it does not close.
    public virtual Button? BackButton => null;

    /// Asks the window manager to close this window.
    public void Close() => SignalEvents.ProduceCloseSignal();
}
