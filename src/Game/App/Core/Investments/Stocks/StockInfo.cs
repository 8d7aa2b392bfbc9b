using System.Numerics;
using App.Core.Investments.Market;

namespace App.Core.Investments.Stocks;

/// <summary>A company on the market.</summary>
public sealed class StockInfo(Stock stock, StockDto stockDto, Func<Sprite?> loadIcon) : TradedInfo(stock, stockDto)
{
    private const int HoursOfDividend = 3;
    private Sprite? m_Icon;

    public Stock Stock => stock;
    public StockDto StockDto => stockDto;
    public override Sprite? Icon => m_Icon ??= loadIcon();

    /// <summary>The dividend in hundredths of a percent.</summary>
    public long Dividend { get; } = (long)(stockDto.Dividend * 100);
    /// <summary>What the holding pays in three hours, in whole cents.</summary>
    public BigInteger DividendIncome => DividendOf(stock.Count);
    public BigInteger DividendPerHour(BigInteger count) => DividendOf(count) / HoursOfDividend;
    public override bool IsSoldOut => stock.Count >= stockDto.Count;
    public long Available => Math.Max(0, stockDto.Count - stock.Count);

    private BigInteger DividendOf(BigInteger count) => count * stock.Price * Dividend / 10000;
}
