namespace Common.Advertisement;

/// <summary>Says that an ad could not be shown, and shows the stand-in that developers see instead of one.</summary>
[ComponentBean]
[Stage(typeof(StartSceneInitPhase), -30, typeof(ProxyWindowFeaturesController)), Stage(typeof(CoreSceneInitPhase), -30, typeof(ProxyWindowFeaturesController))]
public sealed class AdsWindowController : Component, IControlEntity, IAdsWindowController
{
    private const string ErrorKey = "AdsErrorWindow", DummyKey = "DummyAdsWindow";

    [Inject] private IWindowsManager m_WindowsManager = null!;
    [FastPopup(ErrorKey, closeOnFadeClick: true)] private IWindowGraphics? m_ErrorWindow = null;
    [FastPopup(DummyKey, closeOnFadeClick: true, onClosed: nameof(OnDummyClosed))] private IWindowGraphics? m_DummyWindow = null;
    private Action? m_OnDummyClosed;

    public void ShowErrorWindow()
    {
        if (m_ErrorWindow != null) m_WindowsManager.Open(ErrorKey);
    }

    public void ShowDummyWindow(string key, Action callback)
    {
        if (m_DummyWindow == null) return;
        m_OnDummyClosed += callback;
        m_WindowsManager.Open(DummyKey);
    }

    private void OnDummyClosed()
    {
        var callback = m_OnDummyClosed;
        m_OnDummyClosed = null;
        callback?.Invoke();
    }
}
