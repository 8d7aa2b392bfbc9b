using System.Globalization;
using Newtonsoft.Json;

namespace Common.AssetBundleService;

/// <summary>Belongs to the game's version: which set of bundles it uses, and how each is delivered.</summary>
public sealed class VersionManifestDto
{
    [JsonProperty("bundle_version")] public string Version { get; private set; } = "";
    [JsonProperty("assets")] public List<VersionBundleDto?> Assets { get; private set; } = [];

    public string DownloadTypeOf(string bundleName) => Assets.Find(asset => asset?.Name == bundleName)?.DownloadType ?? "";
}

public sealed class VersionBundleDto
{
    [JsonProperty("bundle-name")] public string Name { get; private set; } = "";
    [JsonProperty("version")] public string Version { get; private set; } = "";
    [JsonProperty("hash")] public string Hash { get; private set; } = "";
    [JsonProperty("download-type")] public string DownloadType { get; private set; } = "";
}

public static class DownloadType
{
    public const string Download = "download";
    /// <summary>The bundle ships with the game.</summary>
    public const string Streaming = "streaming";
}

public sealed class AssetDto
{
    [JsonProperty("name")] public string Name { get; private set; } = "";
    /// <summary>The path on the server, with its first slash.</summary>
    [JsonProperty("file")] public string File { get; private set; } = "";
    [JsonProperty("manifest")] public string Manifest { get; private set; } = "";
    [JsonProperty("AssetFileHash")] public string AssetFileHash { get; private set; } = "";
}

/// <summary>The bundles of one set, in groups that mean nothing here.</summary>
public sealed class BundleManifestDto : Dictionary<string, List<AssetDto?>?>;

/// <summary>The bundles of one set, whatever groups the server sorts them into.</summary>
public sealed class BundleManifestData(BundleManifestDto manifest)
{
    private readonly List<AssetDto> m_Bundles = [.. manifest.Values.SelectMany(group => group ?? []).OfType<AssetDto>()];

    public IReadOnlyList<AssetDto> GetAssetBundleDtos() => m_Bundles;
    public AssetDto? Find(string bundleName) => m_Bundles.Find(asset => asset.Name == bundleName);
    public UInt128 GetAssetBundleHash(string bundleName) => Find(bundleName.Split('/')[^1]) is { } asset ? ParseHash(asset.AssetFileHash) : UInt128.Zero;

    /// <summary>32 hexadecimal digits; anything else is zero.</summary>
    public static UInt128 ParseHash(string text)
    {
        if (text.Length == 32 && UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var hash)) return hash;
        Log.Error(null, $"\"{text}\" is no hash of a bundle");
        return UInt128.Zero;
    }
}
