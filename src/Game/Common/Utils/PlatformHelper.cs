namespace Common.Utils;

public static class PlatformHelper
{
    /// The word for this system in server addresses and bundle paths; empty where the servers know none.
    public static string GetPlatformName() =>
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "OSX" : "";

    /// The name of this system in settings and in the log.
    public static string RunningPlatform =>
        OperatingSystem.IsWindows() ? "WindowsPlayer" : OperatingSystem.IsMacOS() ? "OSXPlayer" : "LinuxPlayer";
}
