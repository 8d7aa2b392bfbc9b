namespace Common.AssetBundleService;

/// <summary>How a request for a bundle ended.</summary>
public sealed record BundleComplete(AssetBundle? Bundle, string BundleName, bool Result);

/// <summary>How far a download has come, from 0 to 1.</summary>
public readonly record struct DownloadProgress(float Progress, string Name);
