using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Stocks;

/// <summary>What several views say of shares.</summary>
internal static class StockTexts
{
    private static readonly BigNumberFormatter s_counts = new(" ");

    public static string Available(BigInteger count) => $"{LocalizeStub.Localize("stock/available")}: {Pieces(s_counts.Format(count))}";
    public static string Pieces(string count) => $"{count} {LocalizeStub.Localize("pcs")}";
    public static string PerHour(BigInteger income) => $"+ {Money.Format(income)}";
}
