using System.Numerics;
using App.Core.Windows;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

/// Somebody who taps anywhere, comes and goes, and starts again: nothing may fail, and nothing old may stay on the screen.
public class RandomPlayTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Nothing_fails_whatever_is_tapped(int seed) => Play(seed, 600);

    internal static void Play(int seed, int steps)
    {
        var random = new Random(seed);
        using var game = new GameDriver();
        using var screen = new MemoryScreen(180, 370);
        game.Host.Screen = screen;
        game.Play();
        game.Get<App.Core.Currency.SoftCurrencyController>().Add(BigInteger.Pow(10, random.Next(3, 14)));
        for (var i = 0; i < steps; i++)
        {
            switch (random.Next(60))
            {
                case 0: game.Away(random.Next(100_000)); break;
                case 1: game.Restart(random.Next(100_000)); game.Host.Screen = screen; game.Play(); break;
                case < 5: game.Press(Key.Escape); break;
                case < 8: Drag(game, random); break;
                case < 25: TapSomethingMeantForIt(game, random); break;
                default: game.Tap(Somewhere(random)); break;
            }
            game.Pass(random.NextDouble() * random.NextDouble());
            Assert.True(game.Errors.Count == 0, $"seed {seed}, step {i}: {string.Join("\n", game.Errors)}");
            if (i % 20 == 0) CheckWindows(game, $"seed {seed}, step {i}");
            if (i % 5 == 0) Assert.True(WrongPixels(game, screen) < 20, $"seed {seed}, step {i}: the screen shows something else than is there");
        }
    }

    /// It is dark behind a window, and only there; the one in front can be seen.
    private static void CheckWindows(GameDriver game, string where)
    {
        game.Pass(2);
        var top = game.Get<IWindowsManager>().Peek().TopWindowKey;
        Assert.True(top != "" == (game.Find("Windows Background (DefaultFade)") != null), $"{where}: '{top}' is open");
        if (top == "") return;
        var window = ((WindowsManager)game.Get<IWindowsManager>()).GetWindow(top)!;
        Assert.True(window.Controller.IsVisible, $"{where}: {top} cannot be seen");

        // What it shows is still true.
        var (shown, wanted) = (Facts(), Facts(window.Fill));
        Assert.True(shown.SequenceEqual(wanted), $"{where}: {top} shows {string.Join(", ", shown.Except(wanted))}, not {string.Join(", ", wanted.Except(shown))}");

        string[] Facts(Action? fill = null)
        {
            fill?.Invoke();
            return [.. from node in GameDriver.Seen(game.Find(top)!) let button = node.Get<Button>() where button != null || node.Get<Text>() != null select button == null ? node.Get<Text>()!.Content : $"{node.Name} {button.Interactable}"];
        }
    }

    /// Only what changed is drawn; here it is compared with everything drawn anew. Single pixels on round edges may differ.
    private static int WrongPixels(GameDriver game, MemoryScreen screen)
    {
        using var fresh = game.Game.Renderer.Picture(screen.Size.Width);
        ReadOnlySpan<byte> shown = screen.Picture.GetPixelSpan(), wanted = fresh.GetPixelSpan();
        var wrong = 0;
        for (var i = 0; i < shown.Length; i += 4)
            if (Math.Abs(shown[i] - wanted[i]) + Math.Abs(shown[i + 1] - wanted[i + 1]) + Math.Abs(shown[i + 2] - wanted[i + 2]) > 9) wrong++;
        return wrong;
    }

    private static Vector2 Somewhere(Random random) => new(random.Next(1440), random.Next(2960));

    private static void TapSomethingMeantForIt(GameDriver game, Random random)
    {
        var buttons = game.Shown.Where(node => node.Get<Button>() != null || node.Get<Toggle>() != null).ToArray();
        if (buttons.Length > 0) game.Tap(buttons[random.Next(buttons.Length)]);
    }

    private static void Drag(GameDriver game, Random random)
    {
        var place = Somewhere(random);
        game.Host.Send(new HostEvent.PointerPressed(place));
        game.Frame();
        for (var i = 0; i < 5; i++)
        {
            place += new Vector2(random.Next(-100, 100), random.Next(-300, 300));
            game.Host.Send(new HostEvent.PointerMoved(place));
            game.Frame();
        }
        game.Host.Send(new HostEvent.PointerReleased(place));
        game.Frame();
    }
}
