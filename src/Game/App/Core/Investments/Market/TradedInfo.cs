using System.Numerics;
using Material.Icons;

namespace App.Core.Investments.Market;

/// <summary>A company or a coin, as its market and its windows know it.</summary>
public abstract class TradedInfo(TradedRecord record, TradedDto dto)
{
    public string Name => dto.Name;
    public abstract Sprite? Icon { get; }
    /// <summary>The player has all that can be bought.</summary>
    public abstract bool IsSoldOut { get; }
    public long Price => record.Price;
    /// <summary>The mark of the market leads to it, while the player looks.</summary>
    public bool IsMarked { get; set; }
    public long Held => record.Count;
    public IReadOnlyList<long> PriceHistory => record.PriceHistory;
    /// <summary>The bounds of its price, in whole dollars.</summary>
    public (float From, float To) Range => ((float)dto.MinPrice, (float)dto.MaxPrice);
    /// <summary>What the player paid or got at the last trade.</summary>
    public long LastPrice => record.LastPrice;

    /// <summary>So many steps of the market ago; before the last trade what was paid, because the player has gained and lost nothing by then.</summary>
    public long PriceForPlayer(int stepsAgo) => stepsAgo <= record.StepsSinceTrade || record.StepsSinceTrade == null ? PriceHistory[^stepsAgo] : LastPrice;

    public BigInteger Portfolio => new BigInteger(record.Price) * record.Count;
    public BigInteger LastValue => new BigInteger(record.LastPrice) * record.Count;
    /// <summary>Of all there are.</summary>
    public BigInteger TotalValue => new BigInteger(record.Price) * dto.Count;

    /// <summary>Since the last step of the market.</summary>
    public PriceMove LastMove => record.PriceHistory is [.., var before] ? PriceMove.Since(before, record.Price) : default;
    /// <summary>Of the holding, since the last trade.</summary>
    public virtual PriceMove Gain => PriceMove.Since(LastValue, Portfolio);
}

/// <summary>How much a price or a holding has gained or lost.</summary>
public readonly record struct PriceMove(BigInteger Amount, double Percent)
{
    private static string Unchanged => TranslationManager.TranslateRaw("investments/unchanged", "investments");

    public static PriceMove Since(BigInteger before, BigInteger now) =>
        new(now - before, before.IsZero || now.IsZero ? 0 : (double)(now - before) / (double)before * 100);

    public bool IsLoss => Amount.Sign < 0;
    public SkiaSharp.SKColor Color => Amount.Sign switch { < 0 => Look.Red, 0 => Look.Dim, _ => Look.Green };

    /// <summary>"+ $ 0,06 (2,86%)".</summary>
    public string Signed => Amount.IsZero ? Unchanged : $"{(IsLoss ? "-" : "+")} {Plain}";
    /// <summary>"$ 0,06 (2,86%)", for where an arrow tells the direction.</summary>
    public string Plain => Amount.IsZero ? Unchanged : $"{Money.Format(BigInteger.Abs(Amount))} ({PercentText.Of(Math.Abs(Percent))})";

    /// <summary>An arrow that goes the same way.</summary>
    public void Point(Node arrow)
    {
        arrow.Get<Image>()!.Sprite = Kit.Sprite(Amount.IsZero ? MaterialIconKind.TrendingNeutral : MaterialIconKind.TrendingUp);
        arrow.LocalScale = new Vector2(1, IsLoss ? -1 : 1);
    }
}
