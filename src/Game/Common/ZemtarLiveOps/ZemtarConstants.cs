using Common.Platform;

namespace Common.ZemtarLiveOps;

/// Where and how often the live-ops service is asked.
public static class ZemtarConstants
{
    /// Seconds between two refreshes.
    public const float UpdateTimer = 300;
    public const int Timeout = 3;

    public static string LiveopsApi => $"{WebAccess.Current.Addresses.LiveOps}/api";
    public static string CalendarApi => $"{LiveopsApi}/calendar";
}
