using System.Globalization;
using App.Core.ServerTime.Runtime;

namespace Utils.Timer;

/// <summary>The one clock of the game: server time, moved by the developer's offset. Every stored date is compared with it.</summary>
public static partial class TimeMaster
{
    /// <summary>The text form of saved dates.</summary>
    public const string FORMAT = "d.M.yyyy HH:mm:ss";

    private const string OffsetKey = "TimeMaster_Offset";
    /// <summary>A hundred years in seconds. A stored offset beyond that is damaged, and counts as none.</summary>
    private const float LongestOffset = 100f * 365 * 24 * 3600;
    /// <summary>The beginnings of 2026 and of 2100.</summary>
    private const long FirstRelease = 1_767_225_600, FarFuture = 4_102_444_800;

    public static DateTime Now => ServerTimeController.Now + GetOffset();
    public static DateTime UtcNow => ServerTimeController.UtcNow + GetOffset();
    /// <summary>`UtcNow` in whole Unix seconds, the form in which most records keep their dates.</summary>
    public static long UnixNow => new DateTimeOffset(UtcNow).ToUnixTimeSeconds();

    /// <summary>Whether a date can be one of this game: a clock that lost its battery shows 1970 or 2009, a broken server anything.</summary>
    public static bool IsCredible(long unixSeconds) => unixSeconds is > FirstRelease and < FarFuture;

    /// <summary>Midnight of the computer's own date; with an offset, of the moved clock's.</summary>
    public static DateTime StartOfDay
    {
        get
        {
            var host = Runtime.Current.Host;
            return HasOffset ? Now.Date : TimeZoneInfo.ConvertTimeFromUtc(host.UtcNow.UtcDateTime, host.Zone).Date;
        }
    }

    public static DateTime Default => default;

    public static bool HasOffset => Offset != 0;
    public static TimeSpan GetOffset() => TimeSpan.FromSeconds(Offset);
    public static void AddOffset(float seconds) => AddOffset(TimeSpan.FromSeconds(seconds));
    public static void AddOffset(TimeSpan duration) => Offset = (float)(GetOffset() + duration).TotalSeconds;
    public static void SubstractOffset(float seconds) => AddOffset(-TimeSpan.FromSeconds(seconds));
    public static void SubstractOffset(TimeSpan duration) => AddOffset(-duration);
    public static void ClearOffset() => Offset = 0;

    public static string FormatDateTime(DateTime date) => date.ToString(FORMAT, CultureInfo.InvariantCulture);
    public static bool TryParseDateTime(string? text, out DateTime date) =>
        DateTime.TryParseExact(text, FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
    public static DateTime ParseDateTime(string text) => DateTime.ParseExact(text, FORMAT, CultureInfo.InvariantCulture);

    private static float Offset
    {
        get => Runtime.Current.Preferences.GetFloat(OffsetKey) is var seconds && Math.Abs(seconds) <= LongestOffset ? seconds : 0;
        set => Runtime.Current.Preferences.SetFloat(OffsetKey, value);
    }
}
