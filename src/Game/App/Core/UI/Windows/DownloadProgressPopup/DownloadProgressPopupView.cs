using System.Globalization;

namespace App.Core.UI.Windows.DownloadProgressPopup;

/// <summary>A bar, and a button that waits for its end.</summary>
public sealed partial class DownloadProgressPopupView : WindowView
{
    /// <summary>Button that rests until the download has ended: there is no way back before.</summary>
    public override Button BackButton => m_AcceptButton;

    public void Configure(DownloadProgressPopupConfig config)
    {
        Runtime.Tweens.Kill(this);
        SetProgress(0);
        SetButtonInteractable(false);
        m_AcceptButton.OnClick.ReplaceAll(() =>
        {
            config.AcceptAction?.Invoke();
            if (config.CloseOnAccept) Close();
        });
    }

    /// <summary>`progress` goes from 0 to 1.</summary>
    public void SetProgress(float progress)
    {
        m_ProgressText.Content = string.Format(CultureInfo.InvariantCulture, "{0:0}%", progress * 100);
        m_ProgressBar.Value = progress;
    }

    /// <summary>Three seconds of progress, for a download that tells none.</summary>
    public void StartFakeProgressAnimation() =>
        Tween.Virtual(0, 1, 3, progress => SetProgress((float)progress)).Target(this).OnComplete(() => SetButtonInteractable(true));

    public void SetButtonInteractable(bool isInteractable) => m_AcceptButton.Interactable = isInteractable;
}
