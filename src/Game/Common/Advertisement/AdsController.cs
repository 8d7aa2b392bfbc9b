/*
 * Runs a rewarded and an interstitial slot and keeps the game silent while one of their ads covers
 * the screen. Initing reads the balance and starts the ad service, whose answer wires the slots'
 * events and only then starts the slots. A request passes the internet check, then goes to a dummy
 * window in debug mode or through TryShow, which mutes the game and marks the screen as taken
 * until the slot reports the return. Revenue events are queued under a lock and sent on by a task
 * that wakes about once a second.
 */
using System.Collections;
using Common.Advertisement.Dto;
using Common.Advertisement.Signals;
using Common.Analytics;
using Common.Internet;
using Common.Platform;
using Common.PlayerCommon;
using Common.ZemtarLiveOps;

namespace Common.Advertisement;

/// <summary>Shows a video for a benefit, and the raw interstitials behind `InterstitialController`. The game is silent meanwhile.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartAdsPhase), -20), IgnoreOtherStages]
public sealed class AdsController : Component, IControlEntity
{
    public const string BalanceKey = "AdBalance";

    /// <summary>
    /// Pairs the info with the format of its slot, which the slot's revenue event does not pass
    /// along.
    /// </summary>
    private readonly record struct RevenueEvent(string AdFormat, AdInfo AdInfo);

    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private ZemtarLiveOpsContainer m_LiveOpsContainer = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private PlayerCommonController m_PlayerCommonController = null!;
    [Inject] private IAnalyticsEventsCommon m_AnalyticsEvents = null!;

    /// <summary>
    /// Filled by the slots' revenue handlers and emptied by ForwardRevenue; both lock on the list
    /// itself.
    /// </summary>
    private readonly List<RevenueEvent> m_RevenueEvents = [];
    private readonly AdsKeys m_Keys = new(PlatformServices.Current.Keys);
    private readonly AdSlot m_Rewarded, m_Interstitial;
    private AdBalanceDto m_AdBalanceDto = new();
    /// <summary>
    /// Null means that no ad has muted the game. A value, even 0, is the volume to put back.
    /// </summary>
    private float? m_VolumeBeforeAd;
    private bool m_IsFullInitialized;

    /// <summary>
    /// The slots exist from here on, so readiness can be asked early; it is false until a slot is
    /// started. They get this component as owner, which runs their delayed reloads.
    /// </summary>
    public AdsController()
    {
        var ads = PlatformServices.Current.Ads;
        m_Rewarded = new AdSlot(AdKind.Reward, ads.Rewarded(m_Keys.RewardUnit), m_Keys.RewardUnit, this);
        m_Interstitial = new AdSlot(AdKind.Interstitial, ads.Interstitial(m_Keys.InterstitioalUnit), m_Keys.InterstitioalUnit, this);
    }

    /// <summary>Developers see a window in place of every ad; it always succeeds.</summary>
    public bool IsDebug { get; set; }
    public bool IsAdSdkInitialized { get; private set; }
    /// <summary>
    /// Debug mode counts as ready, because Initing then skips the ad service and its answer would
    /// never come.
    /// </summary>
    public bool IsAdSdkFullInitialized => m_IsFullInitialized || IsDebug;
    public bool IsEnabled => true;
    /// <summary>
    /// The connection is asked at each read, so a loaded ad stops being ready as soon as the
    /// internet is gone.
    /// </summary>
    public bool IsRewardReady => (IsDebug || m_Rewarded.IsReady) && NoInternetController.HasInternet;
    public bool IsRewardedAdReady => IsRewardReady;
    public bool IsInterstitialAdReady => (IsDebug || m_Interstitial.IsReady) && NoInternetController.HasInternet;
    public bool IsInterAdReady => IsInterstitialAdReady;

    /// <summary>An ad covers the screen.</summary>
    public bool IsShowing { get; private set; }

    /// <summary>The last rewarded video, in real seconds since the start.</summary>
    public double LastRewardTime { get; internal set; } = double.NegativeInfinity;

    public event Action<bool>? OnRewardedAdAvailableChange;
    public event Action? OnRewardedAdShown;
    public event Action? OnInterstitialAdShown;
    public event Action? OnSomeAdCatchScreen;
    public event Action? OnSomeAdReturnScreen;

    /// <summary>The windows belong to the current scene.</summary>
    private static IAdsWindowController Windows => ApplicationContext.GetContext()!.GetBean<IAdsWindowController>();

    public AdBalanceDto GetAdBalanceDto() => m_AdBalanceDto;
    public void SetDebugAds(bool isOn) => m_Keys.DebugAds = isOn;
    public void SetEnableAds(bool isOn) => m_Keys.EnabledAds = isOn;

    // ---- start

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        if (m_ConfigLoader.LoadLiveOpsConfig(BalanceKey, out AdBalanceDto? balance)) m_AdBalanceDto = balance;
        else Log.Error(null, "ads balance not loaded");
        // The subscription must outlive scene changes, as this component does.
        m_EventManager.Subscribe<UpdateLiveopsSignal>(this, TakeNewBalance, removeOnSceneChanged: false);

        // Set before the ad service has answered; wait for IsAdSdkFullInitialized where real ads
        // are needed.
        IsAdSdkInitialized = true;
        if (IsDebug) Log.Error(null, "[AdsController] debug mode is on");
        else
        {
            PlatformServices.Current.Ads.HasUserConsent = true;
            PlatformServices.Current.Ads.Start(m_Keys.AppID, OnMediationStarted);
        }
        StartTask(ForwardRevenue());
        return OperationStatus.Done;
    }

    private void TakeNewBalance()
    {
        // A missing or empty record leaves the present settings in force. A new one replaces the
        // object, so whoever kept the result of GetAdBalanceDto still holds the earlier one.
        var balance = m_LiveOpsContainer.Get<AdBalanceDto>(BalanceKey);
        if (balance is { IsExist: true, Object: { } settings }) m_AdBalanceDto = settings;
    }

    private void OnMediationStarted()
    {
        // A second answer would attach the handlers again, and listeners would hear each event
        // twice.
        if (m_IsFullInitialized) return;
        m_IsFullInitialized = true;

        // The slot raises OnReturnScreen before OnHidden, so the sound is back and IsShowing is
        // false when the callback runs. A failed display completes nothing.
        m_Interstitial.OnHidden += () => m_Interstitial.Complete(isSuccess: false);
        // A slot that is not started never becomes ready, and TryLoad does not load it, so real
        // interstitials stay off.
        if (m_AdBalanceDto.AdsInterstitialEnabled) Start(m_Interstitial);

        m_Rewarded.OnLoaded += () => OnRewardedAdAvailableChange?.Invoke(true);
        m_Rewarded.OnDisplayFailed += () => Windows.ShowErrorWindow();
        m_Rewarded.OnReward += () =>
        {
            // The reward can come while the ad is still open. The sound returns here already, and
            // the later call from ReturnScreen finds no kept volume and changes nothing.
            RestoreVolume();
            m_Rewarded.Complete(isSuccess: true);
            OnRewardedAdShown?.Invoke();
            m_AnalyticsEvents.SendAdsVeiwed();
        };
        Start(m_Rewarded);
    }

    /// <summary>
    /// The handlers go on before slot.Start, because that asks for the first ad at once.
    /// </summary>
    private void Start(AdSlot slot)
    {
        slot.OnReturnScreen += ReturnScreen;
        slot.OnRevenue += info =>
        {
            lock (m_RevenueEvents) m_RevenueEvents.Add(new(slot.Format, info));
        };
        slot.Start();
    }

    // ---- rewarded video

    /// <summary>Calls back only when the reward was earned. Every request counts as a view; a developer's window does when it has closed.</summary>
    public void ShowRewardedVideo(Action<AdsOutputParams>? callback, AdsInputParams inputParams)
    {
        Log.Info(null, "NoInternetController.HasInternet");
        // LastRewardTime is set before the caller's callback, so an interstitial requested from
        // there already meets the rest after a reward.
        ShowRewardedInstance(output =>
        {
            if (output.IsSuccess) LastRewardTime = Runtime.RealSinceStart;
            if (IsDebug) m_PlayerCommonController.IncreaseAddViews();
            callback?.Invoke(output);
            m_EventManager.TriggerEvent<RewardVideoShownSignal, string>(inputParams.Place);
        }, inputParams);
        if (!IsDebug && NoInternetController.HasInternet) m_PlayerCommonController.IncreaseAddViews();
    }

    /// <summary>A rewarded video that is not counted.</summary>
    public void ShowRewardedInstance(Action<AdsOutputParams>? callback, AdsInputParams inputParams)
    {
        if (!NoInternetController.HasInternet) Windows.ShowErrorWindow();
        else if (IsDebug) ShowDummy(callback, inputParams);
        else TryShow(m_Rewarded, callback, inputParams);
    }

    private static void ShowDummy(Action<AdsOutputParams>? callback, AdsInputParams inputParams) =>
        Windows.ShowDummyWindow("DummyAdsWindow", () => callback?.Invoke(new AdsOutputParams(true, inputParams.Place)));

    // ---- interstitial

    /// <summary>Shows an interstitial; false when there is none, and nobody is called back.</summary>
    public bool ShowInterstitial(Action<AdsOutputParams>? callback, AdsInputParams inputParams)
    {
        if (!NoInternetController.HasInternet) return false;
        // The dummy window bypasses TryShow, so IsShowing and the volume stay as they are.
        if (IsDebug) ShowDummy(callback, inputParams);
        else if (!TryShow(m_Interstitial, callback, inputParams)) return false;
        // Raised once the request is accepted, not when the ad closes.
        OnInterstitialAdShown?.Invoke();
        return true;
    }

    // ---- the screen and the sound

    private bool TryShow(AdSlot slot, Action<AdsOutputParams>? callback, AdsInputParams inputParams)
    {
        // Refuses while an ad is showing, or when the slot is not ready and a new load does not
        // make it ready at once. A refused request has therefore still asked for an ad, which may
        // serve the next one.
        if (IsShowing || !slot.IsReady && !slot.TryLoad()) return false;
        // Sound and flag are set before Show, so that a failure reported during that call finds
        // them set and can undo them.
        Mute();
        IsShowing = true;
        try
        {
            slot.Show(callback, inputParams);
            OnSomeAdCatchScreen?.Invoke();
            return true;
        }
        catch (Exception e)
        {
            Log.Error(null, $"AdsController ListenAdsCallback {e.Message} source: {e.Source}");
            IsShowing = false;
            RestoreVolume();
            return false;
        }
    }

    private void ReturnScreen()
    {
        // The flag and the sound are put back before listeners hear of it, so a listener may ask
        // for the next ad.
        IsShowing = false;
        RestoreVolume();
        OnSomeAdReturnScreen?.Invoke();
    }

    private void Mute()
    {
        // Keeps only the first volume. At 0.8, a second Mute without a restore would otherwise
        // store 0, and the game would stay silent.
        m_VolumeBeforeAd ??= Runtime.Host.Sound.Volume;
        Runtime.Host.Sound.Volume = 0;
    }

    private void RestoreVolume()
    {
        if (m_VolumeBeforeAd is { } volume) Runtime.Host.Sound.Volume = volume;
        m_VolumeBeforeAd = null;
    }

    // ---- revenue

    private IEnumerator ForwardRevenue()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            // The lock covers sending and clearing together, so an event cannot slip in between
            // and be cleared unsent.
            lock (m_RevenueEvents)
            {
                foreach (var (format, info) in m_RevenueEvents)
                {
                    var country = PlatformServices.Current.Ads.CountryCode;
                    Log.Info(null, $"ADS >>> revenue of {format}: {info}, {country}");
                    m_AnalyticsEvents.SendReportRevenue(format, info.Placement, info.AdUnitIdentifier, country, info.NetworkName, info.Revenue, "USD");
                }
                m_RevenueEvents.Clear();
            }
        }
    }
}
