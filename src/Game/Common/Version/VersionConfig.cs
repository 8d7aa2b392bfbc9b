namespace Common.Version;

/// Which build of a version this is.
public static class VersionConfig
{
    public static string GetBuildNumber() => "1";
}
