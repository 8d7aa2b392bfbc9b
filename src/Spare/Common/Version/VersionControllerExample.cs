using Common.Platform;

namespace Common.Version;

/// <summary>Says on a plain label which game this is: "Version 1.0.0 (7)".</summary>
public sealed class VersionControllerExample : Component
{
    protected override void OnStarted() => Node.Get<Text>()!.Content = $"Version {AppInfo.Version} ({VersionConfig.GetBuildNumber()})";
}
