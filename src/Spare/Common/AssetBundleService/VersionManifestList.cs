namespace Common.AssetBundleService;

public static class VersionManifestList
{
    /// <summary>Tells developers what this version of the game wants of its bundles; as errors, which nobody overlooks.</summary>
    public static void PrintAll(this VersionManifestDto manifest)
    {
        foreach (var bundle in manifest.Assets.OfType<VersionBundleDto>())
            Log.Error(null, $"{bundle.Name} {bundle.Version} {bundle.Hash} {bundle.DownloadType}");
    }
}
