namespace App.Core.UI.Windows.InfoPopup;

/// Tells the player something, for any feature that asks.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0, typeof(ProxyWindowFeaturesController))]
public sealed class InfoPopupController : Component, IControlEntity
{
    private const string PopupKey = "InfoPopupView";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [FastPopup(PopupKey, closeOnFadeClick: false)] private InfoPopupView m_Popup = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<OpenInfoPopupSignal, InfoPopupConfig>(this, OpenPopup);
        return OperationStatus.Done;
    }

    private void OpenPopup(InfoPopupConfig config)
    {
        m_Popup.Configure(config);
        m_WindowsManager.Open(PopupKey);
    }
}
