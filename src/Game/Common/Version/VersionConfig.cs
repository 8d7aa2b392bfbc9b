namespace Common.Version;

/// Which build of the game this is.
public static class VersionConfig
{
    public static string ApplicationVersion { get; } = typeof(VersionConfig).Assembly.GetName().Version!.ToString(3);
    public static string GetBuildNumber() => "1";
}
