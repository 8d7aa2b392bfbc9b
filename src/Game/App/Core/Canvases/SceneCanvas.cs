using App.Core.UI;
using Common.Advertisement;
using Common.Advertisement.Signals;

namespace Core.Canvases;

/// <summary>A layer of the screen. What hangs under `GetTransform` keeps clear of the ad banner.</summary>
public abstract class SceneCanvas : Component, IControlEntity
{
    private readonly Canvas m_Canvas;
    private readonly SafeArea m_SafeArea;
    [Inject] protected IEventManager m_EventManager = null!;
    [Inject] protected BannerController m_BannerController = null!;

    protected SceneCanvas(int order)
    {
        m_Canvas = Node.Attach(new Canvas(order));
        m_SafeArea = Node.Add(new SafeArea());
    }

    public Node GetTransform() => m_SafeArea.Node;
    public Canvas GetCanvas() => m_Canvas;

    public OperationStatus Initing()
    {
        FitSafeArea(m_BannerController.BannerIsEnabled());
        m_EventManager.Subscribe<BannerDisabledSignal>(this, () => FitSafeArea(false));
        return OperationStatus.Done;
    }

    protected virtual void OnSafeAreaChanged() { }

    private void FitSafeArea(bool bannerIsActive)
    {
        m_SafeArea.CalculateSafeArea(bannerIsActive);
        OnSafeAreaChanged();
    }
}
