namespace Common.Advertisement.Signals;

/// A rewarded video was watched; its payload is the place.
public sealed class RewardVideoShownSignal : ISignal<string>;

/// An interstitial has left the screen.
public sealed class InterstitialShowSignal;

/// The banner is gone for good.
public sealed class BannerDisabledSignal;
