namespace Common.Platform;

/// The advertising service. Reports come on the main thread, except `RevenuePaid`.
public interface IAdMediation
{
    bool HasUserConsent { get; set; }
    string CountryCode { get; }
    /// In canvas units.
    float BannerHeight { get; }

    /// The game does not begin before `onStarted`: call it also when no ad will ever come.
    void Start(string key, Action onStarted);
    IAdUnit Rewarded(string unit);
    IAdUnit Interstitial(string unit);
    /// At the bottom of the screen.
    IAdBanner Banner(string unit);
    void ShowDebugger();
}

/// One place in the service that loads an ad, then shows it.
public interface IAdUnit
{
    bool IsReady { get; }
    void Load();
    void Show();

    event Action? Loaded;
    event Action<string>? LoadFailed;
    event Action<string>? DisplayFailed;
    event Action? RewardReceived;
    event Action? Hidden;
    /// Comes on any thread.
    event Action<AdInfo>? RevenuePaid;
}

public interface IAdBanner
{
    void Show();
    void Hide();
}

/// An impression that was paid for.
public readonly record struct AdInfo(string Placement, string AdUnitIdentifier, string NetworkName, double Revenue);
