using System.Globalization;
using System.Numerics;

namespace App.Core.Currency;

/// <summary>Money as every screen shows it. Amounts are in cents; the text is the same in every language.</summary>
public sealed class SoftCurrencyFormatter(string? separator = " ")
{
    /// <summary>The one that all screens use, everywhere within reach: `Money.Format(price)`.</summary>
    public static SoftCurrencyFormatter Money { get; } = new();

    private readonly NumberFormatInfo m_Format = new() { NumberGroupSeparator = separator ?? " " };

    public string Format(BigInteger value) => "$ " + FormatForAnalytic(value);

    /// <summary>Leaves out ",00" behind whole dollars.</summary>
    public string FormatWithStrip(BigInteger value) => value % 100 == 0 ? "$ " + (value / 100).ToString("N0", m_Format) : Format(value);

    /// <summary>A text that names sums, in whole dollars: `Money.Fill("It costs {0}.", price)`. Numbers of other types stay as they are.</summary>
    public string Fill(string text, params IEnumerable<object> values) =>
        TranslationManager.Fill(text, [.. values.Select(value => value is BigInteger sum ? FormatWithStrip(sum / 100 * 100) : value)]);

    public string FormatWithSign(BigInteger value) => (value.Sign < 0 ? "-  " : "+  ") + Format(BigInteger.Abs(value));

    public string FormatForAnalytic(BigInteger value) =>
        $"{(value / 100).ToString("N0", m_Format)},{((int)BigInteger.Abs(value % 100)).ToString("00", CultureInfo.InvariantCulture)}";
}
