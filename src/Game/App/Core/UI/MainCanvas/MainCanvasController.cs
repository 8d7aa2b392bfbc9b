using App.Core.Alerts;
using App.Core.Tutorial;
using Core.Canvases;

namespace App.Core.UI;

/// <summary>Makes the tab bar, and brings it the features' marks.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 1000)]
public sealed class MainCanvasController : Component, IControlEntity
{
    private const string BottomPanelKey = "MainCanvasBottomPanel";

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private MainCanvas m_MainCanvas = null!;
    [Inject] private TutorialSteps m_TutorialSteps = null!;
    private MainCanvasBottomPanelView? m_MainCanvasBottomPanelView;

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(BottomPanelKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_MainCanvasBottomPanelView = m_AssetLoader.InstantiateSync<MainCanvasBottomPanelView>(BottomPanelKey, m_MainCanvas.GetTransform());
        m_MainCanvasBottomPanelView?.Init();
        SetLock(m_TutorialSteps.LocksTabs);
        m_EventManager.Subscribe<SetMainCanvasNewAlertStatusSignal, NewAlertInfo>(this, SetNewAlertStatus);
        m_EventManager.Subscribe<SetMainCanvasAvailableAlertStatusSignal, AvailableAlertInfo>(this, SetAvailableAlertStatus);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        // The tab bar stands in front of the screens that features made meanwhile.
        m_MainCanvasBottomPanelView?.Node.SetLast();
        return OperationStatus.Done;
    }

    /// <summary>The tutorial locks the tabs while the player is to stay on one screen.</summary>
    public void SetLock(bool isLock) => m_MainCanvasBottomPanelView?.SetLock(isLock);
    private void SetNewAlertStatus(NewAlertInfo info) => m_MainCanvasBottomPanelView?.SetNewAlertStatus(info);
    private void SetAvailableAlertStatus(AvailableAlertInfo info) => m_MainCanvasBottomPanelView?.SetAvailableAlertStatus(info);
}
