/*
 * Trades shares in a running game and checks money, earnings, dividends and what the trade view
 * offers. A new game is started for each test, as xUnit makes a new instance of the class for
 * each. Hold and Sell trade by signal where the view does not matter, and Type enters a number as
 * a player would. Prices move while time passes, so tests read them at the moment they need them
 * or set them by hand. Amounts are whole cents.
 */
using App.Core.Currency;
using App.Core.Investments.Market;
using App.Core.Investments.Stocks;
using Common.EventManager;
using Driver;
using Engine;
using Newtonsoft.Json;
using Xunit;

namespace Game.Tests;

public sealed class StocksTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public StocksTests() => m_game.Play();

    public void Dispose() => m_game.Dispose();

    private SoftCurrencyController Money => m_game.Get<SoftCurrencyController>();
    private StocksController Market => m_game.Get<StocksController>();
    /// <summary>
    /// Looked up in the saved data at each call, so it is also right after a restart. A name that
    /// is missing or there twice throws.
    /// </summary>
    private Stock Stock(string company) => m_game.Get<StocksData>().Stocks.Single(stock => stock.Company == company);

    /// <summary>
    /// The tap gives the field the focus, without which the text would go nowhere. The frame lets
    /// the view take it in.
    /// </summary>
    private void Type(string text)
    {
        m_game.Tap("Count");
        m_game.Host.Send(new HostEvent.TextTyped(text));
        m_game.Frame();
    }

    [Fact]
    public void Shares_are_bought_and_sold_by_tapping()
    {
        Money.Add(1_000_000);
        m_game.Walk("InvestmentsToggle", "Lantern Foods", "Buy");
        // The leading zero must not matter: 250 shares are bought.
        Type("0250");
        var price = Stock("Lantern Foods").Price;
        Assert.True(m_game.Shows(SoftCurrencyFormatter.Money.Format(250 * price)));
        m_game.Tap("Trade");
        Assert.Equal(1_000_000 - 250 * price, Money.Value);
        Assert.Equal(250 * price, Market.GetOwnedStocksValue());

        // The view is closed before the list is filtered to what the player holds, where a company
        // without shares no longer appears.
        m_game.Pass(1);
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        m_game.Walk("Filter 2");
        Assert.Null(m_game.Find("Sparrow Post"));
        // Setting the price by hand makes the gain exact: 30 cents for each of 250 shares are
        // 7,500.
        Stock("Lantern Foods").Price = price + 30;
        m_game.Walk("Lantern Foods", "Sell", "Max", "Trade");
        Assert.Equal(1_000_000 + 250 * 30, Money.Value);
        Assert.Equal(250 * 30, Market.TotalTradingEarnings);
        Assert.Equal(0, Stock("Lantern Foods").Count);
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void Whoever_opens_a_trade_has_chosen_none()
    {
        Money.Add(100_000);
        Hold("Lantern Foods", 10);
        // The company is opened from the list of held shares, so that it offers both buying and
        // selling.
        m_game.Walk("InvestmentsToggle", "Filter 2", "Lantern Foods", "Buy");
        AssertNone();
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        m_game.Walk("Sell");
        AssertNone();
        m_game.Walk("Max", "Trade");
        // The company stays open, now without anything to sell.
        Assert.NotNull(m_game.Find("Buy"));
        Assert.Null(m_game.Find("Sell"));

        // Nothing chosen means an empty field, a sum of zero and a button that cannot be pressed.
        // It has to hold for buying and for selling, also after the other was left.
        void AssertNone()
        {
            Assert.Equal("", Field.Text);
            Assert.True(m_game.Shows("$ 0,00"));
            Assert.False(m_game.Find("Trade")!.GetInChildren<Button>()!.Interactable);
        }
    }

    [Fact]
    public void An_impatient_player_buys_once_and_never_more_than_he_can_pay()
    {
        Money.Add(2_000);
        m_game.Walk("InvestmentsToggle", "Lantern Foods", "Buy");
        Type("99999");
        // The number typed is cut to what the money allows, by whole division: at a price of 45
        // cents, 2,000 would give 44 shares.
        var affordable = 2_000 / Stock("Lantern Foods").Price;
        Assert.Equal(affordable.ToString(), Field.Text);

        // The price doubles, then the money goes, while he looks at what he typed.
        var stock = Stock("Lantern Foods");
        // Start and end are moved along with the price, otherwise the next step would pull it back
        // towards its old way.
        stock.Price = stock.StartPrice = stock.EndPrice = 2 * stock.Price;
        m_game.Pass(61);
        // The step may have swung the price a little, so it is read again and not taken as exactly
        // doubled.
        affordable = 2_000 / Stock("Lantern Foods").Price;
        Assert.Equal(affordable.ToString(), Field.Text);
        Money.Spend(Money.Value);
        // The field empties as soon as the money is gone, without another frame.
        Assert.Equal("", Field.Text);
        Assert.False(m_game.Find("Trade")!.GetInChildren<Button>()!.Interactable);

        // He can try again, and two quick taps are one purchase.
        Money.Add(10_000);
        Type("3");
        m_game.Tap("Trade");
        m_game.Tap("Trade");
        m_game.Pass(1);
        // Two purchases would have left 6 shares.
        Assert.Equal(3, Stock("Lantern Foods").Count);
    }

    [Fact]
    public void Enter_buys_what_was_typed_once()
    {
        Money.Add(10_000);
        m_game.Walk("InvestmentsToggle", "Lantern Foods", "Buy");
        Type("7");
        // Enter has to be guarded against repetition just like the button, since both complete the
        // trade.
        m_game.Press(Key.Enter);
        m_game.Press(Key.Enter);
        m_game.Pass(1);
        Assert.Equal(7, Stock("Lantern Foods").Count);
    }

    /// <summary>
    /// Searched again at each use, because the trade view may have been opened anew since.
    /// </summary>
    private TextField Field => m_game.Find("Count")!.Get<TextField>()!;

    [Fact]
    public void Who_holds_more_shares_than_there_are_now_is_offered_none()
    {
        // Written straight into the data, since no purchase would allow it, and then carried
        // through a restart like an old saved game. What is left to buy must show as 0 and not as
        // a negative number.
        m_game.Get<StocksData>().Stocks[0].Count = 70_000;
        m_game.Restart();
        m_game.Play();
        m_game.Walk("InvestmentsToggle", "Peat & Pine");
        Assert.Contains("0 shares", m_game.Texts);
        Assert.Null(m_game.Find("Buy"));
    }

    [Fact]
    public void Companies_stand_by_price_until_the_player_sorts_them()
    {
        m_game.Walk("InvestmentsToggle");
        string[] Listed() => [.. m_game.Find("Panels")!.Children.Where(row => row.ActiveSelf).Select(row => row.Name)];
        // The expected order is worked out from the current prices, so it does not depend on what
        // the walk has made of them.
        var byPrice = Market.Companies.OrderBy(info => info.Price).Select(info => info.Name).ToArray();
        Assert.Equal(byPrice, Listed());
        m_game.Walk("dividend ↓");
        Assert.Equal("Peat & Pine", Listed()[0]);
        m_game.Walk("price ↓");
        Assert.Equal(byPrice.Reverse(), Listed());
        // Leaving the tab and returning drops the chosen order and brings back the cheapest first.
        m_game.Walk("EstateToggle", "StocksToggle");
        Assert.Equal(byPrice, Listed());
    }

    /// <summary>
    /// The old price is the base: 14 of 50 are 28 percent, but 14 of 64 only 21.875, rounded to
    /// 21.88 or 21.9. No move at all is written with a plus.
    /// </summary>
    [Theory]
    [InlineData(50, 64, "+ $ 0,14 (28.00%)", "+ $ 0,14 (28.0%)", "$ 0,14 (28.00%)")]
    [InlineData(64, 50, "- $ 0,14 (-21.88%)", "- $ 0,14 (21.9%)", "$ 0,14 (21.88%)")]
    [InlineData(50, 50, "+ $ 0,00 (0.00%)", "+ $ 0,00 (0.0%)", "$ 0,00 (0.00%)")]
    public void A_move_is_told_in_percent_of_the_old_price(int before, int now, string signed, string absolute, string plain)
    {
        var move = PriceMove.Since(before, now);
        Assert.Equal((signed, absolute, plain), (move.Signed(2, isPercentSigned: true), move.Signed(1), move.Plain(2)));
        // A move made from no prices has no base to divide by and still has to read as zero.
        Assert.Equal(("$ 0 (0.0%)", "$ 0 (0.00%)"), (default(PriceMove).Signed(1), default(PriceMove).Plain(2)));
    }

    [Fact]
    public void Dividends_are_cut_to_whole_cents_for_each_holding()
    {
        // The dividend is written in the invariant culture, because JSON needs a point where some
        // cultures write a comma.
        static StockInfo Hold(long count, long price, double dividend) =>
            new(
                new Stock { Count = count, Price = price },
                JsonConvert.DeserializeObject<StockDto>($$"""{ "dividend": {{FormattableString.Invariant($"{dividend}")}}, "count": 100 }""")!,
                () => null);

        // In binary 0.29 * 100 is slightly less than 29, and cutting gives 28. Rounding instead
        // would change what is paid.
        Assert.Equal(28, Hold(1, 1, 0.29).Dividend);
        // 10 shares at 10,000 cents with 1.5 percent bring 1,500. That is for three hours, so one
        // hour brings 500.
        Assert.Equal(1_500, Hold(10, 10_000, 1.5).DividendIncome);
        Assert.Equal(500, Hold(10, 10_000, 1.5).DividendPerHour(10));
        // One percent of 99 cents is less than a cent and pays nothing.
        Assert.Equal(0, Hold(1, 99, 1).DividendIncome);
    }

    [Theory]
    [InlineData(3600)]
    [InlineData(7 * 24 * 3600)]
    public void Dividends_come_for_the_whole_time_away(int seconds)
    {
        Hold("Amperine", 1_000);
        var (money, before) = (m_game.Money(), Stock("Amperine").PriceHistory.Count);
        m_game.Away(seconds);
        // Amperine pays 1.25 percent, written as 125 / 10000, in 10,800 seconds. The price is read
        // after the absence, so the whole time is reckoned at that one price.
        var expected = 1_000 * Stock("Amperine").Price * 125 / 10000 * seconds / 10800;
        // Up to 20 seconds of play around the absence may be paid too, and one cent is left for
        // rounding.
        Assert.InRange(m_game.Money() - money, expected, expected + expected * 20 / seconds + 1);
        Assert.Equal(m_game.Money() - money, Market.TotalDividendsIncome);
        // Either absence is longer than half an hour, so it adds 30 prices, while the history
        // holds no more than 50. Dividends know no such limit.
        Assert.Equal(Math.Min(50, before + 30), Stock("Amperine").PriceHistory.Count);
    }

    [Fact]
    public void A_raid_stops_dividends_and_purchases_but_not_the_market()
    {
        Hold("Amperine", 1_000);
        var changes = 0;
        m_game.Pass(1);
        // Attached only after the purchase has been noticed, so the one change counted below is
        // that of the raid.
        Market.RaidLock.OnChangeReady += () => changes++;
        Assert.True(Market.RaidLock.IsReadyToLock);
        m_game.Raid(Market, 1800, 500);
        Assert.Equal((1, false), (changes, Market.RaidLock.IsReadyToLock));
        // The trade is opened before the raid takes hold, to see that it is taken away from a
        // player who is in the middle of it.
        m_game.Walk("InvestmentsToggle", "Lantern Foods", "Buy");

        var money = Money.Value;
        m_game.Away(7200);
        // The raid comes after 1,800 of the 7,200 seconds, and only these are paid.
        var expected = 1_000 * Stock("Amperine").Price * 125 / 10000 * 1800 / 10800;
        Assert.InRange(Money.Value - money, expected, expected * 101 / 100);
        m_game.Pass(2);
        Assert.Null(m_game.Find("Trade"));
        Assert.Contains(m_game.Find("StocksView")!.GetAllInChildren<Text>(), text => text.Content.EndsWith("\nFine: $ 5,00"));

        (money, var price) = (Money.Value, string.Join(" ", Stock("Amperine").PriceHistory));
        // Just over a minute brings one more price step: the history has to change while the money
        // stays.
        m_game.Pass(61);
        Assert.Equal(money, Money.Value);
        Assert.NotEqual(price, string.Join(" ", Stock("Amperine").PriceHistory));

        Market.RaidLock.Unlock();
        // Unlocking brings the trade back at once, with no frame in between.
        Assert.NotNull(m_game.Find("Trade"));
        Assert.True(Market.GetIncomePerHour() > 0);
    }

    [Fact]
    public void What_a_trade_gains_is_measured_against_the_last_one()
    {
        Hold("Sparrow Post", 3, 500);
        Stock("Sparrow Post").Price = 800;
        Sell("Sparrow Post", 1);
        // Bought at 500 and sold at 800, one share gains 300.
        Assert.Equal(300, Market.TotalTradingEarnings);
        Stock("Sparrow Post").Price = 700;
        Sell("Sparrow Post", 2);
        // The two shares left are now measured against 800, not against the 500 they cost: 2 *
        // (700 - 800) = -200, and 300 - 200 leaves 100.
        Assert.Equal(100, Market.TotalTradingEarnings);
        // Nothing is left to sell, so this must change neither the count nor the earnings.
        Sell("Sparrow Post", 1);
        Assert.Equal((0, 100), (Stock("Sparrow Post").Count, (int)Market.TotalTradingEarnings));

        m_game.Restart(3600);
        m_game.Play();
        Assert.Equal(100, Market.TotalTradingEarnings);
    }

    /// <summary>
    /// Sets the price if one is given, adds exactly what the shares cost and buys them by signal,
    /// so the player's money is the same afterwards. The check at the end stops a test whose
    /// purchase was refused.
    /// </summary>
    private void Hold(string company, int count, long? price = null)
    {
        Stock(company).Price = price ?? Stock(company).Price;
        Money.Add(count * Stock(company).Price);
        EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new TransactionStockInfo(company, count));
        Assert.Equal(count, Stock(company).Count);
    }

    private static void Sell(string company, int count) =>
        EventManagerWithContextClean.Trigger<SellStockSignal, TransactionStockInfo>(new TransactionStockInfo(company, count));
}
