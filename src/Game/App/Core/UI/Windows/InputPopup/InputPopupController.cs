namespace App.Core.UI.Windows.InputPopup;

/// Asks the player for a line of text, for any feature that wants one.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0, typeof(ProxyWindowFeaturesController))]
public sealed class InputPopupController : Component, IControlEntity
{
    private const string PopupKey = "InputPopupView";

    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [FastPopup(PopupKey, closeOnFadeClick: false)] private InputPopupView m_Popup = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<OpenInputPopupSignal, InputPopupConfig>(this, OpenPopup);
        return OperationStatus.Done;
    }

    private void OpenPopup(InputPopupConfig config)
    {
        m_Popup.Configure(config);
        m_WindowsManager.Open(PopupKey);
    }
}
