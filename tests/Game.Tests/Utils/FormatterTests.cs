/*
 * Pins down the texts that the formatters make of large numbers, durations, clocks and waiting
 * times. The number and clock tests call their formatters directly, while those that need unit
 * names open a TestRun and load the Units table into TranslationManager before they format. The
 * rows sit mostly at the borders where a unit changes or a remainder is cut.
 */
using System.Numerics;
using Engine.Tests;
using OrvexPlugins.Localization;
using Utils;
using Xunit;

namespace Game.Tests;

public class FormatterTests
{
    private const string Units = "KEY,EN\nday_short,d\nhour_short,h\nminute_short,m\nsecond_short,s";

    /// <summary>
    /// 1005000 with two decimals is 1.005 M, cut to 1.00 and written without its zeros as "1 M";
    /// 999999 stays in K instead of being rounded up to 1 M.
    /// </summary>
    [Theory]
    [InlineData("0", 3, "0")]
    [InlineData("-999", 3, "-999")]
    [InlineData("1000", 3, "1 K")]
    [InlineData("1234", 3, "1.234 K")]
    [InlineData("999999", 3, "999.999 K")]
    [InlineData("-25500000", 3, "-25.5 M")]
    [InlineData("1005000", 2, "1 M")]
    [InlineData("1234567", 0, "1 M")]
    [InlineData("12345678", 5, "12.34567 M")]
    public void Large_numbers_are_cut_not_rounded(string number, int decimals, string text) =>
        Assert.Equal(text, BigIntegerFormatter.FormatWithSuffixMaxDecimals(BigInteger.Parse(number), decimals));

    [Fact]
    public void Numbers_beyond_the_last_name_are_counted_in_trillions()
    {
        Assert.Equal("100 Sxd", BigIntegerFormatter.FormatWithSuffix(BigInteger.Pow(10, 53)));
        // 10^54 has no name of its own, so it is divided by 10^12 and leaves a 1 with 42 zeros
        // before the T.
        Assert.Equal("1" + new string('0', 42) + " T", BigIntegerFormatter.FormatWithSuffix(BigInteger.Pow(10, 54)));
        // The single letters leave out k: 27 is j and 28 is l, which makes 42 the z. From 43 to 68
        // there are 26 places, enough for aa to zz with no letter missing.
        Assert.Equal(["a", "j", "l", "z", "aa", "zz", "aaa"],
            new[] { 18, 27, 28, 42, 43, 68, 69 }.Select(BigIntegerFormatter.GetSuffixForNumber));
    }

    /// <summary>
    /// 97509 is 27 hours, 5 minutes and 9 seconds: the short form turns that into 1d 3h and drops
    /// the rest, while the timer keeps counting hours past 24.
    /// </summary>
    [Theory]
    [InlineData(0, "0s", "0h 0m 0s")]
    [InlineData(59.9f, "59s", "0h 0m 59s")]
    [InlineData(3600, "1h 0m", "1h 0m 0s")]
    [InlineData(86400, "1d", "24h 0m 0s")]
    [InlineData(97509, "1d 3h", "27h 5m 9s")]
    public void Durations_say_their_largest_units(float seconds, string shortText, string timer)
    {
        using var run = new TestRun();
        TranslationManager.AddFile(Units, "general");
        Assert.Equal(shortText, TimeExtensions.ShortTimeFormat(seconds));
        Assert.Equal(timer, new TimerTextFormatter().Format((long)seconds));
        Assert.Equal("27h 05m 09s", new TimeLocalizer().Localize(27, 5, 9));
    }

    /// <summary>
    /// Negative time shows as zero, and without hours the minutes run on: 97509 / 60 is 1625,
    /// remainder 9.
    /// </summary>
    [Theory]
    [InlineData(-1, "00:00", "00:00:00")]
    [InlineData(309, "05:09", "00:05:09")]
    [InlineData(97509, "1625:09", "27:05:09")]
    public void Clocks_never_wrap(long seconds, string text, string withHours) =>
        Assert.Equal((text, withHours), (ClockText.Of(seconds), ClockText.WithHours(seconds)));

    /// <summary>
    /// The length is cut to its largest unit, so 5400 seconds, an hour and a half, say 1h.
    /// </summary>
    [Theory]
    [InlineData(59, "+50% 59s")]
    [InlineData(5400, "+50% 1h")]
    [InlineData(86399, "+50% 23h")]
    [InlineData(86400, "+50% 1d")]
    public void A_boost_says_its_length_in_one_unit(int seconds, string text)
    {
        using var run = new TestRun();
        TranslationManager.AddFile(Units, "general");
        TranslationManager.AddFile("KEY,EN\nreward/boost_available,+{0}% {1}", "ad_reward_localization");
        Assert.Equal(text, BoostTextUtility.GetBoostText(seconds, 50));
    }

    /// <summary>
    /// A no-break space ties each number to its unit, and an ordinary one parts the two units. The
    /// second number has two digits: 245 is 4 minutes and 05 seconds.
    /// </summary>
    [Theory]
    [InlineData(-3, "0\u00A0s")]
    [InlineData(15, "15\u00A0s")]
    [InlineData(245, "4\u00A0m 05\u00A0s")]
    [InlineData(3900, "1\u00A0h 05\u00A0m")]
    [InlineData(190800, "2\u00A0d 05\u00A0h")]
    public void A_time_is_written_in_its_two_largest_units(long seconds, string text)
    {
        using var run = new TestRun();
        TranslationManager.AddFile(Units, "general");
        Assert.Equal(text, TimeText.Of(seconds));
    }

    /// <summary>
    /// Minutes are rounded up: 6130 seconds are 102.2 minutes, so 103, written as 1 h 43 m. A full
    /// hour drops its zero minutes.
    /// </summary>
    [Theory]
    [InlineData(6_130, "1\u00A0h 43\u00A0m")]
    [InlineData(3_600, "1\u00A0h")]
    [InlineData(2_712, "46\u00A0m")]
    [InlineData(1, "1\u00A0m")]
    public void A_wait_in_minutes_is_never_over_before_it_says_so(long seconds, string text)
    {
        using var run = new TestRun();
        TranslationManager.AddFile(Units, "general");
        Assert.Equal(text, TimeText.InMinutes(seconds));
    }
}
