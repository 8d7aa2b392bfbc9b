using System.Diagnostics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.Items;
using Common.EventManager;
using Driver;
using Engine;

namespace Benchmarks;

/// <summary>How long the game stands still when something with many pictures opens: at first they are drawn, later they are kept.</summary>
internal static class Opening
{
    public static void Run()
    {
        using var driver = new GameDriver();
        using var screen = new MemoryScreen(720, 1480);
        driver.Host.Screen = screen;
        driver.Game.Renderer.PaintsAside = true;
        driver.Play();
        driver.Get<SoftCurrencyController>().Add(20_000_000);
        foreach (var name in new[] { "Blue Cup", "Red Cup" }) driver.BuyBusiness("small_catering", name);
        driver.Pass(2);

        Measure(driver, "businesses", () => Switch("BusinessesToggle"), () => driver.Tap("ClickerToggle"));
        Measure(driver, "buying a business",
            () => EventManagerWithContextClean.Trigger<CreateBusinessSignal, BusinessDto>(driver.Get<BusinessesController>().GetBusinessDto("small_catering")!),
            () => driver.Press(Key.Escape));
        Measure(driver, "shares", () => Switch("InvestmentsToggle"), () => driver.Tap("ClickerToggle"));
        driver.Tap("InvestmentsToggle");
        Measure(driver, "coins", () => Switch("CryptoToggle"), () => driver.Tap("StocksToggle"));
        Measure(driver, "a company", () => driver.Tap("Sparrow Post"), () => driver.Press(Key.Escape));
        Measure(driver, "vehicles", () => Switch("ItemsToggle"), () => driver.Tap("ClickerToggle"));
        Measure(driver, "all cars", () => driver.Get<TransportController>().OpenItemsWindow("cars"), () => driver.Press(Key.Escape));
        Measure(driver, "all cultural sites", () => driver.Get<CollectionsController>().OpenItemsWindow("cultural_sites"), () => driver.Press(Key.Escape));

        // A tap would take a frame that is not measured.
        void Switch(string tab) => driver.Find(tab)!.Get<Toggle>()!.IsOn = true;
    }

    internal static void Measure(GameDriver driver, string name, Action open, Action close)
    {
        var times = Enumerable.Range(0, 20).Select(_ => LongestFrame(driver, open, close)).ToArray();
        Console.WriteLine(
            $"{name,-38} {times[0],5:0.0} ms at first, then {times.Skip(1).Order().ElementAt(9):0.0}; {driver.Game.Renderer.KeptBytes >> 20} MB of pictures are kept");
    }

    private static double LongestFrame(GameDriver driver, Action open, Action close)
    {
        var opening = Stopwatch.GetTimestamp();
        open();
        var longest = Stopwatch.GetElapsedTime(opening).TotalMilliseconds;
        for (var i = 0; i < 60; i++)
        {
            var start = Stopwatch.GetTimestamp();
            driver.Frame();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        close();
        driver.Pass(1);
        return longest;
    }
}
