using System.Numerics;

namespace App.Core.Income;

/// <summary>What a purchase brings, in the same words everywhere: "+ $ 18 000 000 / h · 9 d 12 h".</summary>
public static class GainText
{
    /// <summary>In cents an hour, after so many seconds of work.</summary>
    public static string Of(BigInteger income, long seconds = 0) =>
        $"{(income.Sign < 0 ? "-" : "+")} {PerHour(BigInteger.Abs(income))}"
        + (seconds > 0 ? $" · {TimeText.Brief(seconds)}" : "");

    public static string PerHour(BigInteger income) =>
        $"{Money.FormatWithStrip(income)} / {TranslationManager.TranslateRaw("hour_short", "general")}";
}
