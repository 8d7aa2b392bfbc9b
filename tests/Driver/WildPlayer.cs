using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using App.Core.Currency;
using App.Core.LanguageChange;
using App.Core.Windows;
using Engine;
using SkiaSharp;

namespace Driver;

/// <summary>
/// Somebody who taps anywhere, types, comes and goes, speaks another language and starts again: nothing may fail, and nothing old may stay on the screen.
/// </summary>
public sealed partial class WildPlayer : IDisposable
{
    /// <summary>Soft edges that lie upon each other leave specks; a word that is out of date is larger.</summary>
    private const int MostWrongPixels = 30;
    private static readonly string[] s_languages = ["English", "Spanish", "Russian"];

    private readonly Random m_random;
    private readonly GameDriver m_game;
    private readonly MemoryScreen m_screen = new(180, 370);
    private int m_steps;

    public WildPlayer(int seed)
    {
        (m_random, m_game) = (new Random(seed), new GameDriver(seed: seed));
        m_game.Host.Screen = m_screen;
        m_game.Play();
        m_game.Get<SoftCurrencyController>().Add(BigInteger.Pow(10, m_random.Next(3, 14)));
    }

    /// <summary>What is wrong then, or nothing.</summary>
    public string? Step()
    {
        switch (m_random.Next(120))
        {
            case < 2: m_game.Away(m_random.Next(100_000)); break;
            case < 4: StartAgain(); break;
            case 4: Speak(); break;
            case < 10: m_game.Press(Key.Escape); break;
            case < 12: m_game.Host.Send(new HostEvent.TextTyped(m_random.Next(2) == 0 ? "9" : "Ж<b>")); break;
            case < 18: Drag(); break;
            case < 50: TapSomethingMeantForIt(); break;
            default: m_game.Tap(Somewhere()); break;
        }
        m_game.Pass(m_random.NextDouble() * m_random.NextDouble());
        m_steps++;
        if (m_game.Errors.Count > 0) return string.Join("\n", m_game.Errors);
        if (m_game.Texts.FirstOrDefault(text => LooksLikeAKey().IsMatch(text)) is { } key) return $"the text {key} is missing";
        if (m_game.Shown.Select(node => node.Get<PriceButton>()).FirstOrDefault(button => button is { Price.Sign: < 0 }) is { } price)
            return $"{price.Node.Path} asks for {price.Price.ToString(CultureInfo.InvariantCulture)} cents";
        return (m_steps % 20 == 0 ? WrongWindow() : null) ?? (m_steps % 5 == 0 ? WrongPicture() : null);
    }

    public void Dispose()
    {
        m_game.Dispose();
        m_screen.Dispose();
    }

    /// <summary>Finds a window that lies wrong: it is dark behind one, and only there; the one in front can be seen, and what it shows is still true.</summary>
    private string? WrongWindow()
    {
        // Until the sums have counted up.
        m_game.Pass(5);
        var windows = (WindowsManager)m_game.Get<IWindowsManager>();
        var top = windows.Peek().TopWindowKey;
        if (top != "" != (m_game.Find("Windows Background (DefaultFade)") != null))
            return top == "" ? "it is dark, and no window is open" : $"{top} is open, and it is not dark behind it";
        if (top == "") return null;
        var window = windows.GetNode(top)!;
        if (!window.Controller.IsVisible) return $"{top} cannot be seen";

        var shown = Facts(window);
        window.Fill?.Invoke();
        var wanted = Facts(window);
        return shown.SequenceEqual(wanted) ? null : $"{top} shows {string.Join(", ", shown.Except(wanted))}, not {string.Join(", ", wanted.Except(shown))}";
    }

    /// <summary>Texts of a window, and which of its buttons can be used. What counts on with each second may be one behind.</summary>
    private static string[] Facts(WindowRegistrationNode window) =>
    [
        .. from node in GameDriver.Seen(window.Controller.GetAnimatableEntity()!.Node)
           let button = node.Get<Button>()
           where button != null || node.Get<Text>() is { } text && !Counts().IsMatch(text.Content)
           select button == null ? node.Get<Text>()!.Content : $"{node.Name} {button.Interactable}",
    ];

    /// <summary>Compares the screen with everything drawn anew, since only what changed is drawn. What moves in every frame is left aside.</summary>
    private string? WrongPicture()
    {
        using var before = m_game.Game.Renderer.Picture(m_screen.Size.Width);
        // What changed after it was drawn appears with the next frame.
        m_game.Frame(0);
        using var fresh = m_game.Game.Renderer.Picture(m_screen.Size.Width);
        var wrong = new HashSet<(int X, int Y)>();
        for (var (x, y) = (0, 0); y < fresh.Height; (x, y) = x + 1 < fresh.Width ? (x + 1, y) : (0, y + 1))
            if (!Differs(before, fresh, x, y, x, y) && IsNowhereNear(fresh, x, y)) wrong.Add((x, y));
        // A long coast has many specks, but each lies by itself.
        (int X, int Y)[] words = [.. wrong.Where(pixel => Enumerable.Range(0, 9).Count(i => wrong.Contains((pixel.X + i % 3 - 1, pixel.Y + i / 3 - 1))) > 2)];
        if (words.Length < MostWrongPixels) return null;
        var middle = new CanvasFit(m_screen.Size).ToUnits(new((float)words.Average(pixel => pixel.X), (float)words.Average(pixel => pixel.Y)));
        return $"the screen shows something else than is there: {words.Length} pixels around {m_game.Game.Pointer.HitAt(middle)?.Path ?? $"{middle}"}";
    }

    /// <summary>Soft shapes may lie a pixel beside their place.</summary>
    private bool IsNowhereNear(SKBitmap fresh, int x, int y) =>
        Differs(m_screen.Picture, fresh, x, y, x, y)
        && Differs(m_screen.Picture, fresh, x, y, Math.Max(0, x - 1), y) && Differs(m_screen.Picture, fresh, x, y, Math.Min(fresh.Width - 1, x + 1), y)
        && Differs(m_screen.Picture, fresh, x, y, x, Math.Max(0, y - 1)) && Differs(m_screen.Picture, fresh, x, y, x, Math.Min(fresh.Height - 1, y + 1));

    private static bool Differs(SKBitmap one, SKBitmap other, int x, int y, int otherX, int otherY)
    {
        var (a, b) = (one.GetPixel(x, y), other.GetPixel(otherX, otherY));
        return Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue) > 12;
    }

    private Vector2 Somewhere() => new(m_random.Next(1440), m_random.Next(2960));

    private void StartAgain()
    {
        m_game.Restart(m_random.Next(100_000));
        m_game.Host.Screen = m_screen;
        m_game.Play();
    }

    private void Speak()
    {
        var old = m_game.Get<LanguageChangeController>();
        _ = old.TryChangeLanguage(s_languages[m_random.Next(s_languages.Length)]);
        m_game.Until(() => !old.Alive());
        m_game.Pass(3);
    }

    private void TapSomethingMeantForIt()
    {
        var buttons = m_game.Shown.Where(node => node.Get<Button>() != null || node.Get<Toggle>() != null).ToArray();
        if (buttons.Length == 0) return;
        var button = buttons[m_random.Next(buttons.Length)];
        for (var taps = m_random.Next(6) == 0 ? 2 : 1; taps > 0 && button.Alive(); taps--) m_game.Tap(button);
    }

    private void Drag()
    {
        var place = Somewhere();
        m_game.Host.Send(new HostEvent.PointerPressed(place));
        m_game.Frame();
        for (var i = 0; i < 5; i++)
        {
            place += new Vector2(m_random.Next(-100, 100), m_random.Next(-300, 300));
            m_game.Host.Send(new HostEvent.PointerMoved(place));
            m_game.Frame();
        }
        m_game.Host.Send(new HostEvent.PointerReleased(place));
        m_game.Frame();
    }

    [GeneratedRegex(@"\d\s?(s|с|min|мин|h|ч|km|км)\b|\d\s?%|\d:\d\d")]
    private static partial Regex Counts();

    [GeneratedRegex("^[a-z][a-z0-9_]*(/[a-z0-9_]+)+$")]
    private static partial Regex LooksLikeAKey();
}
