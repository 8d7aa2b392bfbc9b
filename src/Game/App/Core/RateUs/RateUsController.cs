using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.RateUs.Scripts.Signals;
using App.Core.Support;
using Common.Analytics;
using Common.Platform;
using Common.PlayerCommon;
using Core.Currency.External.Signals;
using Utils.Timer;

namespace App.Core.RateUs.Scripts;

/// <summary>Asks now and then whether the player likes the game, never between two taps, and never again after an answer.</summary>
[ComponentBean, Stage(typeof(CoreSceneInitPhase), 10, typeof(ProxyWindowFeaturesController))]
public sealed class RateUsController : Component, IControlEntity
{
    private const string ViewKey = "RateUsRateView", ConfirmPopupKey = "RateUsConfirmPopup";
    private const int LowestPraise = 4;
    /// <summary>The system's dialog comes within these seconds, or the page in the store is opened.</summary>
    private const double AndroidWaitingTimeToShowNativeWindow = 3;
    /// <summary>Days before the first question, after one refusal, after two. The third is final.</summary>
    private static readonly int[] s_delayDays = [1, 3, 5];

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private IAnalyticsEventsRateUs m_AnalyticsEventsRateUs = null!;
    [Inject] private ClickerController m_ClickerController = null!;
    [FastPopup(ViewKey, closeOnFadeClick: false)] private RateUsRateView m_RateUsRateView = null!;
    [FastPopup(ConfirmPopupKey, closeOnFadeClick: false)] private ConfirmPopup m_ContactUsWindow = null!;

    private RateUsData m_Data = null!;

    private static PlatformServices Services => PlatformServices.Current;

    public OperationStatus Initing()
    {
        m_Data = m_DataManager.GetData<RateUsData>();
        if (m_Data.IsRated) return OperationStatus.Done;
        m_RateUsRateView.Init(score => Log.FailureOf(this, OnRateAgreeClicked(score)), OnRejectClicked);
        m_ContactUsWindow.Init(new ConfirmPopupInfo(OnContactUsSendClicked, m_ContactUsWindow.Close));
        m_EventManager.Subscribe<SpentSoftCurrencySignal>(this, () => Log.FailureOf(this, TryOpenRateUsAsync()));
        m_EventManager.Subscribe<BusinessOpenedSignal, string>(this, _ => Log.FailureOf(this, TryOpenRateUsAsync()));
        return OperationStatus.Done;
    }

    public OperationStatus PostInit()
    {
        if (m_Data.LastShownDate == 0)
            m_Data.LastShownDate = new DateTimeOffset((m_PlayerCommonController.GetData().FirstSession ?? RefDateTime.Now).Value.ToUniversalTime())
                .ToUnixTimeSeconds();
        return OperationStatus.Done;
    }

    private bool CanOpenRateWindow => !m_Data.IsRated && (uint)m_Data.RejectionCount < s_delayDays.Length
        && TimeMaster.UnixNow - m_Data.LastShownDate >= GetMinimumDelay();

    private long GetMinimumDelay() => s_delayDays[m_Data.RejectionCount] * TimeSpan.SecondsPerDay;

    private async Task TryOpenRateUsAsync()
    {
        if (m_ClickerController.IsWindowActive || !CanOpenRateWindow) return;
        try { await Services.Review.Prepare(); }
        catch (Exception e) { Log.Error(null, $"Get Android review info failed, reason: {e.Message}"); }
        // Another purchase may have opened the window meanwhile.
        if (!CanOpenRateWindow) return;
        m_Data.LastShownDate = TimeMaster.UnixNow;
        m_RateUsRateView.Reset();
        m_RateUsRateView.OpenUnasked();
        m_AnalyticsEventsRateUs.SendRateUsOpen();
    }

    private async Task OnRateAgreeClicked(int score)
    {
        if (m_Data.IsRated) return;
        m_Data.IsRated = true;
        m_RateUsRateView.Close();
        m_AnalyticsEventsRateUs.SendRateUsClose(score);
        if (score < LowestPraise) m_ContactUsWindow.Open();
        else if (!await TryShowReview()) Runtime.Host.OpenUrl(Services.Keys.AppLink);
    }

    private async Task<bool> TryShowReview()
    {
        Log.Info(null, "Requesting Android store review.");
        using var patience = new CancellationTokenSource();
        var clock = CallLater(patience.Cancel, AndroidWaitingTimeToShowNativeWindow);
        try { return await Services.Review.Show().WaitAsync(patience.Token); }
        catch (OperationCanceledException) { Log.Info(null, "[Rate Us Controller] Operation was canceled due to timeout."); }
        catch (Exception e) { Log.Error(null, $"Show Android review info failed, reason: {e.Message}"); }
        finally { clock.Stop(); }
        return false;
    }

    private void OnRejectClicked()
    {
        m_Data.RejectionCount++;
        m_RateUsRateView.Close();
    }

    private void OnContactUsSendClicked()
    {
        m_ContactUsWindow.Close();
        m_EventManager.TriggerEvent<SupportRequestSignal>();
    }
}
