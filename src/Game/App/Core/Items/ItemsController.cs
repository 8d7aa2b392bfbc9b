using App.Core.Alerts;
using App.Core.Items.Signal;
using Core.Canvases;

namespace App.Core.Items;

/// <summary>The screen of the things to own: vehicles and collections.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 300)]
public sealed class ItemsController : Component, IControlEntity
{
    private const string FeatureName = "Items", ViewKey = "ItemsScreen";
    private const int SiblingIndex = 1;

    [Inject] private MainCanvas m_MainCanvas = null!;
    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private List<IItemsNewAlertContainer> m_NewAlertContainers = null!;

    private ItemsScreenView m_View = null!;

    public TransportScreenView TransportScreenView => m_View.TransportScreenView;
    public CollectionsScreenView CollectionsScreenView => m_View.CollectionsScreenView;

    public OperationStatus Initing()
    {
        m_View = m_AssetLoader.InstantiateSync<ItemsScreenView>(ViewKey, m_MainCanvas.GetTransform())!;
        m_View.Node.SiblingIndex = SiblingIndex;
        m_View.Node.SetActive(false);
        m_EventManager.Subscribe<OpenItemsScreenSignal>(this, OpenScreen);
        m_EventManager.Subscribe<CloseItemsScreenSignal>(this, () => m_View.Node.SetActive(false));
        m_EventManager.Subscribe<SecondPassedWithCurrencyChangedSignal>(this, UpdateNewAlertStatuses);
        m_EventManager.Subscribe<UpdateItemsNewAlertStatusSignal>(this, UpdateNewAlertStatuses);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        UpdateNewAlertStatuses();
        return OperationStatus.Done;
    }

    private void OpenScreen()
    {
        m_View.Node.SetActive(true);
        m_View.SetDefaultState();
    }

    private void UpdateNewAlertStatuses() => m_View.AlertTabs.ShowNew(FeatureName, m_NewAlertContainers, m_EventManager);
}
