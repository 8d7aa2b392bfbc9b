using Common.AssetBundleService;

namespace App.Core.UI.Windows.DownloadProgressPopup;

public sealed record DownloadProgressPopupConfig(Action? AcceptAction, bool CloseOnAccept);

/// Shows how far a download is. One at a time.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0, typeof(ProxyWindowFeaturesController))]
public sealed class DownloadProgressPopupController : Component, IControlEntity
{
    private const string PopupKey = "DownloadProgressPopupView";

    [Inject] private IWindowsManager m_WindowsManager = null!;
    [FastPopup(PopupKey, closeOnFadeClick: false, onClosed: nameof(UnlockPopup))] private DownloadProgressPopupView m_Popup = null!;

    public bool IsBusy { get; private set; }

    public void OpenPopup(DownloadProgressPopupConfig config)
    {
        if (IsBusy) return;
        IsBusy = true;
        m_Popup.Configure(config);
        m_WindowsManager.Open(PopupKey);
    }

    public void SetProgress(DownloadProgress progress) => m_Popup.SetProgress(progress.Progress);
    public void SetButtonInteractable(bool isInteractable) => m_Popup.SetButtonInteractable(isInteractable);
    public void ClosePopup() => m_WindowsManager.Close(PopupKey);

    private void UnlockPopup() => IsBusy = false;
}
