namespace Common.AssetBundleService;

/// How a request for a bundle ended.
public sealed record BundleComplete(AssetBundle? Bundle, string BundleName, bool Result);

/// How far a download has come, from 0 to 1.
public readonly record struct DownloadProgress(float Progress, string Name);
