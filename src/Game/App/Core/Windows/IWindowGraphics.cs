namespace App.Core.Windows;

/// What a view implements to become a window.
public interface IWindowGraphics
{
    /// Also called with true when a window that is already seen is revealed.
    void SetActive(bool isActive);
    SignalEventsProducer? SignalEvents { get; }
}
