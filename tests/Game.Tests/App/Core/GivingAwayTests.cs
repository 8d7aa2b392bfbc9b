using App.Core.Businesses;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using App.Core.Items;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// <summary>A finger that taps once more gives nothing away: what does so stands where it cannot have been.</summary>
public class GivingAwayTests
{
    [Theory]
    [InlineData("Sell", "InvestmentsToggle", "EstateToggle", "portugal", "faro", "Inspect")]
    [InlineData("Sell", "InvestmentsToggle", "EstateToggle", "portugal", "Pages/Segment 2", "faro")]
    [InlineData("Sell", "ItemsToggle", "cars", "ridge")]
    [InlineData("Sell", "BusinessesToggle", "River Foxes", "players", "Nikos Galanis")]
    [InlineData("Fire", "BusinessesToggle", "Sundown Studio", "NoviceActor", "Thing")]
    [InlineData("Stop filming", "BusinessesToggle", "Sundown Studio", "movie/filming", "Film")]
    [InlineData("Yes", "BusinessesToggle", "Silk & Thread", "CloseButton", "Info", "Sell")]
    [InlineData("Yes", "BusinessesToggle", "Silk & Thread", "CloseButton", "Info", "Sell for more")]
    [InlineData("Buy", "BusinessesToggle", "Create", "Tiers/Segment 4", "VentureInvestor/Row/Merge", "Continue")]
    public void Nothing_is_given_away_where_the_finger_has_just_been(string button, params string[] way)
    {
        using var game = Possessions.Rich(20_000_000_000);
        EventManagerWithContextClean.Trigger<BuyEstateSignal, string>("faro");
        game.Get<TransportController>().CollectItem("cars", "ridge");
        game.BuyBusiness("basketball_club", "River Foxes");
        game.BuyBusiness("small_textile", "Silk & Thread");
        game.BuyBusiness("film_studio", "Sundown Studio");
        var studio = game.Businesses<Cinema>()[0];
        studio.StartFilm();
        EventManagerWithContextClean.Trigger<HireCinemaEmployeesSignal, HireEmployeesInfo>(new(studio, typeof(NoviceActor), 1, 40_000_00));
        game.BuyBusiness("city_bank", "Honest Ledger");
        game.Businesses<Bank>()[0].Data.VaultValue = 500_000_000_00;
        EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new("Stellwind Aerospace", 12_000));

        game.Walk(way[..^1]);
        var tapped = PlaceOfFinger(game.Find(way[^1])!);
        game.Walk(way[^1]);
        var (from, to) = PlaceOf(game.Find(button)!);
        Assert.False(from.X < tapped.To.X && tapped.From.X < to.X && from.Y < tapped.To.Y && tapped.From.Y < to.Y,
            $"{button} from {from} to {to} lies on {way[^1]} from {tapped.From} to {tapped.To}");
    }

    /// <summary>An entry of a list may stand anywhere between the edges of the list. What a popup holds stands still.</summary>
    private static (System.Numerics.Vector2 From, System.Numerics.Vector2 To) PlaceOfFinger(Node node)
    {
        var control = node;
        while (control.Get<Control>() == null && control.Parent is { } parent) control = parent;
        for (var list = control; list != null; list = list.Parent)
            if (list.Get<ScrollView>() != null && list.Name != "Content") return PlaceOf(list);
        return PlaceOf(control);
    }

    private static (System.Numerics.Vector2 From, System.Numerics.Vector2 To) PlaceOf(Node node) =>
        (node.ToWorld(new(node.Rect.XMin, node.Rect.YMin)), node.ToWorld(new(node.Rect.XMax, node.Rect.YMax)));
}
