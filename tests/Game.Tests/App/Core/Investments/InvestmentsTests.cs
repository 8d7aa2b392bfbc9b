using App.Core.Currency;
using App.Core.Investments;
using Driver;
using Xunit;

namespace Game.Tests;

public class InvestmentsTests
{
    private sealed class Market(int id) : IInvestmentToggleObserver
    {
        public int Id => id;
        public void SetActiveView(bool isActive) { }
    }

    [Fact]
    public void A_screen_opens_where_one_left_it()
    {
        using var game = new GameDriver();
        game.Play();
        game.Tap("InvestmentsToggle");
        game.Tap("CryptoToggle");
        Assert.Equal((false, true), (game.Find("StocksView") != null, game.Find("CryptoView") != null));
        game.Tap("ClickerToggle");
        game.Tap("InvestmentsToggle");
        Assert.Equal((false, true), (game.Find("StocksView") != null, game.Find("CryptoView") != null));
        game.Walk("ItemsToggle", "CollectionsToggle", "ClickerToggle", "ItemsToggle");
        Assert.Equal((false, true), (game.Find("Transport") != null, game.Find("Collections") != null));

        game.Get<InvestmentsController>().RegisterObserver(new Market(0));
        Assert.Contains("Observer with id [0] contains", Assert.Single(game.Errors));
    }

    [Fact]
    public void A_market_is_marked_once_there_is_money_for_it_until_the_player_looked()
    {
        using var game = new GameDriver();
        game.Play();
        game.Get<SoftCurrencyController>().Add(1_000_00);
        game.Pass(2);
        Assert.Equal("", Marked());
        game.Get<SoftCurrencyController>().Add(5_000_00);
        game.Pass(2);
        Assert.Equal("Investments", Marked());
        game.Tap("InvestmentsToggle");
        Assert.Equal("Crypto Stocks", Marked());
        // It leads on to where one begins.
        Assert.Contains(game.Shown, node => node.Name == "New" && node.Path.Contains("/Peat & Pine/"));
        game.Tap("ClickerToggle");
        Assert.Equal("", Marked());
        // Nothing becomes new again because the money was gone for a while.
        game.Get<SoftCurrencyController>().Spend(5_500_00);
        game.Pass(2);
        game.Walk("InvestmentsToggle", "ClickerToggle");
        game.Get<SoftCurrencyController>().Add(5_500_00);
        game.Pass(2);
        Assert.Equal("", Marked());
        game.Tap("InvestmentsToggle");
        Assert.Equal("Crypto", Marked());
        game.Tap("CryptoToggle");
        game.Walk("EstateToggle", "portugal", "Close");
        Assert.Equal("", Marked());
        game.Get<SoftCurrencyController>().Add(10_000);
        game.Pass(2);
        game.Restart();
        game.Play();
        Assert.Equal("", Marked());

        string Marked() => string.Join(" ",
            new[] { "Investments", "Crypto", "Stocks" }.Where(tab => game.Shown.Any(node => node.Name == "New" && node.Path.Contains(tab + "Toggle"))));
    }

    [Fact]
    public void Markets_without_their_configuration_are_empty_and_stop_nothing()
    {
        using var content = new ChangedContent(("StocksDto.json", "{"), ("CryptoDtoConfig.json", ""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        Assert.Equal(2, game.Errors.Count(error => error.Contains("Error parsing config")));
        game.Errors.Clear();
        game.Get<SoftCurrencyController>().Add(10_000);
        game.Tap("InvestmentsToggle");
        game.Tap("CryptoToggle");
        game.Pass(61);
        game.Away(3600);
        Assert.Equal(10_000, game.Money());
        Assert.Empty(game.Errors);
    }
}
