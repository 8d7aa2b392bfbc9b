namespace Common.AssetBundleService;

/// <summary>Downloaded bundles on the disk: a folder for each bundle, in it one for each version, named after its hash.</summary>
public sealed class AssetBundleCache
{
    private const string FileName = "__data";

    private readonly string m_Folder = Path.Combine(Runtime.Current.Host.DataFolder, "Bundles");

    public bool IsExistsInCacheAndHashMatches(string bundleName, UInt128 hash) => PathInCache(hash, bundleName) is { } path && File.Exists(path);

    public AssetBundle? LoadBundleSync(UInt128 hash, string bundleName)
    {
        var bundle = PathInCache(hash, bundleName) is { } path && File.Exists(path) ? BundlePath.Read(bundleName, path) : null;
        Log.Info(null, $"{bundleName} try found in cache");
        return bundle;
    }

    /// <summary>Replaces every other version of the bundle.</summary>
    public void Store(string bundleName, UInt128 hash, byte[] archive)
    {
        if (PathInCache(hash, bundleName) is not { } path) return;
        try
        {
            SafeFile.WriteAllBytes(path, archive);
            foreach (var version in Directory.GetDirectories(FolderOf(bundleName)))
                if (version != Path.GetDirectoryName(path)) Directory.Delete(version, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(this, e, bundleName); }
    }

    public bool Remove(string bundleName, UInt128 hash)
    {
        if (!IsExistsInCacheAndHashMatches(bundleName, hash)) return false;
        Delete(Path.GetDirectoryName(PathInCache(hash, bundleName)!)!);
        return true;
    }

    public void Clear()
    {
        if (Directory.Exists(m_Folder)) Delete(m_Folder);
    }

    private string FolderOf(string bundleName) => Path.Combine(m_Folder, bundleName.Split('/')[^1]);

    private string? PathInCache(UInt128 hash, string bundleName) =>
        BundlePath.IsSafe(bundleName.Split('/')[^1]) ? Path.Combine(FolderOf(bundleName), hash.ToString("x32"), FileName) : null;

    private void Delete(string folder)
    {
        try { Directory.Delete(folder, true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(this, e, folder); }
    }
}
