/*
 * Runs three scenes on a timetable: a pushed notice at once, a download popup from 5 to 9, and a
 * shop window at 10. The services come from injection, so the fields must be filled before
 * OnCreated runs.
 */
using App.Core.Clicker.Awaiters;
using App.Core.TopPush;
using App.Core.UI.Windows.DownloadProgressPopup;
using App.Core.Windows;
using Hivorn;

namespace Samples;

/// <summary>What the game tells the player from above and in the middle.</summary>
public sealed class NoticesSample() : GameSample("A notice comes down from the top, and goes by itself. A download that tells no progress gets one.")
{
    [Inject] private TopPushCanvas m_top = null!;
    [Inject] private DownloadProgressPopupController m_download = null!;
    [Inject] private IWindowsManager m_windows = null!;

    protected override void OnCreated()
    {
        m_top.InvokeTestPush();
        Say("a notice is on its way");
        CallLater(() =>
        {
            m_download.OpenPopup(new DownloadProgressPopupConfig(null, true));
            // First throws if there is no view, so OpenPopup has to have put it into a scene by
            // now.
            Game.Scenes.FindAll<DownloadProgressPopupView>().First().StartFakeProgressAnimation();
            Say("something is downloaded");
        }, 5);
        CallLater(() =>
        {
            m_download.ClosePopup();
            Say("it is there");
        }, 9);
        var shop = new ClickerAwaiterContainer("ShopWindow", onOpenedAction: () => Say("the shop did not wait in the queue"));
        CallLater(() =>
        {
            // The opened action runs only if Open returns true; a refused window says nothing.
            if (m_windows.Open(shop.WindowKey, shop.UpdateWindowAction)) shop.OnOpenedAction?.Invoke();
        }, 10);
    }
}
