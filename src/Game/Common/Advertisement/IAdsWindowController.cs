namespace Common.Advertisement;

/// <summary>The small windows of the ads, in each scene its own.</summary>
public interface IAdsWindowController
{
    /// <summary>Stands for an ad; `callback` is called when it has closed, whatever closed it.</summary>
    void ShowDummyWindow(string key, Action callback);
    void ShowErrorWindow();
}
