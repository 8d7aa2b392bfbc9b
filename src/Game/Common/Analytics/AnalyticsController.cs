using App.Core.Deeplink;
using Common.Analytics.Dto;
using Common.Platform;
using Common.SupportMail;
using Common.SupportMail.Signals;

namespace Common.Analytics;

/// <summary>Starts the analytics services, where the player's region allows it.</summary>
[ComponentBean(Context = typeof(GlobalContext)), Stage(typeof(StartSceneInitPhase), -20), IgnoreOtherStages]
public sealed class AnalyticsController : Component, IControlEntity
{
    public const string AttributionEnvironmentKey = "attribution_environment";
    private const string GdprKey = "gdpr";
    private const string GdprAnswerKey = "gdpr_answer";

    [Inject] private IDataManager m_DataManager = null!;
    [Inject] private ConfigLoader m_ConfigLoader = null!;
    [Inject] private IRegionController m_RegionController = null!;
    [Inject] private IUserIdController m_UserIdController = null!;
    [Inject] private IEventManager m_EventManager = null!;
    [Inject] private AnalyticEvents m_AnalyticEvents = null!;
    [Inject] private DeeplinkController m_DeeplinkController = null!;

    public AttributionEnvironment AttributionEnvironment { get; private set; }

    private static PlatformServices Services => PlatformServices.Current;

    public OperationStatus Initing()
    {
        Node.SurviveSceneLoads();
        if (IsRegionAllowed()) StartProductAnalytics();
        StartAttribution();
        StartAppAnalytics();
        SendConsentOnce();
        m_EventManager.Subscribe<UpdateUserIdSignal>(this, UpdateUserId, removeOnSceneChanged: false);
        return OperationStatus.Done;
    }

    public void ShowPrivacyPolicy() => Runtime.Host.OpenUrl(Services.Keys.PrivacyPolicyUrl);
    public void ShowTermsOfUse() => Runtime.Host.OpenUrl(Services.Keys.TermsOfUseUrl);
    public void UpdateUserId() => Services.ProductAnalytics.SetUserId(m_UserIdController.GetUserId());

    private bool IsRegionAllowed()
    {
        // Without the list of regions no player is counted.
        if (!m_ConfigLoader.LoadLiveOpsConfig("AllowedRegionsConfig", out AllowedRegionsDto? allowed)) return false;
        return !allowed.IsEnabled || m_RegionController.GetRegion() is { } region && allowed.Include?.Contains(region) == true;
    }

    private void StartProductAnalytics()
    {
        var id = m_UserIdController.GetUserId();
        Services.ProductAnalytics.Start(Services.Keys.ProductAnalyticsApiKey, string.IsNullOrEmpty(id) ? null : id);
    }

    private void StartAttribution()
    {
        var name = Runtime.Preferences.GetString(AttributionEnvironmentKey);
        if (name == "") name = m_DataManager.GetData<AnalyticsData>().AnalyticsLiveOpsDto?.AttributionEnvironment ?? "";
        AttributionEnvironment = Enum.TryParse<AttributionEnvironment>(name, ignoreCase: true, out var environment)
            ? environment
            : AttributionEnvironment.Production;
        Services.Attribution.Start(Services.Keys.AttributionAppToken, AttributionEnvironment, DeferredDeeplinkCallback);
    }

    private void StartAppAnalytics()
    {
        var (analytics, isGranted) = (Services.AppAnalytics, Services.Ads.HasUserConsent);
        analytics.CheckDependencies(state =>
        {
            if (state != "available")
            {
                Log.Error(this, $"app analytics cannot start: {state}");
                return;
            }
            Log.Info(this, $"consent {(isGranted ? "granted" : "denied")}");
            analytics.SetConsent(isGranted);
        });
    }

    private void SendConsentOnce()
    {
        if (Runtime.Preferences.GetInt(GdprKey) != 0) return;
        Runtime.Preferences.SetInt(GdprKey, 1);
        Runtime.Preferences.Save();
        // A failure here must not stop the start of the game.
        try { m_AnalyticEvents.SendGdpr(Runtime.Preferences.GetInt(GdprAnswerKey) == 1); }
        catch (Exception e) { Log.Exception(this, e); }
    }

    /// <summary>The link that brought a new player here, known only after the installation.</summary>
    public void DeferredDeeplinkCallback(string url)
    {
        Log.Info(null, $"AnalyticsController - Deferred Deeplink callback: {url}");
        m_DeeplinkController.SetDeeplink(url);
    }
}
