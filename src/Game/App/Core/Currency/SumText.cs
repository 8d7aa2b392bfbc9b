using System.Numerics;

namespace App.Core.Currency;

/// <summary>Large sums of money on a screen.</summary>
public static class SumText
{
    private const int LongestLine = 28;
    private const float SmallSize = 34;

    /// <summary>
    /// One of the figures that a screen is about: a loss has its minus in front. One that would be too small to read in one line stands in two.
    /// </summary>
    public static void ShowSum(this Text text, BigInteger sum, float size, string plus = "")
    {
        var figures = (sum.Sign < 0 ? "-" : plus) + Money.Format(BigInteger.Abs(sum));
        var isLong = figures.Length > LongestLine;
        var middle = isLong ? figures.IndexOf(' ', figures.Length / 2) : -1;
        text.Size = isLong ? SmallSize : size;
        text.Content = middle < 0 ? figures : $"{figures[..middle]}\n{figures[(middle + 1)..]}";
    }
}
