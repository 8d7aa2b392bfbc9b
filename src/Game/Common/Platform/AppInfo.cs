using System.Runtime.InteropServices;

namespace Common.Platform;

/// <summary>The name and version of the game.</summary>
public static class AppInfo
{
    public const string Name = "Quorvi";
    public const string Identifier = "com.quorvi.app";
    public static string Version { get; } = typeof(AppInfo).Assembly.GetName().Version!.ToString(3);

    /// <summary>"Folder" for players, whose copy brings its own runtime.</summary>
    public static string InstallMode => RuntimeEnvironment.GetRuntimeDirectory().StartsWith(AppContext.BaseDirectory) ? "Folder" : "Developer";
}
