using Common.Advertisement;

namespace Common.Platform;

/// <summary>No advertisements: a rewarded video is a short break on the screen. Interstitials and the banner do not exist.</summary>
public sealed class BreakMediation : IAdMediation
{
    private readonly BreakUnit m_Breaks = new();

    public bool HasUserConsent { get; set; }
    public string CountryCode => "";
    public float BannerHeight => 0;

    public void Start(string key, Action onStarted) => onStarted();
    public IAdUnit Rewarded(string unit) => m_Breaks;
    public IAdUnit Interstitial(string unit) => NothingToShow.Instance;
    public IAdBanner Banner(string unit) => NothingToShow.Instance;
    public void ShowDebugger() { }

    /// <summary>An ad that is never ready. It reports no failure: the game would ask for it again and again.</summary>
    private sealed class NothingToShow : IAdUnit, IAdBanner
    {
        public static readonly NothingToShow Instance = new();

        public bool IsReady => false;
        public void Load() { }
        public void Show(Prize? prize) { }
        public void Show() { }
        public void Hide() { }

        event Action? IAdUnit.Loaded { add { } remove { } }
        event Action<string>? IAdUnit.LoadFailed { add { } remove { } }
        event Action<string>? IAdUnit.DisplayFailed { add { } remove { } }
        event Action? IAdUnit.RewardReceived { add { } remove { } }
        event Action? IAdUnit.Hidden { add { } remove { } }
        event Action<AdInfo>? IAdUnit.RevenuePaid { add { } remove { } }
    }
}
