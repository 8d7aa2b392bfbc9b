namespace Common.AssetBundleService;

/// <summary>The bundles and manifests that ship with the game.</summary>
public static class StreamingAssetsService
{
    public static string GetStreamingPath(string file) => Path.Combine(Runtime.Current.Host.ContentFolder, "Bundles", file);

    /// <summary>None when that bundle does not ship.</summary>
    public static AssetBundle? LoadBundleSync(string bundleName)
    {
        if (!BundlePath.IsSafe(bundleName)) return null;
        var path = GetStreamingPath(bundleName);
        var bundle = File.Exists(path) ? BundlePath.Read(bundleName, path) : null;
        if (bundle == null) Log.Info(null, $"Loading error in Streaming Assets {path}");
        return bundle;
    }
}

/// <summary>Names of bundles come from a server: only a plain file name may become a part of a path.</summary>
internal static class BundlePath
{
    public static bool IsSafe(string name) =>
        name.Length is > 0 and <= 200 && name.Trim('.', ' ').Length > 0 && name.All(x => char.IsAsciiLetterOrDigit(x) || x is '_' or '-' or '.' or ' ');

    public static AssetBundle? Read(string name, string path)
    {
        try { return new AssetBundle(name, File.ReadAllBytes(path)); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Exception(null, e, $"bundle {name}");
            return null;
        }
    }
}
