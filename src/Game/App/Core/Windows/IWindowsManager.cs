namespace App.Core.Windows;

/// <summary>The one window manager: features open and close their windows by key.</summary>
public interface IWindowsManager
{
    /// <summary>`fill` writes what the window shows: right before it appears, and again each time it comes back into view.</summary>
    bool Open(string windowKey, Action? fill = null);
    /// <summary>Puts the window on the stack without showing it; it appears when those above it are gone.</summary>
    bool AddHiddenWindow(string windowKey, Action? fill = null);
    bool Close(string windowKey);
    /// <summary>"Back": closes the top window, if it allows that.</summary>
    bool PopWindow();
    bool CloseAll();

    /// <summary>Starts the registration of a window; `Submit` or `LazySubmit` ends it.</summary>
    IWindowBuilder Declare(string windowKey);
    bool Unregister(string windowKey);
    int UnsubscribeAllInContext<T>();
    int UnsubscribeAllInContext(Type targetContextType);

    bool HasWindow(string windowKey);
    bool HasWindowInStack(string windowKey);
    int WindowsInStackCount { get; }
    WindowPeekInfo Peek();
    IWindowStackEventsProducer StackEvents { get; }

    /// <summary>Lets popups open by themselves from now on.</summary>
    void SetReadyState();
    bool IsReady();
}
