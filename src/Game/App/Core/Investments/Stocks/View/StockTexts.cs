using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Stocks;

/// <summary>What several views say of shares.</summary>
internal static class StockTexts
{
    private static readonly BigNumberFormatter s_counts = new(" "), s_heldCounts = new(",");

    public static string Available(BigInteger count) => $"{LocalizeStub.Localize("stock/available")}: {Pieces(count)}";
    public static string Pieces(BigInteger count) => Pieces(count, s_counts);
    /// <summary>"12,000 shares".</summary>
    public static string Held(BigInteger count) => Pieces(count, s_heldCounts);
    public static string Dividend(StockInfo info) => $"{info.Dividend / 100.0:F2}%";

    private static string Pieces(BigInteger count, BigNumberFormatter counts) => $"{counts.Format(count)} {TranslationManager.Format("pcs", "general", count)}";
}
