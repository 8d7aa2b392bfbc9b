namespace App.Core.UI.Windows.InputPopup;

/// <summary>Asks the player for a line of text, for any feature that wants one.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0, typeof(ProxyWindowFeaturesController))]
public sealed class InputPopupController : Component, IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;
    [FastPopup("InputPopupView", closeOnFadeClick: false)] private InputPopupView m_Popup = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<OpenInputPopupSignal, InputPopupConfig>(this, new WindowTurns<InputPopupConfig>(m_Popup, m_Popup.Configure).Open);
        return OperationStatus.Done;
    }
}
