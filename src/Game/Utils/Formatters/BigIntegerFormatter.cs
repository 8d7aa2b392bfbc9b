using System.Globalization;
using System.Numerics;

namespace Utils;

/// <summary>Large whole numbers in a few characters: 1234567 is "1.234 M". Digits are cut, never rounded, so nobody reads more than there is.</summary>
public static class BigIntegerFormatter
{
    private static readonly string[] s_suffixes =
        ["", " K", " M", " B", " T", " Qa", " Qi", " Sx", " Sp", " Oc", " No", " Dc", " Ud", " Dd", " Td", " Qad", " Qid", " Sxd"];

    public static string FormatWithSuffix(BigInteger value) => FormatWithSuffixMaxDecimals(value, 3);

    public static string FormatWithSuffixMaxDecimals(BigInteger value, int maxDecimals)
    {
        var digits = BigInteger.Abs(value).ToString(CultureInfo.InvariantCulture);
        var sign = value.Sign < 0 ? "-" : "";
        if (digits.Length < 4) return sign + digits;

        // Numbers beyond the last name are counted in trillions.
        var groups = (digits.Length - 1) / 3;
        var shown = groups < s_suffixes.Length ? groups : 4;
        var whole = digits.Length - shown * 3;
        var decimals = digits.Substring(whole, Math.Min(maxDecimals, shown * 3)).TrimEnd('0');
        return $"{sign}{digits[..whole]}{(decimals == "" ? "" : ".")}{decimals}{s_suffixes[shown]}";
    }

    /// <summary>Suffixes with a name are followed by single letters (without k, which is one of those), then double letters, and so on.</summary>
    public static string GetSuffixForNumber(int index)
    {
        if (index < s_suffixes.Length) return s_suffixes[index];
        index -= s_suffixes.Length;
        const string letters = "abcdefghijlmnopqrstuvwxyz";
        if (index < letters.Length) return letters[index].ToString();
        index -= letters.Length;
        return new string((char)('a' + index % 26), index / 26 + 2);
    }

    /// <summary>1234567 is "1.234e6".</summary>
    public static string FormatScientific(BigInteger value)
    {
        var digits = value.ToString(CultureInfo.InvariantCulture);
        return digits.Length < 4 ? digits : $"{digits[0]}.{digits.Substring(1, 3)}e{digits.Length - 1}";
    }
}
