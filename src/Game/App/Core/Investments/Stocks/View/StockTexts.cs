using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Stocks;

/// <summary>What several views say of shares.</summary>
internal static class StockTexts
{
    private static readonly BigNumberFormatter s_counts = new(" ");

    public static string Available(BigInteger count) => $"{LocalizeStub.Localize("stock/available")}: {Pieces(count)}";
    public static string Pieces(BigInteger count) => $"{s_counts.Format(count)} {TranslationManager.Format("pcs", "general", count)}";
    public static string Dividend(StockInfo info) => PercentText.Of(info.Dividend / 100.0);
    public static string PerHour(BigInteger income) => $"+ {Money.Format(income)}";
}
