using System.Collections.Frozen;

namespace Common.KeyMaster;

/// <summary>The keys, ids and addresses of this build. An empty one means that the service is not used.</summary>
public sealed class KeyMasterHolder
{
    public string AdSdkKey { get; init; } = "";
    public string InterstitialAdUnit { get; init; } = "";
    public string RewardedAdUnit { get; init; } = "";
    public string BannerAdUnit { get; init; } = "";

    public string ProductAnalyticsApiKey { get; init; } = "";
    public string AttributionAppToken { get; init; } = "";
    /// <summary>From an event's name to its token.</summary>
    public IReadOnlyDictionary<string, string> AttributionTokens { get; init; } = FrozenDictionary<string, string>.Empty;

    /// <summary>The game's page in a store.</summary>
    public string AppLink { get; init; } = "";
    public string TermsOfUseUrl { get; init; } = "";
    public string PrivacyPolicyUrl { get; init; } = "";
    public string SupportUrl { get; init; } = "";

    /// <summary>Typed in the settings, this word opens the developers' panel.</summary>
    public string DeveloperCode { get; init; } = "";
    /// <summary>For a build that only developers have: the panel is there without the word.</summary>
    public bool EasyCheats { get; init; }
}
