using System.Globalization;
using System.Numerics;

namespace App.Core.Investments.Market;

/// <summary>A company or a coin, as its market and its windows know it.</summary>
public abstract class TradedInfo(TradedRecord record, TradedDto dto)
{
    public string Name => dto.Name;
    public abstract Sprite? Icon { get; }
    /// <summary>Whether the player has all that can be bought.</summary>
    public abstract bool IsSoldOut { get; }
    public long Price => record.Price;
    public long Held => record.Count;
    public IReadOnlyList<long> PriceHistory => record.PriceHistory;
    /// <summary>The bounds of its price, in cents.</summary>
    public (float From, float To) Range => ((float)dto.MinPrice * 100, (float)dto.MaxPrice * 100);
    /// <summary>What the player paid or got at the last trade.</summary>
    public long LastPrice => record.LastPrice;

    public BigInteger Portfolio => new BigInteger(record.Price) * record.Count;
    public BigInteger LastValue => new BigInteger(record.LastPrice) * record.Count;
    /// <summary>The worth of all there are.</summary>
    public BigInteger TotalValue => new BigInteger(record.Price) * dto.Count;

    /// <summary>The change of the price with the last step of the market.</summary>
    public PriceMove LastMove => record.PriceHistory is [.., var before] ? PriceMove.Since(before, record.Price) : default;
    /// <summary>The change of the holding's worth since the last trade.</summary>
    public virtual PriceMove Gain => PriceMove.Since(LastValue, Portfolio);
}

/// <summary>How much a price or a holding has gained or lost. The default one has nothing to compare with.</summary>
public readonly record struct PriceMove(BigInteger Amount, double Percent, bool IsKnown)
{
    public static PriceMove Since(BigInteger before, BigInteger now) =>
        new(now - before, before.IsZero || now.IsZero ? 0 : (double)(now - before) / (double)before * 100, true);

    public bool IsLoss => Amount.Sign < 0;
    public SkiaSharp.SKColor Color => IsLoss ? Look.Red : Look.Green;

    /// <summary>"$ 0,06 (2.86%)", for where an arrow tells the direction. The percentage is in the device's own number format.</summary>
    public string Plain(int decimals) => Write(Math.Abs(Percent), decimals);
    /// <summary>"- $ 0,06 (2.86%)", or with the sign of the percentage "- $ 0,06 (-2.86%)".</summary>
    public string Signed(int decimals, bool isPercentSigned = false) =>
        (!IsKnown ? "" : IsLoss ? "- " : "+ ") + Write(isPercentSigned ? Percent : Math.Abs(Percent), decimals);

    /// <summary>Turns an arrow that points upwards.</summary>
    public void Point(Node arrow) => arrow.LocalScale = new Vector2(1, IsLoss ? -1 : 1);

    private string Write(double percent, int decimals) =>
        $"{(IsKnown ? Money.Format(BigInteger.Abs(Amount)) : "$ 0")} ({percent.ToString("F" + decimals, CultureInfo.CurrentCulture)}%)";
}
