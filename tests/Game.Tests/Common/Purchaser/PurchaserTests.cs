/*
 * Checks how the purchaser pairs the store's reports with the purchase that is waiting. FakeStore
 * reports only when told to, so a test can place late, doubled or foreign reports between two
 * calls of Buy. The callbacks write into m_heard, and an empty list means that neither success nor
 * failure was reported.
 */
using System.Numerics;
using App.Core.SkipIt;
using Common.Platform;
using Common.PlayerCommon;
using Common.Purchaser;
using Driver;
using Xunit;

namespace Game.Tests;

public sealed class PurchaserTests : IDisposable
{
    private const string Tickets = "quorvi.tickets_small", Lawsuit = "quorvi.lawsuit_one";
    private static readonly InappKey s_tickets = new(101, "SkipIt"), s_lawsuit = new(201, "LawsuitCurrency");

    private readonly GameDriver m_game = new();
    private readonly FakeStore m_store = new() { LeftOver = Lawsuit };
    private readonly List<string> m_heard = [];

    public PurchaserTests()
    {
        // Must be set before Play, because the store is initialised while the game starts and
        // sells its leftover right then.
        PlatformServices.Current.Store = m_store;
        m_game.Play();
    }

    public void Dispose() => m_game.Dispose();

    private Common.Purchaser.Purchaser Purchaser => m_game.Get<Common.Purchaser.Purchaser>();
    private void Buy(InappKey key, string name) => Purchaser.Buy(key, () => m_heard.Add($"{name} bought"), () => m_heard.Add($"{name} failed"));

    [Fact]
    public void A_purchase_from_last_time_is_counted_and_stops_nothing()
    {
        // Nobody called Buy for the leftover, so there is no callback to run, yet it is counted.
        Assert.Equal(1, m_game.Get<PlayerCommonController>().GetInappCounter());
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void Delivers_once_what_was_asked_for()
    {
        Buy(s_tickets, "tickets");
        Buy(s_lawsuit, "lawsuit"); // while the first is on its way
        // The second Buy is dropped while the first is open: the store is not asked, and neither
        // of its callbacks runs.
        Assert.Equal([Tickets], m_store.Asked);
        m_store.Sell(Tickets);
        // A repeated report finds no purchase waiting and delivers nothing more.
        m_store.Sell(Tickets);
        Assert.Equal(["tickets bought"], m_heard);

        Buy(s_lawsuit, "lawsuit");
        m_store.Refuse(Lawsuit);
        Assert.Equal(["tickets bought", "lawsuit failed"], m_heard);
    }

    [Fact]
    public void What_was_delivered_is_saved_before_the_store_hears_of_it()
    {
        Purchaser.Buy(s_tickets, () => m_game.Get<SkipItCurrencyController>().Add(12, SkipItType.Paid), null);
        m_store.Sell(Tickets);
        // No frame passes between the sale and this line, so the 12 must have been written within
        // Sell itself. The count is stored as the bytes of a BigInteger in Base64.
        Assert.Equal(12, new BigInteger(Convert.FromBase64String((string)m_game.Saved("SkipItCurrencyData")!["m_PaidCount"]!)));
    }

    [Fact]
    public void A_late_report_of_another_product_hands_out_nothing()
    {
        Buy(s_tickets, "tickets");
        // Neither a sale nor a refusal of the other product may use up the waiting purchase, which
        // is still delivered below.
        m_store.Sell(Lawsuit);
        m_store.Refuse(Lawsuit);
        Assert.Empty(m_heard);
        m_store.Sell(Tickets);
        Assert.Equal(["tickets bought"], m_heard);
    }

    [Fact]
    public void A_product_that_cannot_be_sold_keeps_nobody_from_buying()
    {
        m_store[Tickets].IsAvailable = false;
        // An unavailable product leaves no purchase open, and neither callback is called for it.
        Buy(s_tickets, "tickets");
        Buy(s_lawsuit, "lawsuit");
        m_store.Sell(Lawsuit);
        Assert.Equal(["lawsuit bought"], m_heard);
    }

    [Fact]
    public void A_failing_delivery_still_ends_the_purchase()
    {
        // The exception must not leave the purchase marked as open, or the next Buy would be
        // dropped.
        Purchaser.Buy(s_tickets, () => throw new InvalidOperationException("a full bag"), null);
        m_store.Sell(Tickets);
        Buy(s_lawsuit, "lawsuit");
        m_store.Sell(Lawsuit);
        Assert.Equal(["lawsuit bought"], m_heard);
    }

    [Theory]
    [InlineData(4.99, "USD", "4.99 $")]
    [InlineData(149.00, "RUB", "149 RUB")]
    [InlineData(12.50, "HKD", "12.5 $")]
    [InlineData(7.999, "SGD", "8 $")]
    public void Tells_the_stores_price(decimal price, string currency, string text)
    {
        (m_store[Tickets].Price, m_store[Tickets].CurrencyCode) = (price, currency);
        // Prices are rounded to two places and lose trailing zeros, so 7.999 becomes 8 and 12.50
        // becomes 12.5. Three of the currencies share the dollar sign, while RUB keeps its code.
        Assert.Equal(text, Purchaser.GetPrice(s_tickets));
    }
}
