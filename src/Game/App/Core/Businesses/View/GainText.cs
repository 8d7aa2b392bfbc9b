using System.Numerics;
using App.Core.Currency;

namespace App.Core.Businesses;

/// <summary>What the player gets for his money, in the same words everywhere: "+ $ 18 000 000 / h · 9 d 12 h".</summary>
public static class GainText
{
    private static readonly SoftCurrencyFormatter s_money = new();

    /// <summary>In cents an hour, after so many seconds of work.</summary>
    public static string Of(BigInteger income, long seconds = 0) =>
        $"{(income.Sign < 0 ? "-" : "+")} {s_money.FormatWithStrip(BigInteger.Abs(income))} / {TranslationManager.TranslateRaw("hour_short", "general")}"
        + (seconds > 0 ? $" · {TimeText.Brief(seconds)}" : "");
}
