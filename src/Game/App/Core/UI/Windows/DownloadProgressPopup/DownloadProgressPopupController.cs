using Common.AssetBundleService;

namespace App.Core.UI.Windows.DownloadProgressPopup;

/// <summary>Action of the button once the download is there.</summary>
public sealed record DownloadProgressPopupConfig(Action? AcceptAction, bool CloseOnAccept);

/// <summary>Shows how far a download is. One at a time.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0, typeof(ProxyWindowFeaturesController))]
public sealed class DownloadProgressPopupController : Component, IControlEntity
{
    [FastPopup("DownloadProgressPopupView", closeOnFadeClick: false)] private DownloadProgressPopupView m_Popup = null!;

    public bool IsBusy => m_Popup.Wrapper!.IsOpen;

    public void OpenPopup(DownloadProgressPopupConfig config)
    {
        if (IsBusy) return;
        m_Popup.Configure(config);
        m_Popup.Open();
    }

    public void SetProgress(DownloadProgress progress) => m_Popup.SetProgress(progress.Progress);
    public void SetButtonInteractable(bool isInteractable) => m_Popup.SetButtonInteractable(isInteractable);
    public void ClosePopup() => m_Popup.Close();
}
