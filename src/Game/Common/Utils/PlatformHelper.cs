namespace Common.Utils;

public static class PlatformHelper
{
    public static string GetPlatformName() => GetPlatformForAssetBundles(RunningPlatform);

    /// <summary>The word for a system in server addresses and bundle paths; empty where the servers know none.</summary>
    public static string GetPlatformForAssetBundles(string platform) => platform switch
    {
        "WindowsPlayer" => "Windows",
        "OSXPlayer" => "OSX",
        "IPhonePlayer" => "iOS",
        "WebGLPlayer" => "WebGL",
        "Android" or "tvOS" => platform,
        _ => "",
    };

    /// <summary>The name of this system in settings and in the log.</summary>
    public static string RunningPlatform =>
        OperatingSystem.IsWindows() ? "WindowsPlayer" : OperatingSystem.IsMacOS() ? "OSXPlayer" : "LinuxPlayer";
}
