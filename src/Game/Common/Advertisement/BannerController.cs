/*
 * Decides at the start whether there is a banner, and creates it once the ad service is ready. The
 * answer for the canvases is known before the banner exists, as m_Banner stays null until the
 * waiting task has made it.
 */
using System.Collections;
using Common.Advertisement.Signals;
using Common.Platform;
using Common.PlayerCommon;

namespace Common.Advertisement;

/// <summary>The banner at the bottom of the screen. This component stays for the whole run, also without a banner, because the canvases ask it.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartSceneInitPhase), -14), IgnoreOtherStages]
public sealed class BannerController : Component, IControlEntity
{
    [Inject] private AdsController m_AdsController = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private IEventManager m_EventManager = null!;

    private bool m_IsEnable;
    private IAdBanner? m_Banner;

    public bool BannerIsEnabled() => m_IsEnable;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        m_IsEnable = m_AdsController.GetAdBalanceDto().BannerEnabled;
        Log.Info(null, $"[AdsController] m_BannerEnabled = {m_IsEnable}");
        // Both sides must agree: a balance of true with a saved switch-off gives false. The line
        // logged above shows the balance alone.
        m_IsEnable &= !m_PlayerCommonController.IsBannerDisabled;
        if (m_IsEnable) StartTask(CreateWhenPossible());
        return OperationStatus.Done;
    }

    public void EnableBanner()
    {
        // Does nothing while the banner is still awaited; CreateWhenPossible shows it by itself.
        if (m_IsEnable) m_Banner?.Show();
    }

    /// <summary>Switches it off for good: this is saved.</summary>
    public void DisableBanner()
    {
        m_PlayerCommonController.IsBannerDisabled = true;
        // Cleared before the signal, so listeners who ask BannerIsEnabled already get false.
        m_IsEnable = false;
        m_Banner?.Hide();
        m_EventManager.TriggerEvent<BannerDisabledSignal>();
        Log.Info(null, "Banner >>> disabled now");
    }

    private IEnumerator CreateWhenPossible()
    {
        yield return Wait.Until(() => m_AdsController.IsAdSdkFullInitialized);
        // DisableBanner may have been called during the wait, when there was no banner to hide
        // yet.
        if (!m_IsEnable) yield break;
        m_Banner = PlatformServices.Current.Ads.Banner(PlatformServices.Current.Keys.BannerAdUnit);
        m_Banner.Show();
    }
}
