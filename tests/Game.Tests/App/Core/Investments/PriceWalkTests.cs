/*
 * Checks the random walk that moves the prices of shares and coins, without a game around it.
 * RecalculateTargetPrice draws a direction, a target and a duration, and UpdateTendency moves the
 * price along that way step by step until it sets out again. Script takes the place of chance, so
 * a test can fix each draw and see the range it was asked for. The last test uses real chance with
 * a fixed seed and the shipped configuration. Bounds are given in dollars, prices in cents.
 */
using App.Core.Investments.Crypto;
using App.Core.Investments.Market;
using App.Core.Investments.Stocks;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public class PriceWalkTests
{
    /// <summary>Answers what it was given, and notes what it was asked.</summary>
    private sealed class Script(params long[] answers) : Random
    {
        /// <summary>
        /// Answers are taken in the order of the draws and are not held against the range. When
        /// they run out, the lowest allowed value is returned, so a test need only give the draws
        /// it cares about.
        /// </summary>
        private readonly Queue<long> m_answers = new(answers);
        public List<(long From, long To)> Asked { get; } = [];

        public override int Next(int to) => (int)Answer(0, to);
        public override int Next(int from, int to) => (int)Answer(from, to);
        public override long NextInt64(long from, long to) => Answer(from, to);

        private long Answer(long from, long to)
        {
            Asked.Add((from, to));
            return m_answers.TryDequeue(out var answer) ? answer : from;
        }
    }

    /// <summary>
    /// Only the two durations are set, so a way takes 600 seconds or more and less than 1200.
    /// </summary>
    private static PriceWalk Walk(Random random) =>
        new(JsonConvert.DeserializeObject<StocksDto>("""{ "min_time_to_change_tendency": 600, "max_time_to_change_tendency": 1200 }""")!, random);

    /// <summary>
    /// In cents the price begins at 15,000 and moves between 10,000 and 20,000.
    /// </summary>
    private static readonly StockDto s_bounds = JsonConvert.DeserializeObject<StockDto>("""{ "price": 150, "min_price": 100, "max_price": 200 }""")!;

    /// <summary>
    /// A draw of 0 or 1 leads up, 2 or 3 down, as the rows at 15,000 show for 1 and 2. Near a bound
    /// the draw is overruled: at 10,019 a 3 still leads up, at 10,020 it leads down again, and at
    /// 19,970 a 0 leads down.
    /// </summary>
    [Theory]
    // The price, the first draw, and the range of the target.
    [InlineData(10_000, 3, 10_000, 20_000)]
    [InlineData(10_019, 3, 10_019, 20_000)]
    [InlineData(10_020, 3, 10_000, 10_020)]
    [InlineData(15_000, 1, 15_000, 20_000)]
    [InlineData(15_000, 2, 10_000, 15_000)]
    [InlineData(19_970, 0, 10_000, 19_970)]
    // Outside of its bounds it comes back.
    [InlineData(9_000, 3, 9_000, 20_000)]
    [InlineData(30_000, 0, 10_000, 30_000)]
    public void A_price_turns_at_its_bounds(long price, long draw, long from, long to)
    {
        var random = new Script(draw);
        var stock = new Stock { Price = price, Time = 50, Tendency = true };
        Walk(random).RecalculateTargetPrice(stock, s_bounds);
        // The order of the draws is fixed: direction, target, duration. Script depends on it, and
        // so does each test that gives more than one answer.
        Assert.Equal([(0, 4), (from, to), (600, 1200)], random.Asked);
        // The new way starts from the current price with its time at zero, while the tendency is
        // left as it was.
        Assert.Equal((price, 0, true), (stock.StartPrice, stock.Time, stock.Tendency));
    }

    /// <summary>
    /// A price that moves away goes on by the draw and then turns: 10,300 + 120 = 10,420, now
    /// falling. One that moves back lands on 10,100, where a draw of 0 turns it and 1 or 2 does
    /// not. A price that stands exactly there stays with a draw of 0 and keeps its tendency.
    /// </summary>
    [Theory]
    // On the way from 10,000 to 11,000 cents in 600 seconds; after 60 it should stand at 10,100.
    [InlineData(10_300, true, 120, 10_420, false)]
    [InlineData(10_300, false, 0, 10_100, true)]
    [InlineData(10_300, false, 1, 10_100, false)]
    [InlineData(10_000, false, 70, 9_930, true)]
    [InlineData(10_000, true, 2, 10_100, true)]
    [InlineData(10_100, true, 0, 10_100, true)]
    public void A_price_swings_around_its_way(long price, bool tendency, long draw, long after, bool tendencyAfter)
    {
        var stock = new Stock { Price = price, StartPrice = 10_000, EndPrice = 11_000, EndTime = 600, Tendency = tendency };
        Walk(new Script(draw)).UpdateTendency(60, stock, s_bounds);
        Assert.Equal((after, tendencyAfter), (stock.Price, stock.Tendency));
        // The history receives the price from before the step, not the new one.
        Assert.Equal([price], stock.PriceHistory);
    }

    [Fact]
    public void The_last_step_lands_on_the_target_and_sets_out_again()
    {
        var stock = new Stock { Price = 10_950, StartPrice = 10_000, EndPrice = 11_000, Time = 540, EndTime = 600 };
        // 540 + 60 reaches the end time, so no swing is drawn and the price is set to the target.
        // The three answers serve the next way: direction, target 12,345 and duration 700.
        Walk(new Script(0, 12_345, 700)).UpdateTendency(60, stock, s_bounds);
        Assert.Equal((11_000, 11_000, 12_345, 0, 700), (stock.Price, stock.StartPrice, stock.EndPrice, stock.Time, stock.EndTime));
    }

    /// <summary>
    /// Zero or less is replaced by the configured price of 150 dollars, not by the last one in the
    /// history. A saved price of 1 is kept, although it lies below the lower bound, and a negative
    /// count becomes zero.
    /// </summary>
    [Theory]
    [InlineData(0, 15_000)]
    [InlineData(-500, 15_000)]
    [InlineData(1, 1)]
    public void A_price_that_got_lost_begins_anew_and_nobody_owes_shares(long saved, long price)
    {
        var stock = new Stock { Price = saved, Count = -3, PriceHistory = { 14_000 } };
        Walk(new Random(1)).Start(stock, s_bounds);
        Assert.Equal((price, price, 0), (stock.Price, stock.StartPrice, stock.Count));
    }

    /// <summary>
    /// Less than a minute moves nothing; after that a minute that has begun counts in full, so 61
    /// seconds give 2 steps. From 1,800 seconds on it stays at 30.
    /// </summary>
    [Theory]
    [InlineData(59, 0)]
    [InlineData(60, 1)]
    [InlineData(61, 2)]
    [InlineData(1800, 30)]
    [InlineData(36_000, 30)]
    public void An_absence_moves_prices_by_half_an_hour_at_most(long seconds, int steps) => Assert.Equal(steps, PriceWalk.StepsFor(seconds));

    [Fact]
    public void Nothing_that_is_traded_gets_near_to_worthless_in_a_year()
    {
        var stocks = JsonConvert.DeserializeObject<StocksDto>(ShippedContent.Configuration("StocksDto")!.ToString())!;
        var coins = JsonConvert.DeserializeObject<CryptoDtoConfig>(ShippedContent.Configuration("CryptoDtoConfig")!.ToString())!;
        Assert.All(stocks.Stocks, company => LiveAYear(stocks, company));
        Assert.All(coins.CryptoDtoList, coin => LiveAYear(coins, coin));

        static void LiveAYear(MarketDto market, TradedDto traded)
        {
            // The fixed seed makes each run the same, so a failure can be repeated.
            var walk = new PriceWalk(market, new Random(1));
            var record = PriceWalk.CreateRecord<Stock>(traded);
            walk.Start(record, traded);
            // Start fills the history of a new record with 30 prices, so there is something to
            // show from the beginning.
            Assert.Equal(30, record.PriceHistory.Count);
            var (lowest, highest) = (record.Price, record.Price);
            for (var minute = 0; minute < 365 * 24 * 60; minute++)
            {
                walk.UpdateTendency(PriceWalk.StepTime, record, traded);
                (lowest, highest) = (Math.Min(lowest, record.Price), Math.Max(highest, record.Price));
            }
            // The bounds are dollars and the prices cents, so 90 and 110 mean ten percent to
            // either side. With a lower bound of 100 dollars the lowest price must lie between
            // 9,000 and 11,000 cents: near the bound, but not far below it.
            Assert.InRange(lowest, traded.MinPrice * 90, traded.MinPrice * 110);
            Assert.InRange(highest, traded.MaxPrice * 90, traded.MaxPrice * 110);
            // After 525,600 steps only the last 50 prices are kept.
            Assert.Equal(50, record.PriceHistory.Count);
        }
    }
}
