using Common.Platform;

namespace ResourceManager;

/// <summary>The version of the assets that this installation asks for.</summary>
public static class VersionHelper
{
    private const string EnvironmentKey = "environment.address";

    public static string BundleVersion => AppInfo.Version;

    public static string Environment
    {
        get => Runtime.Current.Preferences.GetString(EnvironmentKey, "prod");
        set
        {
            Runtime.Current.Preferences.SetString(EnvironmentKey, value);
            Runtime.Current.Preferences.Save();
        }
    }
}
