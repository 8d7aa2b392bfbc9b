using Common.Advertisement;
using Common.Platform;

namespace Game.Tests;

/// <summary>An ad service that does what the test says, also what no service should.</summary>
internal sealed class FakeMediation : IAdMediation
{
    public Unit RewardedUnit { get; } = new();
    public Unit InterstitialUnit { get; } = new();

    public bool HasUserConsent { get; set; }
    public string CountryCode => "XX";
    public float BannerHeight => 0;

    public void Start(string key, Action onStarted) => onStarted();
    public IAdUnit Rewarded(string unit) => RewardedUnit;
    public IAdUnit Interstitial(string unit) => InterstitialUnit;
    public IAdBanner Banner(string unit) => throw new NotSupportedException();
    public void ShowDebugger() { }

    internal sealed class Unit : IAdUnit
    {
        public bool IsReady { get; set; } = true;
        public int Loads { get; private set; }
        public int Shows { get; private set; }

        public event Action? Loaded;
        public event Action<string>? LoadFailed;
        public event Action<string>? DisplayFailed;
        public event Action? RewardReceived;
        public event Action? Hidden;
        public event Action<AdInfo>? RevenuePaid;

        public void Load() => Loads++;
        public void Show(Prize? prize) => Shows++;

        public void ReportLoaded() => Loaded?.Invoke();
        public void FailToLoad() => LoadFailed?.Invoke("no fill");
        public void FailToDisplay() => DisplayFailed?.Invoke("broken");
        public void Reward() => RewardReceived?.Invoke();
        public void Hide() => Hidden?.Invoke();
        public void Pay(double revenue) => RevenuePaid?.Invoke(new AdInfo("place", "unit", "network", revenue));
    }
}
