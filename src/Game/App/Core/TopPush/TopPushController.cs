using Common.Advertisement;
using Common.Advertisement.Signals;

namespace App.Core.TopPush;

/// <summary>Shows banners one after another, the first when an ad is over.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 999)]
public sealed class TopPushController : Component, IControlEntity
{
    private const string PanelKey = "TopPushPanel";

    [Inject] private AssetLoader m_AssetLoader = null!;
    [Inject] private TopPushCanvas m_TopPushCanvas = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private InterstitialController m_InterstitialController = null!;
    [Inject] private AdsController m_AdsController = null!;

    /// <summary>The first banner is on the screen, or waits for the ad to end.</summary>
    private readonly Queue<TopPushPanelConfig> m_PushQueue = [];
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
        if (m_Panel == null) Log.Error(null, "[TopPushController] the template of the banner did not load");
        m_Panel?.Init(TryShowNextPanel, () => m_PushQueue.Count > 1);
        m_EventManager.Subscribe<ShowTopPushPanelSignal, TopPushPanelConfig>(this, ShowPanel);
        m_EventManager.Subscribe<InterstitialShowSignal>(this, OnInterstitialShown);
        // An ad that failed to display only gives the screen back.
        m_AdsController.OnSomeAdReturnScreen += OnInterstitialShown;
        return OperationStatus.Done;
    }

    protected override void OnDestroyed() => m_AdsController.OnSomeAdReturnScreen -= OnInterstitialShown;

    private void ShowPanel(TopPushPanelConfig config)
    {
        m_PushQueue.Enqueue(config);
        if (m_PushQueue.Count > 1) return;
        m_DelayingPanelForInterstitial = m_InterstitialController.IsShowingInterstitial;
        if (!m_DelayingPanelForInterstitial) ShowFirst();
    }

    private void ShowFirst() => m_Panel?.ShowPanel(m_PushQueue.Peek());

    private void OnInterstitialShown()
    {
        if (!m_DelayingPanelForInterstitial) return;
        m_DelayingPanelForInterstitial = false;
        ShowFirst();
    }

    private void TryShowNextPanel()
    {
        m_PushQueue.Dequeue();
        if (m_PushQueue.Count > 0) ShowFirst();
    }
}
