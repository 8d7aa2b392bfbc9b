/*
 * Guards interstitials with rests, taps, task progress and saved switches. A request comes
 * directly or through AddTap, is checked by GetRefusal and goes on to AdsController; when the ad
 * closes, Complete counts it and starts the next rest. Update runs the timer down only while the
 * game has focus and no interstitial is showing. The settings are taken once, in Initing, which
 * must run before the switches that turn interstitials off.
 */
using Common.Advertisement.Dto;
using Common.Advertisement.Signals;
using Common.Analytics;
using Common.Internet;
using Common.PlayerCommon;
using Common.Scene;
using Utils.Timer;

namespace Common.Advertisement;

/// <summary>Decides when an interstitial may interrupt the player: never at the start, never soon after another ad.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartSceneInitPhase), -10), IgnoreOtherStages]
public sealed class InterstitialController : Component, IControlEntity, IUpdate, IFocusListener
{
    [Inject] private AdsController m_AdsController = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private IAnalyticsEventsCommon m_Analytics = null!;
    [Inject] private ISceneController m_SceneController = null!;

    private AdBalanceDto m_AdBalanceDto = new();
    private InterstitialBalance m_InterstitialBalance = InterstitialBalance.Default();
    private bool m_IsEnabled;
    private bool m_HasFocus = true;
    private int m_Taps;
    private int m_CurrentTask;
    /// <summary>
    /// Interstitials completed in this run; it is not saved and only chooses the next rest.
    /// </summary>
    private int m_ShownCount;
    /// <summary>Time until the next one may come; runs while the game is seen and no ad is.</summary>
    private readonly MasterTimer m_ShowTimer = new(0, 0, speed: 1);

    public bool IsShowingInterstitial { get; private set; }

    // ---- start

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        m_AdBalanceDto = m_AdsController.GetAdBalanceDto();
        var balance = m_PlayerCommonController.IsFirstLaunch ? m_AdBalanceDto.FirstLaunchInterstitialBalance : m_AdBalanceDto.InterstitialBalance;
        // An empty list would make GetNextCooldown divide by zero. The whole balance is then
        // replaced, not just its list: a start delay of 150 and rests of 60 seconds.
        m_InterstitialBalance = balance is { InterstitialsCooldown.Count: > 0 } ? balance : InterstitialBalance.Default();
        m_IsEnabled = m_AdBalanceDto.AdsInterstitialEnabled && !m_PlayerCommonController.IsAdsInterstitialDisabled;
        // Starts full, so the first tap already asks: with a setting of 5 it makes 6, which is
        // enough.
        m_Taps = m_AdBalanceDto.AdsInterstitialTaps;
        Log.Info(null, $"[AdsController] m_AdsInterstitialEnabled = {m_AdBalanceDto.AdsInterstitialEnabled}");
        Log.Info(null, $"[AdsController] m_AdsInterstitialTaps = {m_Taps}");
        Log.Info(null, $"[AdsController] m_AdsInterstitialFirstLaunchFromTask = {m_AdBalanceDto.AdsInterstitialFirstLaunchFromTask}");
        Log.Info(null, $"[AdsController] m_DisableInterstitialByOldPurchases = {m_AdBalanceDto.DisableInterstitialByOldPurchases}");
        Log.Info(null, $"[AdsController] m_InterstitialBalance = {m_InterstitialBalance}");
        Log.Info(null, "Interstitial >>> Start timer");
        StartTimer(m_InterstitialBalance.StartDelay);
        // One that failed to display calls nobody back, and the next may come at once.
        m_AdsController.OnSomeAdReturnScreen += () => IsShowingInterstitial = false;
        return OperationStatus.Done;
    }

    public void Update()
    {
        // Once the time has come the timer is left alone, so its completion is logged once for
        // each rest.
        if (!m_IsEnabled || IsShowingInterstitial || !m_HasFocus || IsTimeToShow) return;
        if (m_ShowTimer.Tick()) Log.Info(null, "Interstitial >>> OnTimeToShowTimerComplete");
    }

    /// <summary>
    /// Zero itself does not count yet; the timer must have gone below it.
    /// </summary>
    private bool IsTimeToShow => m_ShowTimer.Timer() < 0;

    public void OnFocus(bool hasFocus) => m_HasFocus = hasFocus;

    // ---- showing

    /// <summary>The statistics hear where it came, and after what.</summary>
    public void ShowInterstitial(string place, string reason, bool ignoreTimers = false) =>
        ShowInterstitial(_ => m_Analytics.SendAdView(AnalyticsInfo.Interstitial, place, reason), ignoreTimers);

    /// <summary>`callback` hears when the ad closes. A refused request calls nobody back.</summary>
    public void ShowInterstitial(Action<bool>? callback = null, bool ignoreTimers = false)
    {
        if (GetRefusal(ignoreTimers) is { } refusal)
        {
            Log.Info(null, $"Interstitial >>> {refusal}");
            return;
        }
        Log.Info(null, "Interstitial >>> ShowInterstitial");
        // Set before the call, so that a callback or a failed display arriving during it can clear
        // the flag last.
        IsShowingInterstitial = true;
        var isShown = m_AdsController.ShowInterstitial(output =>
        {
            // Real interstitials report false, since they earn nothing; the dummy window reports
            // true. The finally block counts the view and starts the next rest even if the
            // caller's callback throws.
            try { callback?.Invoke(output.IsSuccess); }
            finally { Complete(); }
        }, new AdsInputParams(""));
        if (!isShown)
        {
            IsShowingInterstitial = false;
            Log.Info(null, "Interstitial >>> There is no interstitial yet");
            return;
        }
        // Only an accepted request uses up the taps. After a refusal they stay, and the next tap
        // asks again.
        m_Taps = 0;
    }

    /// <summary>
    /// Null means that it may be shown; otherwise the first obstacle found is the text for the log.
    /// ignoreTimers lifts only the two time checks, not the internet, the switches or the task.
    /// </summary>
    private string? GetRefusal(bool ignoreTimers)
    {
        if (!NoInternetController.HasInternet) return "No internet connection";
        if (!m_IsEnabled) return "Interstitial disabled";
        if (m_CurrentTask < m_AdBalanceDto.AdsInterstitialFirstLaunchFromTask)
            return "Task < m_AdsInterstitialFirstLaunchFromTask, so too early to show Interstitial";
        if (IsShowingInterstitial) return "Another one is on the screen";
        // LastRewardTime begins at negative infinity, so this passes before any reward. With a
        // delay of 30 and a reward at second 100, a request at 120 is refused and one at 130
        // passes.
        if (!ignoreTimers && Runtime.RealSinceStart - m_AdsController.LastRewardTime < m_InterstitialBalance.AfterRewardDelay)
            return "Timer from reward still running, so Too early to show Interstitial";
        if (!ignoreTimers && !IsTimeToShow) return "Timer still running, so Too early to show Interstitial";
        return m_SceneController.IsStartNow ? "Start scene active, so no interstitial man" : null;
    }

    private void Complete()
    {
        // A real ad has cleared this already on leaving the screen, but for the dummy window this
        // is the only place that does.
        IsShowingInterstitial = false;
        m_PlayerCommonController.IncreaseInterstitialViewed();
        StartTimer(GetNextCooldown());
        m_EventManager.TriggerEvent<InterstitialShowSignal>();
    }

    private void StartTimer(int seconds)
    {
        m_ShowTimer.SetMaxTimer(seconds);
        m_ShowTimer.SetTimerToMax();
        Log.Info(null, "Interstitial >>> killed and start new interstitial timer");
    }

    private int GetNextCooldown()
    {
        var cooldowns = m_InterstitialBalance.InterstitialsCooldown;
        // The count goes up before the index is worked out. With rests [60, 90] the first
        // interstitial is followed by SecondDelay, the second by index 0 (60), the third by index
        // 1 (90), and the fourth by 60 again.
        return m_ShownCount++ == 0 ? m_InterstitialBalance.SecondDelay : cooldowns[(m_ShownCount - 2) % cooldowns.Count];
    }

    // ---- what others tell

    public void OnRewardAdShown() => m_AdsController.LastRewardTime = Runtime.RealSinceStart;
    public void SetCompleteTask(int value) => m_CurrentTask = value;
    public int GetInterstitialViewedCount() => m_PlayerCommonController.InterstitialViewed;

    public void AddTap()
    {
        // With a setting of 0 each tap asks. The request still has to pass all the checks, timers
        // included.
        if (++m_Taps >= m_AdBalanceDto.AdsInterstitialTaps) ShowInterstitial();
        else Log.Info(null, $"Interstitial >>> do more actions to I can show you interstitial: {m_Taps}/{m_AdBalanceDto.AdsInterstitialTaps}");
    }

    /// <summary>Switches it off for good: this is saved.</summary>
    public void Disable()
    {
        m_PlayerCommonController.IsAdsInterstitialDisabled = true;
        m_IsEnabled = false;
        Log.Info(null, "Interstitial >>> disabled now");
    }

    /// <summary>Leaves players alone who had paid before this was first asked, if the settings want it.</summary>
    public void SetInterstitialEnabledByOldPurchases(bool value)
    {
        // The payments are judged only at the first call ever, as the next flag is kept with the
        // player; a later true changes nothing.
        if (!m_PlayerCommonController.InCheckInterstitialSkipByOldPurchases && value)
        {
            m_PlayerCommonController.IsAdsInterstitialDisabledByOldPurchases = true;
            Log.Info(null, "Interstitial >>> Players has payments, so AdsInterstitialEnabled ready set to false");
        }
        m_PlayerCommonController.InCheckInterstitialSkipByOldPurchases = true;
        if (!m_PlayerCommonController.IsAdsInterstitialDisabledByOldPurchases || !m_AdBalanceDto.DisableInterstitialByOldPurchases) return;
        Log.Info(null, "Interstitial >>> Players has payments, and func on, so AdsInterstitialEnabled set to false");
        // Holds for this run only. Initing does not read the verdict on old purchases, so this
        // method has to be called again after each start.
        m_IsEnabled = false;
        Log.Info(null, $"Interstitial >>> AdsInterstitialEnabled after checks: {m_IsEnabled}");
    }
}
