using System.Globalization;
using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Stocks;

/// <summary>What several views say of shares.</summary>
internal static class StockTexts
{
    private static readonly BigNumberFormatter s_counts = new(" ");

    public static string Available(BigInteger count) => $"{LocalizeStub.Localize("stock/available")}: {Pieces(count)}";
    public static string Pieces(BigInteger count) => Pieces(count, s_counts);
    public static string Pieces(BigInteger count, BigNumberFormatter formatter) =>
        $"{formatter.Format(count)} {TranslationManager.Format("pcs", "general", count)}";
    public static string Dividend(StockInfo info) => string.Create(CultureInfo.CurrentCulture, $"{info.Dividend / 100.0:F2}%");
    public static string PerHour(BigInteger income) => $"+ {Money.Format(income)}";
}
