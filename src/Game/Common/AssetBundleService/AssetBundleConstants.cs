using Common.Platform;

namespace Common.AssetBundleService;

/// <summary>Where and how patiently the bundle server is asked.</summary>
public static class AssetBundleConstants
{
    public const string ManifestApi = "api/manifest";
    public const string BundleApi = "api/bundles";
    public const string CohortParam = "cohort";
    public const string TestParam = "test";
    /// <summary>Seconds for the first attempt; each further one has as much more.</summary>
    public const int Timeout = 60;
    public const int MaxTries = 2;
    /// <summary>Seconds until an interrupted queue looks for the network again.</summary>
    public const int NoInternetCooldown = 10;

    public static string ServerUrl => WebAccess.Current.Addresses.Bundles;
}
