namespace App.Core.UI.Windows.InfoPopup;

/// <summary>Tells the player something, for any feature that asks.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 0, typeof(ProxyWindowFeaturesController))]
public sealed class InfoPopupController : Component, IControlEntity
{
    [Inject] private IEventManager m_EventManager = null!;
    [FastPopup("InfoPopupView", closeOnFadeClick: false)] private InfoPopupView m_Popup = null!;

    public OperationStatus Initing()
    {
        m_EventManager.Subscribe<OpenInfoPopupSignal, InfoPopupConfig>(this, new WindowTurns<InfoPopupConfig>(m_Popup, m_Popup.Configure).Open);
        return OperationStatus.Done;
    }
}
