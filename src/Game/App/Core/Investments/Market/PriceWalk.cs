namespace App.Core.Investments.Market;

/// <summary>Moves prices. Each walks in legs to a target within its bounds, and swings around the way there.</summary>
public sealed class PriceWalk(MarketDto market, Random random)
{
    public const int StepTime = 60;
    private const int MaxHistory = 50, WarmUpSteps = 30, MaxMissedSteps = 30;
    /// <summary>A price turns back as near to a bound as this, in percent of the bound.</summary>
    private const double NearBound = 0.2;

    /// <summary>The number of steps that make up for an absence.</summary>
    public static int StepsFor(long secondsAway) => secondsAway < StepTime ? 0 : (int)Math.Min(MaxMissedSteps, (secondsAway + StepTime - 1) / StepTime);

    public static T CreateRecord<T>(TradedDto bounds) where T : TradedRecord, new()
    {
        var price = FirstPrice(bounds);
        return new T { Price = price, LastPrice = price, StartPrice = price };
    }

    private static long FirstPrice(TradedDto bounds) => (long)(bounds.Price * 100);

    /// <summary>Called at every start of the game. A new record gets a past, so that its chart is not empty.</summary>
    public void Start(TradedRecord record, TradedDto bounds)
    {
        // A damaged file may have lost its price, or hold a debt of shares, which would cost dividends.
        if (record.Price <= 0) record.Price = FirstPrice(bounds);
        record.Count = Math.Max(0, record.Count);
        RecalculateTargetPrice(record, bounds);
        if (record.PriceHistory.Count > 0) return;
        for (var i = 0; i < WarmUpSteps; i++) UpdateTendency(StepTime, record, bounds);
    }

    /// <summary>Moves one price by so many seconds.</summary>
    public void UpdateTendency(int time, TradedRecord record, TradedDto bounds)
    {
        record.Time += time;
        AddOldPrice(record);
        var way = Math.Clamp((float)record.Time / record.EndTime, 0, 1);
        var ideal = (long)(record.StartPrice + (record.EndPrice - record.StartPrice) * way);
        if (record.Time >= record.EndTime)
        {
            MoveTo(ideal, record);
            RecalculateTargetPrice(record, bounds);
        }
        else Swing(record, ideal);
    }

    public void RecalculateTargetPrice(TradedRecord record, TradedDto bounds)
    {
        var chance = random.Next(0, 4);
        var (low, high) = (bounds.MinPrice * 100, bounds.MaxPrice * 100);
        var isLow = (record.Price - low) / (float)bounds.MinPrice < NearBound;
        var isHigh = (high - record.Price) / (float)bounds.MaxPrice < NearBound;
        // Beyond a bound there is nothing to choose from: it goes back to that bound.
        record.EndPrice = isLow || !isHigh && chance < 2
            ? record.Price <= (long)high ? random.NextInt64(record.Price, (long)high) : (long)high
            : record.Price >= (long)low ? random.NextInt64((long)low, record.Price) : (long)low;
        record.EndTime = random.Next(market.MinTimeToChangeTendency, Math.Max(market.MinTimeToChangeTendency, market.MaxTimeToChangeTendency));
        (record.Time, record.StartPrice) = (0, record.Price);
    }

    /// <summary>A price overshoots, away from its line by half of the distance or more, and comes back onto it.</summary>
    private void Swing(TradedRecord record, long ideal)
    {
        if (record.Price == ideal) return;
        var distance = Math.Abs(record.Price - ideal);
        var isAbove = record.Price > ideal;
        if (record.Tendency == isAbove)
        {
            var swing = random.NextInt64(distance / 2, distance);
            MoveTo(record.Price + (isAbove ? swing : -swing), record);
            record.Tendency = !record.Tendency;
        }
        else
        {
            MoveTo(ideal, record);
            if (random.Next(3) == 0) record.Tendency = !record.Tendency;
        }
    }

    /// <summary>No price falls below a cent.</summary>
    private static void MoveTo(long price, TradedRecord record) => record.Price = Math.Max(1, price);

    private static void AddOldPrice(TradedRecord record)
    {
        record.PriceHistory.Add(record.Price);
        if (record.PriceHistory.Count > MaxHistory) record.PriceHistory.RemoveAt(0);
    }
}
