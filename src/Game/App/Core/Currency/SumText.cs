using System.Numerics;

namespace App.Core.Currency;

public static class SumText
{
    private const int LongestSum = 28;

    private static readonly SoftCurrencyFormatter s_formatter = new(" ");

    /// One of the figures that a screen is about. One too long to be read is told in short; a loss has its minus in front.
    public static void ShowSum(this Text text, BigInteger sum, float size, string plus = "")
    {
        var amount = BigInteger.Abs(sum);
        var figures = s_formatter.Format(amount);
        text.Size = size;
        text.Content = (sum.Sign < 0 ? "-" : plus) + (figures.Length <= LongestSum ? figures : "$ " + Short(amount / 100));
    }

    private static string Short(BigInteger amount)
    {
        var text = BigIntegerFormatter.FormatWithSuffix(amount);
        return text.Length <= LongestSum ? text : BigIntegerFormatter.FormatScientific(amount);
    }
}
