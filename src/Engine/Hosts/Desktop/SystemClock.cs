using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Seconds since the computer started, its sleep included. `Stopwatch` leaves the sleep out except on Windows.</summary>
internal static partial class SystemClock
{
    private const int LinuxBootTime = 7, MacMonotonic = 6;

    public static double Now
    {
        get
        {
            if (OperatingSystem.IsWindows()) return Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
            if (ReadClock(OperatingSystem.IsMacOS() ? MacMonotonic : LinuxBootTime, out var time) != 0)
                throw new InvalidOperationException("the system has no clock that counts its sleep");
            return time.Seconds + time.Nanoseconds / 1e9;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out TimeSpec time);

    private struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
