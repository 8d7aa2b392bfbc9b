using Common.Advertisement;

namespace Common.Platform;

/// <summary>The advertising service. Reports come on the main thread, except `RevenuePaid`.</summary>
public interface IAdMediation
{
    bool HasUserConsent { get; set; }
    string CountryCode { get; }
    /// <summary>The height in canvas units.</summary>
    float BannerHeight { get; }

    /// <summary>The game does not begin before `onStarted`: call it also when no ad will ever come.</summary>
    void Start(string key, Action onStarted);
    IAdUnit Rewarded(string unit);
    IAdUnit Interstitial(string unit);
    /// <summary>The banner at the bottom of the screen, in the middle and on opaque black.</summary>
    IAdBanner Banner(string unit);
    void ShowDebugger();
}

/// <summary>One place in the service that loads an ad, then shows it.</summary>
public interface IAdUnit
{
    bool IsReady { get; }
    void Load();
    /// <summary>A service that has its own pictures need not show what the player gets.</summary>
    void Show(Prize? prize);

    event Action? Loaded;
    event Action<string>? LoadFailed;
    event Action<string>? DisplayFailed;
    event Action? RewardReceived;
    event Action? Hidden;
    /// <summary>An impression was paid for; told on any thread.</summary>
    event Action<AdInfo>? RevenuePaid;
}

public interface IAdBanner
{
    void Show();
    void Hide();
}

/// <summary>An impression that was paid for.</summary>
public readonly record struct AdInfo(string Placement, string AdUnitIdentifier, string NetworkName, double Revenue);
