using Common.Platform;

namespace Common.ZemtarLiveOps;

/// <summary>Where and how often the live-ops service is asked.</summary>
public static class ZemtarConstants
{
    /// <summary>Seconds between two refreshes.</summary>
    public const float UpdateTimer = 300;
    public const int Timeout = 3;
    public const int MaxTries = 3;
    public const bool UseLocalCacheOnDifferentVersions = false;

    public static string LiveopsApi => $"{WebAccess.Current.Addresses.LiveOps}/api";
    public static string CalendarApi => $"{LiveopsApi}/calendar";
}
