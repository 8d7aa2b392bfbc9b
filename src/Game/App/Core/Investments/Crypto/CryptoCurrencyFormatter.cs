using System.Globalization;
using System.Numerics;

namespace App.Core.Investments.Crypto;

/// <summary>"1 234,05 SCV". Amounts are in hundredths of a coin.</summary>
public sealed class CryptoCurrencyFormatter
{
    public string Format(BigInteger value, string abbreviation)
    {
        var (whole, rest) = BigInteger.DivRem(value, 100);
        var text = (whole.IsZero && value.Sign < 0 ? "-" : "") + whole.ToString("N0", CultureInfo.InvariantCulture).Replace(',', ' ');
        if (!rest.IsZero) text += "," + BigInteger.Abs(rest).ToString("00", CultureInfo.InvariantCulture);
        return $"{text} {abbreviation}";
    }
}
