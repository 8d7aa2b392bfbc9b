using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public sealed class CryptoTests : IDisposable
{
    private readonly GameDriver m_game = new();

    public CryptoTests() => m_game.Play();

    public void Dispose() => m_game.Dispose();

    private SoftCurrencyController Money => m_game.Get<SoftCurrencyController>();
    private Crypto Coin(string name) => m_game.Get<CryptoData>().Crypto.Single(coin => coin.Name == name);

    [Fact]
    public void Coins_are_bought_and_sold_by_tapping()
    {
        Money.Add(1_000_000);
        m_game.Walk("InvestmentsToggle", "CryptoToggle");
        Assert.All(m_game.Find("Panels")!.Children, panel => Assert.NotNull(panel.GetInChildren<Image>()!.Sprite));
        m_game.Walk("Driftel", "Buy");
        m_game.Tap("Count");
        m_game.Host.Send(new HostEvent.TextTyped("40"));
        var price = Coin("Driftel").Price;
        m_game.Tap("Trade");
        m_game.Tap("Trade");
        m_game.Pass(1);
        Assert.Equal(1_000_000 - 40 * price, Money.Value);

        Coin("Driftel").Price = price + 120;
        m_game.Walk("Filter 2");
        Assert.Null(m_game.Find("Scavo"));
        m_game.Walk("Driftel", "Sell", "Max", "Trade");
        Assert.Equal(1_000_000 + 40 * 120, Money.Value);
        Assert.Equal(40 * 120, m_game.Get<CryptoController>().TotalTradingEarnings);
        Assert.Equal((0, 0), (Coin("Driftel").Count, Coin("Driftel").CountInUse));
        Assert.True(m_game.Shows("No coins yet"));
        Assert.Empty(m_game.Errors);
    }

    [Fact]
    public void A_sale_is_celebrated_by_what_he_had_before_it()
    {
        var coins = m_game.Get<CryptoCurrencyController>();
        coins.Add(new("Scavo", 1000), addInUse: true);
        // A tenth of it, and less than a tenth of what he has afterwards.
        Money.Add(Coin("Scavo").Price * 9_500);
        m_game.Walk("InvestmentsToggle", "CryptoToggle", "Filter 2", "Scavo", "Sell", "Max");
        m_game.Tap("Trade");
        Assert.Equal(9, m_game.Find("Celebration")!.Children.Count(child => child.Name == "Coin"));
    }

    [Fact]
    public void Prices_move_once_a_minute_of_play_and_catch_up_after_an_absence()
    {
        int Steps() => Coin("Pockel").PriceHistory.Count;
        var before = Steps();
        m_game.Pass(35);
        m_game.Away(1);
        // Two of four quarters had passed; the begun one starts over.
        m_game.Pass(29);
        Assert.Equal(before, Steps());
        m_game.Pass(2);
        Assert.Equal(before + 1, Steps());
        Coin("Pockel").PriceHistory.Clear();
        m_game.Away(600);
        Assert.InRange(Steps(), 10, 11);
    }

    [Fact]
    public void What_pays_for_things_does_not_go_back_to_the_exchange()
    {
        var coins = m_game.Get<CryptoCurrencyController>();
        var supply = coins.GetCryptoInfo("Scavo").Object!.CryptoDto.Count;
        TransactionCryptoInfo Some(long count) => new("Scavo", count);
        (long, long) Now() => (Coin("Scavo").Count, Coin("Scavo").CountInUse);

        coins.Add(Some(100), addInUse: true);
        Assert.True(coins.Spend(Some(60), spendInUse: false));
        Assert.Equal((40, 100), Now());
        Assert.False(coins.Spend(Some(41), spendInUse: true));
        Assert.False(coins.Spend(Some(0), spendInUse: true));
        Assert.Equal((40, 100), Now());
        coins.Add(Some(supply), addInUse: false);
        Assert.Equal((supply, 100), Now());
        // Who has them all is offered none that he could not get.
        Assert.True(coins.GetCryptoInfo("Scavo").Object!.IsSoldOut);
        Assert.True(coins.Spend(Some(supply), spendInUse: true));
        Assert.Equal((0, 0), Now());
        Assert.False(coins.GetCryptoInfo("Gold").IsExist);

        // There stays room for the coins that a thing brings back.
        Money.Add(1_000_000_000_000_000);
        EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(Some(supply));
        Assert.True(coins.Spend(Some(5), spendInUse: false));
        EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(Some(5));
        Assert.Equal((supply - 5, supply), Now());
    }

    [Theory]
    [InlineData(12345678, "123 456,78 ABC")]
    [InlineData(500, "5 ABC")]
    [InlineData(5, "0,05 ABC")]
    [InlineData(-50, "-0,50 ABC")]
    [InlineData(-150, "-1,50 ABC")]
    [InlineData(-100, "-1 ABC")]
    public void Amounts_of_coins_are_written_like_money(long hundredths, string text) =>
        Assert.Equal(text, new CryptoCurrencyFormatter().Format(hundredths, "ABC"));
}
