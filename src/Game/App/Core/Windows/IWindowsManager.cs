namespace App.Core.Windows;

/// The one window manager: features open and close their windows by key.
public interface IWindowsManager
{
    bool Open(string windowKey);
    /// Puts the window on the stack without showing it; it appears when those above it are gone.
    bool AddHiddenWindow(string windowKey);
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
