namespace Common.Version;

/// <summary>Which build of a version this is.</summary>
public static class VersionConfig
{
    public static string GetBuildNumber() => "1";
}
