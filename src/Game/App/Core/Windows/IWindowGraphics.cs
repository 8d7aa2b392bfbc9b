namespace App.Core.Windows;

/// <summary>What a view implements to become a window.</summary>
public interface IWindowGraphics
{
    /// <summary>Also called with true when a window that is already seen is revealed.</summary>
    void SetActive(bool isActive);
    SignalEventsProducer? SignalEvents { get; }
}
