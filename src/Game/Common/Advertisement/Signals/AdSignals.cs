namespace Common.Advertisement.Signals;

/// <summary>A rewarded video was watched; its payload is the place.</summary>
public sealed class RewardVideoShownSignal : ISignal<string>;

/// <summary>An interstitial has left the screen.</summary>
public sealed class InterstitialShowSignal;

/// <summary>The banner is gone for good.</summary>
public sealed class BannerDisabledSignal;
