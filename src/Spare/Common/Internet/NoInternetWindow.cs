using Common.Windows;

namespace Common.Internet;

/// <summary>Says that something needs a network, and offers to try again.</summary>
public sealed partial class NoInternetWindow : Window
{
    /// <summary>Nothing happens while it is on its way.</summary>
    public void ShowNoInternet(Action? retry = null)
    {
        Log.Info(null, "No internet");
        if (IsPlayingShowTween) return;
        m_OkButton.OnClick.ReplaceAll(Hide);
        if (retry == null) SetOk();
        else SetOnRetry(retry);
        Show();
    }

    private void SetOk() => m_TextButton.Content = LocalizeStub.Localize("ok");

    private void SetOnRetry(Action retry)
    {
        m_TextButton.Content = LocalizeStub.Localize("retry");
        m_OkButton.OnClick.Add(retry);
    }
}
