/*
 * Checks what the markets have in common: the tabs that lead to them, the marks for something new
 * and the start without configuration. Each test drives a whole game of its own by its toggles and
 * reads which views and marks are shown. Money is added or spent directly, and time has to pass
 * before the marks are read if no walk follows.
 */
using App.Core.Currency;
using App.Core.Investments;
using Driver;
using Xunit;

namespace Game.Tests;

public class InvestmentsTests
{
    /// <summary>
    /// Does nothing but carry an id, which is enough to register it a second time.
    /// </summary>
    private sealed class Market(int id) : IInvestmentToggleObserver
    {
        public int Id => id;
        public void SetActiveView(bool isActive) { }
    }

    [Fact]
    public void Each_visit_begins_with_the_shares()
    {
        using var game = new GameDriver();
        game.Play();
        game.Tap("InvestmentsToggle");
        game.Tap("CryptoToggle");
        Assert.Equal((false, true), (game.Find("StocksView") != null, game.Find("CryptoView") != null));
        // Leaving by the clicker and coming back must forget that crypto was open last.
        game.Tap("ClickerToggle");
        game.Tap("InvestmentsToggle");
        Assert.Equal((true, false), (game.Find("StocksView") != null, game.Find("CryptoView") != null));

        // The id 0 is taken already. A second observer with it is reported as one error and does
        // not throw.
        game.Get<InvestmentsController>().RegisterObserver(new Market(0));
        Assert.Contains("Observer with id [0] contains", Assert.Single(game.Errors));
    }

    [Fact]
    public void A_market_is_marked_once_there_is_money_for_it_until_the_player_looked()
    {
        using var game = new GameDriver();
        game.Play();
        var money = game.Get<SoftCurrencyController>();
        // These are cents: 1,000 dollars are too little for a mark, and the 6,000 reached below
        // are enough for all three.
        money.Add(1_000_00);
        game.Walk("InvestmentsToggle");
        Assert.Equal("", Marked());
        money.Add(5_000_00);
        game.Pass(2);
        Assert.Equal("Crypto Estate Stocks", Marked());
        // The marks of what was not looked at come and go with the money.
        money.Spend(1_000_00);
        // With 5,000 dollars left only the mark of crypto goes, so its limit lies above that and
        // not above 6,000.
        game.Pass(2);
        Assert.Equal("Estate Stocks", Marked());
        money.Add(1_000_00);
        game.Walk("ClickerToggle", "InvestmentsToggle");
        // The shares are open here and still marked. Their mark goes with the step to the next
        // tab, as the check after it shows.
        Assert.Equal("Crypto Estate Stocks", Marked());
        game.Walk("CryptoToggle");
        Assert.Equal("Estate", Marked());
        // For estates the walk goes on into a country and back before the mark is checked.
        game.Walk("EstateToggle", "portugal", "Close");
        Assert.Equal("", Marked());
        // What the player has seen is never new again.
        money.Spend(money.Value);
        game.Pass(2);
        money.Add(10_000_00);
        game.Pass(2);
        // The restart shows that what was seen is saved, for there is again more than enough money
        // for all marks.
        game.Restart();
        game.Play();
        game.Walk("InvestmentsToggle");
        Assert.Equal("", Marked());

        // Names come in the fixed order of this array, whatever the order on screen, so the checks
        // can compare plain text.
        string Marked() => string.Join(" ",
            new[] { "Crypto", "Estate", "Stocks" }.Where(tab => game.Shown.Any(node => node.Name == "New" && node.Path.Contains(tab + "Toggle"))));
    }

    [Fact]
    public void Markets_without_their_configuration_are_empty_and_stop_nothing()
    {
        using var content = new ChangedContent(("StocksDto.json", "{"), ("CryptoDtoConfig.json", ""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        Assert.Equal(2, game.Errors.Count(error => error.Contains("Error parsing config")));
        // Cleared so that the last check speaks only of errors that come while the game is played.
        game.Errors.Clear();
        game.Get<SoftCurrencyController>().Add(10_000);
        game.Tap("InvestmentsToggle");
        game.Tap("CryptoToggle");
        // Long enough for a price step of a minute, followed by an hour away; without markets
        // neither may change the money.
        game.Pass(61);
        game.Away(3600);
        Assert.Equal(10_000, game.Money());
        Assert.Empty(game.Errors);
    }
}
