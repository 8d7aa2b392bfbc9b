namespace Common.Advertisement;

/// <summary>The name of a kind of ad in reports, and what the log says of such an ad: {0} is its unit, {1} the service's own words.</summary>
internal sealed record AdKind(
    string Format, string LoadFailed, string DisplayFailed, string Hidden, string? Loading = null, string? Loaded = null, string? Rewarded = null)
{
    public static readonly AdKind Interstitial = new("Interstitial",
        Loaded: "Interstitial ad is loaded",
        LoadFailed: "Interstitial ad failed to load. We recommend re-trying in 3 seconds; errorCode {1}",
        DisplayFailed: "Interstitial ad failed to display. We recommend loading the next ad; errorCode {1}",
        Hidden: "Interstitial ad is hidden. Pre-load the next ad");

    public static readonly AdKind Reward = new("Reward",
        Loading: "ADS >>> Rewarded видео начало загружаться!",
        Loaded: "ADS >>> Rewarded видео скачано!",
        LoadFailed: "ADS >>> Rewarded видео не смогло скачаться: {1}",
        DisplayFailed: "Rewarded ad failed to display. We recommend loading the next ad; adUnitId {0}; errorCode {1}",
        Hidden: "Rewarded ad is hidden. Pre-load the next ad; adUnitId = {0}",
        Rewarded: "Rewarded ad was displayed and user should receive the reward; adUnitId = {0}");
}
