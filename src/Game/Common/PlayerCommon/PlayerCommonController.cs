using Common.Analytics;
using Utils.Timer;

namespace Common.PlayerCommon;

/// <summary>Counts what the player saw and bought, and tells analytics of the first launch.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartSceneInitPhase), -15), IgnoreOtherStages]
public sealed class PlayerCommonController : Component, IControlEntity
{
    private const string FirstLaunchKey = "FirstLaunchSend";

    [Inject] private IAnalyticsEventsCommon m_AnalyticsEventsCommon = null!;
    [Inject] private IDataManager m_DataManager = null!;
    /// <summary>The saved record. A store that reports an earlier purchase needs it before this controller has started.</summary>
    private PlayerCommonData m_PlayerCommonData => field ??= m_DataManager.GetData<PlayerCommonData>();

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        SendFirstLaunch();
        return OperationStatus.Done;
    }

    public PlayerCommonData GetData() => m_PlayerCommonData;
    public bool IsFirstLaunch => m_PlayerCommonData.IsFirstLaunch;

    public int ADViewsCounter => m_PlayerCommonData.ADViewsCounter;

    public void IncreaseAddViews()
    {
        m_PlayerCommonData.ADViewsCounter++;
        m_AnalyticsEventsCommon.UpdatePlayerProps(GetUserProperties());
    }

    /// <summary>The blanks at the end belong to the names.</summary>
    public Dictionary<string, object> GetUserProperties() => new()
    {
        ["ad_views_counter "] = m_PlayerCommonData.ADViewsCounter,
        ["in_app_counter "] = m_PlayerCommonData.InAppCounter,
    };

    public int GetInappCounter() => m_PlayerCommonData.InAppCounter;
    public void IncreaseInappCounter() => m_PlayerCommonData.IncreaseInApp();
    public void SetPayingPerson() => m_PlayerCommonData.PayingPerson = true;

    public bool InCheckInterstitialSkipByOldPurchases
    {
        get => m_PlayerCommonData.InCheckInterstitialSkipByOldPurchases;
        set => m_PlayerCommonData.InCheckInterstitialSkipByOldPurchases = value;
    }

    public bool IsAdsInterstitialDisabledByOldPurchases
    {
        get => m_PlayerCommonData.IsAdsInterstitialDisabledByOldPurchases;
        set => m_PlayerCommonData.IsAdsInterstitialDisabledByOldPurchases = value;
    }

    public bool IsAdsInterstitialDisabled { get => m_PlayerCommonData.IsAdsInterstitialDisabled; set => m_PlayerCommonData.IsAdsInterstitialDisabled = value; }
    public bool IsBannerDisabled { get => m_PlayerCommonData.IsBannerDisabled; set => m_PlayerCommonData.IsBannerDisabled = value; }

    public int InterstitialViewed { get => m_PlayerCommonData.InterstitialViewed; set => m_PlayerCommonData.InterstitialViewed = value; }

    /// <summary>Starts again at 0 every day.</summary>
    public int InterstitialViewedByDay
    {
        get
        {
            if (CheckNewDayStarted()) m_PlayerCommonData.InterstitialViewedByDay = 0;
            return m_PlayerCommonData.InterstitialViewedByDay;
        }
        set => m_PlayerCommonData.InterstitialViewedByDay = value;
    }

    public bool CheckNewDayStarted() => TimeMaster.Now.Date > (m_PlayerCommonData.LastInterstitialViewed?.Value ?? TimeMaster.Default).Date;

    public void IncreaseInterstitialViewed()
    {
        var today = InterstitialViewedByDay;
        InterstitialViewed++;
        InterstitialViewedByDay = today + 1;
        m_PlayerCommonData.LastInterstitialViewed = RefDateTime.Now;
    }

    /// <summary>Tells analytics once for each installation, whether or not there was a saved game.</summary>
    private void SendFirstLaunch()
    {
        if (Runtime.Preferences.GetInt(FirstLaunchKey) == 1) return;
        if (m_PlayerCommonData.FirstSession == null)
        {
            Log.Error(null, "m_PlayerCommonData.FirstSession == null");
            m_PlayerCommonData.FirstSession = RefDateTime.Now;
        }
        m_AnalyticsEventsCommon.SendEventFirstLaunch(m_PlayerCommonData.FirstSession.Value);
        Log.Info(null, "PlayerCommonController >>> FirstLaunchSend");
        Runtime.Preferences.SetInt(FirstLaunchKey, 1);
        Runtime.Preferences.Save();
    }
}
