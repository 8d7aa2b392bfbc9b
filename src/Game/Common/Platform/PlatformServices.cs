using Common.KeyMaster;

namespace Common.Platform;

/// <summary>
/// The outside services of the running game. Those here need no network, no account and no settings;
/// another one takes a place before the first scene is loaded.
/// </summary>
public sealed class PlatformServices
{
    private readonly SilentAnalytics m_SilentAnalytics = new();

    public PlatformServices()
    {
        ProductAnalytics = m_SilentAnalytics;
        AppAnalytics = m_SilentAnalytics;
        Attribution = m_SilentAnalytics;
        SocialAnalytics = m_SilentAnalytics;
    }

    public static PlatformServices Current => Runtime.Current.State<PlatformServices>();

    public KeyMasterHolder Keys { get; set; } = new();
    public IAdMediation Ads { get; set; } = new BreakMediation();
    public IStoreService Store { get; set; } = new LocalStore();
    public IProductAnalytics ProductAnalytics { get; set; }
    public IAppAnalytics AppAnalytics { get; set; }
    public IAttribution Attribution { get; set; }
    public ISocialAnalytics SocialAnalytics { get; set; }
    public ILocalNotificationService Notifications { get; set; } = new HostNotifications();
    public AppLinks Links { get; } = new();
    public IHaptics Haptics { get; set; } = new NoHaptics();
    public IReviewDialog Review { get; set; } = new NoReviewDialog();
}
