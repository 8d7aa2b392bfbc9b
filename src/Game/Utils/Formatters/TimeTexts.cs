using System.Globalization;

namespace Utils;

/// <summary>Durations with the short words of the current language.</summary>
public static class TimeExtensions
{
    public const string Days = "day_short", Hours = "hour_short", Minutes = "minute_short", Seconds = "second_short";

    /// <summary>The two largest units: "2d 5h", "5h 0m", "30m 15s", "15s".</summary>
    public static string ShortTimeFormat(float seconds)
    {
        var time = TimeSpan.FromSeconds(Math.Floor(seconds));
        if (time.Days > 0) return time.Hours > 0 ? $"{Unit(time.Days, Days)} {Unit(time.Hours, Hours)}" : Unit(time.Days, Days);
        if (time.Hours > 0) return $"{Unit(time.Hours, Hours)} {Unit(time.Minutes, Minutes)}";
        if (time.Minutes > 0) return $"{Unit(time.Minutes, Minutes)} {Unit(time.Seconds, Seconds)}";
        return Unit(time.Seconds, Seconds);
    }

    /// <summary>"5 h 0 m 9 s": whole days are left out.</summary>
    public static string TimeFormat(long seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return $"{time.Hours} {Word(Hours)} {time.Minutes} {Word(Minutes)} {time.Seconds} {Word(Seconds)}";
    }

    internal static string Unit(long count, string key) => count + Word(key);
    private static string Word(string key) => LocalizeStub.LocalizeFast(key, "general");
}

/// <summary>How the game writes a duration: "15 s", "4 min 05 s", "1 h 05 min", "2 d 05 h". What is over is "0 s".</summary>
public static class TimeText
{
    public static string Of(long seconds) => Math.Max(0, seconds) switch
    {
        < 60 and var left => Part(left, TimeExtensions.Seconds),
        < 3600 and var left => $"{Part(left / 60, TimeExtensions.Minutes)} {Part(left % 60, TimeExtensions.Seconds, 2)}",
        < 86400 and var left => $"{Part(left / 3600, TimeExtensions.Hours)} {Part(left % 3600 / 60, TimeExtensions.Minutes, 2)}",
        var left => $"{Part(left / 86400, TimeExtensions.Days)} {Part(left % 86400 / 3600, TimeExtensions.Hours, 2)}",
    };

    /// <summary>Leaves out a second unit of 0: "8 h", "1 d 02 h".</summary>
    public static string Brief(long seconds) => Of(seconds) is var text && text.Split(' ') is [var first, ['0', '0', ..]] ? first : text;

    /// <summary>Leaves out the seconds and never says less than is left: "1 h 43 min", "12 min".</summary>
    public static string InMinutes(long seconds) => Brief((seconds + 59) / 60 * 60);

    private static string Part(long count, string unit, int digits = 1) =>
        $"{count.ToString("D" + digits, CultureInfo.InvariantCulture)}\u00A0{LocalizeStub.LocalizeFast(unit, "general")}";
}

/// <summary>Countdowns as a clock shows them.</summary>
public static class ClockText
{
    /// <summary>"05:09".</summary>
    public static string Of(long seconds) => $"{Math.Max(0, seconds) / 60:00}:{Math.Max(0, seconds) % 60:00}";

    /// <summary>"27:05:09": hours are not counted in days.</summary>
    public static string WithHours(long seconds) => $"{Math.Max(0, seconds) / 3600:00}:{Of(seconds % 3600)}";
}

/// <summary>"27h 5m 9s": hours are not counted in days.</summary>
public sealed class TimerTextFormatter
{
    public string Format(long seconds) => string.Join(' ',
        TimeExtensions.Unit(seconds / 3600, TimeExtensions.Hours),
        TimeExtensions.Unit(seconds % 3600 / 60, TimeExtensions.Minutes),
        TimeExtensions.Unit(seconds % 60, TimeExtensions.Seconds));
}

/// <summary>"27h 05m 09s". Keeps the words it was made with.</summary>
public sealed class TimeLocalizer
{
    private readonly string m_HoursUnit = LocalizeStub.LocalizeFast(TimeExtensions.Hours, "general");
    private readonly string m_MinutesUnit = LocalizeStub.LocalizeFast(TimeExtensions.Minutes, "general");
    private readonly string m_SecondsUnit = LocalizeStub.LocalizeFast(TimeExtensions.Seconds, "general");

    /// <summary>Text in the words of the current language.</summary>
    public static string Format(long seconds) => new TimeLocalizer().Localize(seconds / 3600, seconds % 3600 / 60, seconds % 60);

    public string Localize(long hours, long minutes, long seconds) => $"{Localize(hours, minutes)} {seconds:00}{m_SecondsUnit}";
    public string Localize(long hours, long minutes) => $"{Localize(hours)} {minutes:00}{m_MinutesUnit}";
    public string Localize(long hours) => $"{hours}{m_HoursUnit}";
}
