/*
 * Turns a float number of seconds into text. `Whole` makes a time span of it, `Split` cuts that
 * into days, hours, minutes and seconds in this fixed order, and the public methods pick a run of
 * those parts and join them. The clock form takes the span directly. Unit names go through the
 * localisation, except in `ToNotLocalizeString`.
 */
using System.Text;

namespace Utils.Timer;

/// <summary>Seconds as texts: a clock, or counts with units.</summary>
public static class Seconds
{
    public const float Minute = 60;
    public const float Hour = 60 * Minute;
    public const float Day = 24 * Hour;
    public const float Week = 7 * Day;

    /// <summary>A number of days ("d"), hours, minutes or seconds.</summary>
    public readonly record struct TypedTime(string type, int value);

    public static float Get(float s, float m = 0, float h = 0, float d = 0) => s + m * Minute + h * Hour + d * Day;

    /// <summary>1:02:05, or 02:05 below an hour.</summary>
    public static string ToClockString(float seconds)
    {
        var time = Whole(seconds);
        // Days are folded into the hours, so 90000 seconds read 25:00:00.
        var hours = time.Days * 24 + time.Hours;
        return $"{(hours > 0 ? $"{hours}:" : "")}{time.Minutes:00}:{time.Seconds:00}";
    }

    /// <summary>A missing unit leaves its blank.</summary>
    public static string ToLabeledString(float seconds, bool isShort, bool needMinute) => Join(seconds, isShort, needMinute, Localized);
    public static string ToNotLocalizeString(float seconds, bool isShort, bool needMinute) => Join(seconds, isShort, needMinute, unit => unit);

    /// <summary>Text from the first unit that counts on, with at most so many of them; 0 for all.</summary>
    public static string ToLabeledString(float seconds, int maxEntires)
    {
        // Only leading zeros are skipped. A zero further on uses up one of the places but writes
        // nothing: 3605 seconds with two entries give the hour alone.
        var parts = Split(seconds).SkipWhile(part => part.value <= 0);
        return string.Concat((maxEntires <= 0 ? parts : parts.Take(maxEntires)).Select(part => Text(part, Localized)));
    }

    /// <summary>The same with two digits for each unit after the first.</summary>
    public static string ToLabeledStringNorm(float seconds, int entires)
    {
        var builder = new StringBuilder();
        // Unlike above, a zero inside is written: 3605 seconds with two entries give 1 hour and 00
        // minutes.
        foreach (var (entry, part) in Split(seconds).SkipWhile(part => part.value <= 0).Take(entires).Index())
        {
            AddEntryWithZero(entry, builder, part.value);
            builder.Append(Localized(part.type));
        }
        return builder.ToString();
    }

    public static void AddEntryWithZero(int currentEntry, StringBuilder builder, int number)
    {
        if (currentEntry > 0 && number is >= 0 and <= 9) builder.Append('0');
        builder.Append(number);
    }

    private static string Join(float seconds, bool isShort, bool needMinute, Func<string, string> label)
    {
        var parts = Split(seconds);
        // The first match wins: days and hours; then days to minutes, without seconds; then hours
        // and minutes; then all four.
        var shown = isShort && parts[0].value > 0 ? 0..2 : !needMinute ? 0..3 : isShort && parts[1].value > 0 ? 1..3 : 0..4;
        return string.Join(' ', parts[shown].Select(part => Text(part, label)));
    }

    private static string Text(TypedTime part, Func<string, string> label) => part.value > 0 ? part.value + label(part.type) : "";
    private static string Localized(string unit) => LocalizeStub.Localize($"time/{unit}");

    private static TypedTime[] Split(float seconds)
    {
        var time = Whole(seconds);
        return [new("d", time.Days), new("h", time.Hours), new("m", time.Minutes), new("s", time.Seconds)];
    }

    /// <summary>
    /// Rounding to milliseconds comes first, because the parts are cut off, not rounded: 59.9999
    /// becomes a full minute, while 59.9 stays 59 seconds.
    /// </summary>
    private static TimeSpan Whole(float seconds) => TimeSpan.FromMilliseconds(Math.Round(seconds * 1000.0));
}
