using System.Globalization;

namespace App.Core.UI.Windows.DownloadProgressPopup;

/// A bar, and a button that waits for its end.
public sealed partial class DownloadProgressPopupView : WindowView
{
    public void Configure(DownloadProgressPopupConfig config)
    {
        SetProgress(0);
        SetButtonInteractable(false);
        m_AcceptButton.OnClick.Set(() =>
        {
            config.AcceptAction?.Invoke();
            if (config.CloseOnAccept) Close();
        });
    }

    /// From 0 to 1.
    public void SetProgress(float progress)
    {
        m_ProgressText.Content = string.Format(CultureInfo.InvariantCulture, "{0:0}%", progress * 100);
        m_ProgressBar.Value = progress;
    }

    /// Three seconds of progress, for a download that tells none.
    public void StartFakeProgressAnimation() => Tween.Virtual(0, 1, 3, progress => SetProgress((float)progress)).Target(this).OnComplete(() => SetButtonInteractable(true));

    public void SetButtonInteractable(bool isInteractable) => m_AcceptButton.Interactable = isInteractable;
}
