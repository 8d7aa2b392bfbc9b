namespace Common.Advertisement;

/// The small windows of the ads, in each scene its own.
public interface IAdsWindowController
{
    /// Stands for an ad; `callback` is called when it has closed, whatever closed it.
    void ShowDummyWindow(string key, Action callback);
    void ShowErrorWindow();
}
