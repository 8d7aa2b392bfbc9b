using App.Core.Alerts;
using App.Core.Investments.Signal;
using Core.Canvases;

namespace App.Core.Investments;

/// <summary>The investments screen. It shows one market at a time and knows none of them.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 135)]
public sealed class InvestmentsController : Component, IControlEntity
{
    public const string FeatureName = "Investments";
    public const string ViewKey = "InvestmentScreen";
    private const int SiblingIndex = 1, DefaultTab = 0;

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private MainCanvas m_MainCanvas = null!;
    [Inject] private List<IInvestmentsNewAlertContainer> m_NewAlertContainers = null!;
    [Inject] private List<IInvestmentsAvailableAlertHandler> m_AvailableAlertHandlers = null!;

    private readonly List<IInvestmentToggleObserver> m_Observers = [];
    private InvestmentsView m_View = null!;
    private InvestmentsAlertController m_AlertController = null!;

    /// <summary>The node in which a market hangs its view.</summary>
    public Node GetTransform() => m_View.GetTransform();

    public void RegisterObserver(IInvestmentToggleObserver observer)
    {
        if (Find(observer.Id) == null) m_Observers.Add(observer);
        else Log.Error(null, $"Error register observer. Observer with id [{observer.Id}] contains");
    }

    public void UnregisterObserver(IInvestmentToggleObserver observer) => m_Observers.Remove(observer);

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(ViewKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_View = m_AssetLoader.InstantiateSync<InvestmentsView>(ViewKey, m_MainCanvas.GetTransform())!;
        m_View.Node.SiblingIndex = SiblingIndex;
        m_View.Node.SetActive(false);
        m_View.Init(m_EventManager);
        m_AlertController = new InvestmentsAlertController(m_NewAlertContainers, m_AvailableAlertHandlers, m_EventManager, m_View.AlertTabs);

        m_EventManager.Subscribe<OpenInvestmentsScreenSignal>(this, Open);
        m_EventManager.Subscribe<CloseInvestmentsScreenSignal>(this, () => m_View.Node.SetActive(false));
        m_EventManager.Subscribe<InvestmentToggleChangeStatusSignal, InvestmentToggleStatusInfo>(this, OnToggle);
        m_EventManager.Subscribe<SecondPassedWithCurrencyChangedSignal>(this, m_AlertController.UpdateAlertStatuses);
        m_EventManager.Subscribe<UpdateInvestmentsNewAlertStatusSignal>(this, m_AlertController.UpdateNewAlertStatuses);
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        m_AlertController.UpdateAlertStatuses();
        SelectDefaultTab();
        return OperationStatus.Done;
    }

    private void Open()
    {
        m_View.Node.SetActive(true);
        SelectDefaultTab();
    }

    private void SelectDefaultTab()
    {
        foreach (var observer in m_Observers) observer.SetActiveView(observer.Id == DefaultTab);
        m_View.SetToggleStatus(DefaultTab, true);
    }

    private void OnToggle(InvestmentToggleStatusInfo toggle) => Find(toggle.Id)?.SetActiveView(toggle.IsOn);

    private IInvestmentToggleObserver? Find(int id) => m_Observers.Find(observer => observer.Id == id);
}
