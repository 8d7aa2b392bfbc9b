using Common.Windows;

namespace Common.Internet;

/// Says that something needs a network, and offers to try again.
public sealed partial class NoInternetWindow : Window
{
    /// Nothing happens while it is on its way.
    public void ShowNoInternet(Action? retry = null)
    {
        Log.Info(null, "No internet");
        if (IsPlayingShowTween) return;
        m_OkButton.OnClick.Set(Hide);
        if (retry != null) m_OkButton.OnClick.Add(retry);
        m_TextButton.Content = LocalizeStub.Localize(retry == null ? "ok" : "retry");
        Show();
    }
}
