namespace Common.KeyMaster;

/// <summary>The keys, ids and addresses of this build. An empty one means that the service is not used.</summary>
public sealed record KeyMasterHolder
{
    public bool IsAdsEnabled { get; init; } = true;
    public string AdSdkKey { get; init; } = "";
    public string InterstitialAdUnit { get; init; } = "";
    public string RewardedAdUnit { get; init; } = "";
    public string BannerAdUnit { get; init; } = "";

    public string ProductAnalyticsProjectId { get; init; } = "";
    public string ProductAnalyticsApiKey { get; init; } = "";
    public string ProductAnalyticsSecretKey { get; init; } = "";
    public string InstallAttributionSdkKey { get; init; } = "";
    public string AttributionAppToken { get; init; } = "";
    /// <summary>The token for each event's name.</summary>
    public IReadOnlyDictionary<string, string> AttributionTokens { get; init; } = new Dictionary<string, string>();

    /// <summary>The store's number of the game, and its page there.</summary>
    public string AppID { get; init; } = "";
    public string AppLink { get; init; } = "";
    public string TermsOfUseUrl { get; init; } = "";
    public string PrivacyPolicyUrl { get; init; } = "";
    public string SupportUrl { get; init; } = "";

    /// <summary>Typed in the settings, this word opens the developers' panel.</summary>
    public string DeveloperCode { get; init; } = "";
    /// <summary>The panel is there without the word: for a build that only developers have.</summary>
    public bool EasyCheats { get; init; }
}
