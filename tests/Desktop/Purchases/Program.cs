using System.Numerics;
using System.Runtime.InteropServices;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Items;
using Driver;
using Engine;
using Purchases;

// Somebody with a lot of money buys one thing of each kind, in the real window.
const int Levels = 25;
const int Capital = 20;

var folder = Directory.CreateTempSubdirectory("quorvi-").FullName;
var (passed, failed) = (0, 0);
try
{
    using (var before = new GameDriver(folder))
    {
        before.Play();
        before.Get<SoftCurrencyController>().Add(BigInteger.Pow(10, Capital));
        for (var i = 0; i < Levels; i++) before.Get<ClickerController>().Upgrade();
        before.Pass(2);
    }

    var host = new DesktopHost(new DesktopSettings("Quorvi", "com.quorvi.app", folder, Path.Combine(AppContext.BaseDirectory, "Content")));
    using var game = new WindowDriver(host);
    host.OnLost(game.Game.Quit);
    game.Play();
    // What has just come up takes no tap.
    game.Pass(1);
    // He plays on.
    RaiseLostWindow();
    var player = new SimulatedPlayer(game);
    var bought = new HashSet<string>();
    // The cheapest first, so that no income hides what was paid.
    while (player.Habits.SelectMany(WishesOf)
        .Where(wish => !bought.Contains(wish.Kind))
        .OrderBy(wish => wish.Wish.Price)
        .FirstOrDefault() is { Wish: not null } next)
    {
        bought.Add(next.Kind);
        Buy(next.Wish.Name, next.Wish.Buy);
    }
    Buy("a coin", () => Trade("CryptoToggle"));
    // An offer may have brought one already.
    var cars = game.Get<TransportData>().ItemGroups[ItemsConstants.CarsName].Items.Where(car => !car.IsHidden && !car.IsOfOffer);
    Buy("a car for himself", () => Do("ItemsToggle", ItemsConstants.CarsName, cars.MinBy(car => car.Price)!.ItemName, "Buy"));
    Check("there are no errors", game.Errors.Count == 0);
    foreach (var error in game.Errors) Console.WriteLine(error);

    void Buy(string what, Action buy)
    {
        var money = player.Money;
        try { buy(); }
        catch (InvalidOperationException e)
        {
            Console.WriteLine(e.Message);
            player.CloseWindows();
        }
        Check(what, player.Money < money);
    }

    void Trade(string market)
    {
        Do("InvestmentsToggle", market);
        Do(game.Find("Panels")!.Children.First(panel => panel.ActiveSelf).Name, "Buy", "Max", "Trade");
    }

    void Do(params string[] taps)
    {
        foreach (var tap in taps) player.Do(tap);
    }
}
finally { Directory.Delete(folder, true); }
Console.WriteLine($"bought: {passed} passed, {failed} failed");
return failed == 0 ? 0 : 1;

void Check(string what, bool holds)
{
    if (holds) passed++;
    else failed++;
    Console.WriteLine($"  {(holds ? "ok      " : "FAILED  ")}{what}");
}

// Each business is a kind of its own; of what else a feature sells one will do.
static IEnumerable<(string Kind, Wish Wish)> WishesOf(Habit habit) =>
    from wish in habit.Wishes
    where !wish.Price.IsZero
    select (wish.Name.StartsWith("business ", StringComparison.Ordinal) ? wish.Name : habit.GetType().Name, wish);

// X refuses that, as it refuses an answer to a program that asked for the clipboard and has gone since.
static void RaiseLostWindow()
{
    const int Lost = 1;
    var display = XOpenDisplay(null);
    XRaiseWindow(display, Lost);
    XCloseDisplay(display);
}

[DllImport("libX11.so.6")] static extern nint XOpenDisplay(string? name);
[DllImport("libX11.so.6")] static extern int XRaiseWindow(nint display, nint window);
[DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
