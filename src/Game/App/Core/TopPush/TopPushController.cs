using App.Core.UI;
using Common.Advertisement;
using Common.Advertisement.Signals;

namespace App.Core.TopPush;

/// <summary>Shows banners one after another, each when a great moment or an ad is over. The large one with a sum makes way for a window that opens.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class TopPushController : Component, IControlEntity, IWindowStackObserver
{
    private const string PanelKey = "TopPushPanel";
    private const double SecondsForWindow = 2, SecondsBetweenLooks = 0.2;

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private TopPushCanvas m_TopPushCanvas = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IWindowsManager m_WindowsManager = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;

    /// <summary>The first banner is on the screen, or waits for the ad to end.</summary>
    private readonly List<TopPushPanelConfig> m_PushQueue = [];
    private TopPushView? m_Panel;
    private bool m_DelayingPanelForInterstitial;
    /// <summary>The banner that slides out now will be shown again.</summary>
    private bool m_IsPutAside;
    private double m_LastWindow = double.MinValue;

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(PanelKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Panel = m_AssetLoader.InstantiateSync<TopPushView>(PanelKey, m_TopPushCanvas.GetTransform());
        if (m_Panel == null) Log.Error(null, "[TopPushController] the template of the banner did not load");
        m_Panel?.Init(TryShowNextPanel, () => m_PushQueue.Count > 1, () => m_WindowsManager.WindowsInStackCount > 0);
        m_EventManager.Subscribe<ShowTopPushPanelSignal, TopPushPanelConfig>(this, ShowPanel);
        m_EventManager.Subscribe<InterstitialShowSignal>(this, OnInterstitialShown);
        m_WindowsManager.StackEvents.Attach(this);
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_WindowsManager.StackEvents.Detach(this);

    private void ShowPanel(TopPushPanelConfig config)
    {
        // What the time away has earned comes before all that happened meanwhile.
        var isUrgent = config.Sum != null;
        m_IsPutAside |= isUrgent && m_Panel?.PutAside() == true;
        m_PushQueue.Insert(!isUrgent ? m_PushQueue.Count : m_IsPutAside || m_Panel?.IsShown != true ? 0 : 1, config);
        if (m_PushQueue.Count > 1) return;
        m_DelayingPanelForInterstitial = m_InterstitialController.IsShowingInterstitial;
        if (!m_DelayingPanelForInterstitial) ShowFirst();
    }

    private void ShowFirst()
    {
        var isFree = m_PushQueue[0].Sum != null ? Runtime.RealSinceStart >= m_LastWindow + SecondsForWindow : Attention.IsFreeForBanner;
        if (isFree) m_Panel?.ShowPanel(m_PushQueue[0]);
        else this.CallLater(ShowFirst, SecondsBetweenLooks);
    }

    void IWindowStackObserver.NotifyOnStackChanged(StackOperationInfo info)
    {
        if (info.StackOperationName != StackOperations.Push) return;
        m_LastWindow = Runtime.RealSinceStart;
        if (m_PushQueue is [{ Sum: not null }, ..]) m_IsPutAside |= m_Panel?.MakeWay() == true;
    }

    private void OnInterstitialShown()
    {
        if (!m_DelayingPanelForInterstitial) return;
        m_DelayingPanelForInterstitial = false;
        ShowFirst();
    }

    private void TryShowNextPanel()
    {
        if (m_IsPutAside) m_IsPutAside = false;
        else m_PushQueue.RemoveAt(0);
        if (m_PushQueue.Count > 0) ShowFirst();
    }
}
