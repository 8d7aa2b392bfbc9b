using System.Numerics;

namespace App.Core.Currency;

/// <summary>Large sums of money on a screen.</summary>
public static class SumText
{
    private const int LongestLine = 28;
    private const float SmallSize = 34;

    /// <summary>Writes one of the figures that a screen is about. One that would be too small to read in one line stands in two.</summary>
    public static void ShowSum(this Text text, BigInteger sum, float size, string plus = "")
    {
        var figures = plus + Money.Format(sum);
        var isLong = figures.Length > LongestLine;
        var middle = isLong ? figures.IndexOf(' ', figures.Length / 2) : -1;
        text.Size = isLong ? SmallSize : size;
        text.Content = middle < 0 ? figures : $"{figures[..middle]}\n{figures[(middle + 1)..]}";
    }
}
