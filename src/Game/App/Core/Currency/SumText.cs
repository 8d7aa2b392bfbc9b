namespace App.Core.Currency;

/// Shows money of any length.
public static class SumText
{
    private const int LongestLine = 28;
    private const float SmallSize = 34;

    /// A sum that would be too small to read in one line stands in two.
    public static void ShowSum(this Text text, string sum, float size)
    {
        var isLong = sum.Length > LongestLine;
        var middle = isLong ? sum.IndexOf(' ', sum.Length / 2) : -1;
        text.Size = isLong ? SmallSize : size;
        text.Content = middle < 0 ? sum : $"{sum[..middle]}\n{sum[(middle + 1)..]}";
    }
}
