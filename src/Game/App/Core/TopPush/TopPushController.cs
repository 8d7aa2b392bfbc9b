using Common.Advertisement;
using Common.Advertisement.Signals;

namespace App.Core.TopPush;

/// Shows banners one after another. While an ad covers the screen, they wait.
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class TopPushController : Component, IControlEntity
{
    private const string PanelKey = "TopPushPanel";

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private TopPushCanvas m_TopPushCanvas = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;

    /// The first one is the one that shows, or that waits for the ad.
    private readonly Queue<TopPushPanelConfig> m_PushQueue = new();
    private TopPushView? m_Panel;
    private bool m_DelayingPanelForInterstitial;

    public OperationStatus PreInit()
    {
        m_AssetLoader.RequestToLoadAddressableAsset<Template>(PanelKey);
        return OperationStatus.Done;
    }

    public OperationStatus Initing()
    {
        m_Panel = m_AssetLoader.InstantiateSync<TopPushView>(PanelKey, m_TopPushCanvas.GetTransform());
        m_Panel?.Init(TryShowNextPanel, () => m_PushQueue.Count > 1);
        m_EventManager.Subscribe<ShowTopPushPanelSignal, TopPushPanelConfig>(this, ShowPanel);
        m_EventManager.Subscribe<InterstitialShowSignal>(this, OnInterstitialShown);
        return OperationStatus.Done;
    }

    private void ShowPanel(TopPushPanelConfig config)
    {
        m_PushQueue.Enqueue(config);
        if (m_PushQueue.Count > 1) return;
        m_DelayingPanelForInterstitial = m_InterstitialController.IsShowingInterstitial;
        if (!m_DelayingPanelForInterstitial) m_Panel?.ShowPanel(config);
    }

    private void OnInterstitialShown()
    {
        if (!m_DelayingPanelForInterstitial) return;
        m_DelayingPanelForInterstitial = false;
        m_Panel?.ShowPanel(m_PushQueue.Peek());
    }

    private void TryShowNextPanel()
    {
        m_PushQueue.Dequeue();
        if (m_PushQueue.TryPeek(out var next)) m_Panel!.ShowPanel(next);
    }
}
