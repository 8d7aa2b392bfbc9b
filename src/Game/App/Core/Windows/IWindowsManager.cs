namespace App.Core.Windows;

/// The one window manager: features open and close their windows by key.
public interface IWindowsManager
{
    /// `fill` writes what the window shows: right before it appears, and again each time it comes back into view.
    bool Open(string windowKey, Action? fill = null);
    /// Puts the window on the stack without showing it; it appears when those above it are gone.
    bool AddHiddenWindow(string windowKey, Action? fill = null);
    bool Close(string windowKey);
    /// "Back": closes the top window, if it allows that.
    bool PopWindow();
    bool CloseAll();

    /// Starts the registration of a window; `Submit` or `LazySubmit` ends it.
    IWindowBuilder Declare(string windowKey);
    bool Unregister(string windowKey);
    int UnsubscribeAllInContext<T>();
    int UnsubscribeAllInContext(Type targetContextType);

    bool HasWindow(string windowKey);
    bool HasWindowInStack(string windowKey);
    int WindowsInStackCount { get; }
    WindowPeekInfo Peek();
    IWindowStackEventsProducer StackEvents { get; }

    /// From now on popups may open by themselves.
    void SetReadyState();
    bool IsReady();
}
