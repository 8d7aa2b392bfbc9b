using System.Text;

namespace Utils.Timer;

/// Seconds as texts: a clock, or counts with units.
public static class Seconds
{
    public const float Minute = 60;
    public const float Hour = 60 * Minute;
    public const float Day = 24 * Hour;
    public const float Week = 7 * Day;

    private static readonly string[] s_units = ["d", "h", "m", "s"];

    public static float Get(float s, float m = 0, float h = 0, float d = 0) => s + m * Minute + h * Hour + d * Day;

    /// 1:02:05, or 02:05 below an hour.
    public static string ToClockString(float seconds)
    {
        var time = Whole(seconds);
        var hours = time.Days * 24 + time.Hours;
        return $"{(hours > 0 ? $"{hours}:" : "")}{time.Minutes:00}:{time.Seconds:00}";
    }

    /// A missing unit leaves its blank.
    public static string ToLabeledString(float seconds, bool isShort, bool needMinute) => Join(seconds, isShort, needMinute, Localized);
    public static string ToNotLocalizeString(float seconds, bool isShort, bool needMinute) => Join(seconds, isShort, needMinute, unit => s_units[unit]);

    /// From the first unit that counts on, at most so many of them; 0 for all.
    public static string ToLabeledString(float seconds, int maxEntires)
    {
        var counts = Counts(seconds);
        var first = Array.FindIndex(counts, count => count > 0);
        if (first < 0) return "";
        var taken = maxEntires <= 0 ? counts.Length : maxEntires;
        return string.Concat(Enumerable.Range(first, Math.Min(taken, counts.Length - first)).Select(unit => Part(counts, unit, Localized)));
    }

    /// The same with two digits for each unit after the first.
    public static string ToLabeledStringNorm(float seconds, int entires)
    {
        var counts = Counts(seconds);
        var builder = new StringBuilder();
        for (int unit = 0, entry = 0; unit < counts.Length && entry < entires; unit++)
        {
            if (entry == 0 && counts[unit] <= 0) continue;
            AddEntryWithZero(entry++, builder, counts[unit]);
            builder.Append(Localized(unit));
        }
        return builder.ToString();
    }

    public static void AddEntryWithZero(int currentEntry, StringBuilder builder, int number)
    {
        if (currentEntry > 0 && number is >= 0 and <= 9) builder.Append('0');
        builder.Append(number);
    }

    private static string Join(float seconds, bool isShort, bool needMinute, Func<int, string> label)
    {
        var counts = Counts(seconds);
        var (from, to) = isShort && counts[0] > 0 ? (0, 1) : !needMinute ? (0, 2) : isShort && counts[1] > 0 ? (1, 2) : (0, 3);
        return string.Join(' ', Enumerable.Range(from, to - from + 1).Select(unit => Part(counts, unit, label)));
    }

    private static string Part(int[] counts, int unit, Func<int, string> label) => counts[unit] > 0 ? counts[unit] + label(unit) : "";
    private static string Localized(int unit) => LocalizeStub.Localize($"time/{s_units[unit]}");

    private static int[] Counts(float seconds)
    {
        var time = Whole(seconds);
        return [time.Days, time.Hours, time.Minutes, time.Seconds];
    }

    private static TimeSpan Whole(float seconds) => TimeSpan.FromMilliseconds(Math.Round(seconds * 1000.0));
}
