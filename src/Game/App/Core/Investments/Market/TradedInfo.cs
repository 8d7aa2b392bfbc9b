using System.Globalization;
using System.Numerics;
using App.Core.Currency;

namespace App.Core.Investments.Market;

/// A company or a coin, as its market and its windows know it.
public abstract class TradedInfo(TradedRecord record, TradedDto dto)
{
    public string Name => dto.Name;
    public abstract Sprite? Icon { get; }
    /// The player has all that can be bought.
    public abstract bool IsSoldOut { get; }
    public long Price => record.Price;
    public long Held => record.Count;
    public IReadOnlyList<long> PriceHistory => record.PriceHistory;
    /// The bounds of its price, in whole dollars.
    public (float From, float To) Range => ((float)dto.MinPrice, (float)dto.MaxPrice);
    /// What the player paid or got at his last trade.
    public long LastPrice => record.LastPrice;

    public BigInteger Value => new BigInteger(record.Price) * record.Count;
    public BigInteger LastValue => new BigInteger(record.LastPrice) * record.Count;
    /// Of all there are.
    public BigInteger TotalValue => new BigInteger(record.Price) * dto.Count;

    /// Since the last step of the market; none without a past.
    public PriceMove? LastMove => record.PriceHistory is [.., var before] ? PriceMove.Between(before, record.Price) : null;
}

/// How much a price or a holding has gained or lost.
public readonly record struct PriceMove(BigInteger Amount, double Percent)
{
    private static readonly SoftCurrencyFormatter s_formatter = new();

    /// In percent of the price now.
    public static PriceMove Between(long before, long now) => new(now - before, (double)(now - before) / now * 100);

    /// In percent of what a holding was worth.
    public static PriceMove Since(BigInteger before, BigInteger now) => new(now - before, before.IsZero || now.IsZero ? 0 : (double)(now - before) / (double)before * 100);

    public bool IsLoss => Amount.Sign < 0;
    public SkiaSharp.SKColor Color => IsLoss ? Look.Red : Look.Green;

    /// "+ $ 0,06 (2.86%)". The percent may carry a sign of its own.
    public string Signed(int digits, bool isPercentSigned = true) =>
        $"{(IsLoss ? "-" : "+")} {Plain(digits, isPercentSigned)}";

    /// "$ 0,06 (2.86%)", for where an arrow tells the direction.
    public string Plain(int digits, bool isPercentSigned = false) =>
        $"{s_formatter.Format(BigInteger.Abs(Amount))} ({(isPercentSigned ? Percent : Math.Abs(Percent)).ToString("F" + digits, CultureInfo.CurrentCulture)}%)";

    /// While there is nothing to compare with.
    public static string None(int digits) => $"$ 0 (0.{new string('0', digits)}%)";
}
