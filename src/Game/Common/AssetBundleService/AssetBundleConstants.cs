using Common.Platform;

namespace Common.AssetBundleService;

/// Where and how patiently the bundle server is asked.
public static class AssetBundleConstants
{
    public const string ManifestApi = "api/manifest";
    public const string BundleApi = "api/bundles";
    /// Seconds for the first attempt; each further one has as much more.
    public const int Timeout = 60;
    public const int MaxTries = 2;
    /// Seconds until an interrupted queue looks for the network again.
    public const int NoInternetCooldown = 10;

    public static string ServerUrl => WebAccess.Current.Addresses.Bundles;
}
