using App.Core.TopPush;
using App.Core.UI.Windows.DownloadProgressPopup;
using Hivorn;

namespace Samples;

/// <summary>What the game tells the player from above and in the middle.</summary>
public sealed class NoticesSample() : GameSample("A notice comes down from the top, and goes by itself. A download that tells no progress gets one.")
{
    [Inject] private TopPushCanvas m_top = null!;
    [Inject] private DownloadProgressPopupController m_download = null!;

    protected override void OnCreated()
    {
        m_top.InvokeTestPush();
        Say("a notice is on its way");
        CallLater(() =>
        {
            m_download.OpenPopup(new DownloadProgressPopupConfig(null, true));
            Game.Scenes.FindAll<DownloadProgressPopupView>().First().StartFakeProgressAnimation();
            Say("something is downloaded");
        }, 5);
        CallLater(() =>
        {
            m_download.ClosePopup();
            Say("it is there");
        }, 9);
    }
}
