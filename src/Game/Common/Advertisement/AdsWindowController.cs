/*
 * Opens the two ad notices by key and turns the closing of the dummy one into a single callback. A
 * CloseObserver listens to that window's state events and takes itself off at the first Closed
 * state. When a window is null, nothing opens and nobody is called back.
 */
namespace Common.Advertisement;

/// <summary>Says that an ad could not be shown, and shows the stand-in that developers see instead of one.</summary>
[ComponentBean]
[Stage(typeof(StartSceneInitPhase), -30, typeof(ProxyWindowFeaturesController)), Stage(typeof(CoreSceneInitPhase), -30, typeof(ProxyWindowFeaturesController))]
public sealed class AdsWindowController : Component, IControlEntity, IAdsWindowController
{
    private const string ErrorKey = "AdsErrorWindow", DummyKey = "DummyAdsWindow";

    [Inject] private IWindowsManager m_WindowsManager = null!;
    [FastWindow(ErrorKey)] private AdsNoticeWindow? m_ErrorWindow = null;
    [FastWindow(DummyKey)] private AdsNoticeWindow? m_DummyWindow = null;

    public void ShowErrorWindow()
    {
        if (m_ErrorWindow != null) m_WindowsManager.Open(ErrorKey);
    }

    public void ShowDummyWindow(string key, Action callback)
    {
        if (m_DummyWindow == null) return;
        var events = m_DummyWindow.Wrapper!.StateEvents;
        // Attached before opening, so that no state change is missed.
        events.Attach(new CloseObserver(callback, events));
        m_WindowsManager.Open(DummyKey);
    }
}

/// <summary>Tells once that a window has closed.</summary>
internal sealed class CloseObserver(Action callback, IWindowStateEventsProducer events) : IWindowStatementObserver
{
    public void NotifyOnStateChanged(string windowKey, string stateKey)
    {
        if (stateKey != WindowStates.Closed) return;
        // Detached before the callback, which may open the same window again; this observer would
        // otherwise hear that closing too.
        events.Detach(this);
        callback();
    }
}
