using System.Reflection;

namespace Common.Version;

/// <summary>The build of this version.</summary>
public static class VersionConfig
{
    private const int Length = 7;

    /// <summary>The place of the build's source in the history of the project; without one, the number that the compiler gave it.</summary>
    public static string GetBuildNumber()
    {
        var assembly = typeof(VersionConfig).Assembly;
        var version = assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "";
        var build = version.Contains('+') ? version[(version.IndexOf('+') + 1)..] : assembly.ManifestModule.ModuleVersionId.ToString();
        return build[..Math.Min(build.Length, Length)];
    }
}
