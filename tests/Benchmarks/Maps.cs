using System.Numerics;
using App.Core.Currency;
using Driver;
using Engine;

namespace Benchmarks;

/// <summary>Moving a map with all its markers.</summary>
internal static class Maps
{
    public static void Run()
    {
        using var driver = new GameDriver();
        using var screen = new MemoryScreen(720, 1480);
        driver.Host.Screen = screen;
        driver.Play();
        driver.Get<SoftCurrencyController>().Add(1_000_000_000_000);
        Opening.Measure(driver, "real estate", () => { Switch("InvestmentsToggle"); Switch("EstateToggle"); }, () => driver.Tap("ClickerToggle"));
        driver.Tap("InvestmentsToggle");
        driver.Tap("EstateToggle");
        driver.Tap("spain");
        driver.Pass(1);
        Opening.Measure(driver, "the list of a country", () => Switch("Pages/Segment 2"), () => driver.Tap("Pages/Segment 1"));
        driver.Tap("Pages/Segment 2");
        Opening.Measure(driver, "an estate on sale", () => Press("madrid"), () => driver.Press(Key.Escape));
        driver.Walk("madrid", "Buy");
        Opening.Measure(driver, "an estate of one's own", () => Press("madrid"), () => driver.Press(Key.Escape));
        driver.Press(Key.Escape);
        driver.Pass(1);

        foreach (var country in new[] { "italy", "uk", "japan" })
        {
            Opening.Measure(driver, $"the map of {country}", () => Press(country), () => driver.Press(Key.Escape));
            driver.Tap(country);
            driver.Pass(1);
            Drag(driver, $"the map of {country}, dragged");
            Frames.Measure(driver, $"the map of {country}, zoomed", 600,
                frame => driver.Host.Send(new HostEvent.Wheel(new Vector2(700, 1500), new Vector2(0, frame / 60 % 2 == 0 ? 0.1f : -0.1f))));
            driver.Tap("Zoom in");
            driver.Pass(0.5);
            driver.Tap("Zoom in");
            driver.Pass(0.5);
            Drag(driver, $"the map of {country}, dragged nearby");
            driver.Press(Key.Escape);
            driver.Pass(1);
        }

        // Within the frame that is measured.
        void Switch(string toggle) => driver.Find(toggle)!.Get<Toggle>()!.IsOn = true;
        void Press(string button) => driver.Find(button)!.GetInChildren<Button>()!.OnClick.Raise();
    }

    private static void Drag(GameDriver driver, string name)
    {
        driver.Host.Send(new HostEvent.PointerPressed(new Vector2(300, 600)));
        Frames.Measure(driver, name, 600,
            frame => driver.Host.Send(new HostEvent.PointerMoved(new Vector2(700 + 400 * MathF.Sin(frame / 40f), 1400 + 500 * MathF.Cos(frame / 50f)))));
        driver.Host.Send(new HostEvent.PointerReleased(new Vector2(700, 1400)));
        driver.Pass(3);
    }
}
