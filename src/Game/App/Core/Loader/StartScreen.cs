using Common.Platform;
using Common.Version;

namespace App.Core.Loader;

/// <summary>First screen: the name of the game, how far the start is, and which version this is.</summary>
public sealed partial class StartScreen : Component
{
    public void DriveTo(float progress) => m_Picture.DriveTo(progress);

    protected override void OnStarted() => m_VersionInfo.Content = $"{AppInfo.Version} ({VersionConfig.GetBuildNumber()})";
}
