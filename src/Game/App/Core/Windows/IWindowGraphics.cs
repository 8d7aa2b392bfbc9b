namespace App.Core.Windows;

/// <summary>Contract of a view that is a window.</summary>
public interface IWindowGraphics
{
    /// <summary>Shows or hides the view. A window that is seen already may be shown again.</summary>
    void SetActive(bool isActive);
    SignalEventsProducer? SignalEvents { get; }
}
