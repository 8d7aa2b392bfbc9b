using System.Numerics;
using App.Core.Businesses;
using TemplateEvents;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Signal;
using App.Core.Clicker.Shortcuts;
using App.Core.Clicker.View;
using App.Core.Currency;
using App.Core.InstantIncome;
using App.Core.SkipIt;
using App.Core.LanguageChange;
using App.Core.Windows;
using Common.EventManager;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class Scratch3(ITestOutputHelper o)
{
    private static string Balance(GameDriver g) => g.Find("Money")!.GetInChildren<Text>()!.Content;

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void G1_walker(int seed)
    {
        using var game = Possessions.Rich(3_000_000_000);
        game.Get<SkipItCurrencyController>().Add(500, SkipItType.Paid);
        foreach (var t in new[] { "small_textile", "small_catering" }) game.BuyBusiness(t);
        game.Pass(20);
        var random = new Random(seed);
        Control? used = null;
        game.Game.Pointer.ControlUsed.Add(c => used = c);
        var last = new Vector2(-1000);
        var (taps, deaf) = (0, 0);
        var before = "";
        var lines = new Dictionary<string, int>();
        for (var i = 0; i < 1500; i++)
        {
            var all = game.Shown.Select(n => n.Get<Control>()).OfType<Control>()
                .Where(c => c.CanBeUsed && c is Button or Toggle && game.IsReachable(c.Node) && !c.Node.Path.Contains("Settings") && !c.Node.Path.Contains("Reset"))
                .Where(c => Vector2.Distance(c.Node.ToWorld(c.Node.Rect.Center), last) > 130).ToArray();
            if (all.Length == 0) { game.Press(Key.Escape); game.Pass(0.5); last = new(-1000); continue; }
            var c = all[random.Next(all.Length)];
            if (random.Next(4) == 0 && all.FirstOrDefault(x => x.Node.Name is "Close" or "Button" && x is Button { LeadsOut: true }) is { } close) c = close;
            var place = c.Node.ToWorld(c.Node.Rect.Center);
            if (game.Game.Pointer.HitAt(place)?.GetInParents<Control>() != c) continue;
            var path = c.Node.Path;
            used = null;
            game.Tap(place);
            taps++;
            if (used == null && c is not Toggle { IsOn: true })
            {
                deaf++;
                var key = $"{before.Split('/')[^1]} ({before}) => {path} {Vector2.Distance(last, place):0}";
                if (lines.TryAdd(path, 0)) o.WriteLine(key);
                lines[path]++;
            }
            before = path;
            last = place;
            game.Pass(0.15 + 0.3 * random.NextDouble());
        }
        o.WriteLine($"seed {seed} taps {taps} deaf {deaf}");
        o.WriteLine(string.Join("\n", game.Errors.Take(5)));
    }

    [Theory, InlineData(600), InlineData(10800), InlineData(604800)]
    public void G2_sleep(double seconds)
    {
        var ends = new List<string>();
        foreach (var way in new[] { "away", "frame", "restart" })
        {
            using var game = Possessions.Rich(500_000);
            game.BuyBusiness("small_textile"); game.Pass(31);
            var before = game.Money();
            if (way == "away") game.Away(seconds); else if (way == "frame") game.Frame(seconds); else { game.Restart(seconds); game.Play(); }
            var at = game.Money() - before;
            game.Pass(31);
            ends.Add($"{way} {at} {game.Money() - before} {game.Errors.Count}");
        }
        o.WriteLine($"{seconds}: " + string.Join(" | ", ends));
    }

    [Theory, InlineData(-86400), InlineData(86400), InlineData(-604800), InlineData(604800), InlineData(-30)]
    public void G3_clock(double seconds)
    {
        using var game = Possessions.Rich(500_000);
        game.Tap("Upgrade");
        game.BuyBusiness("small_textile"); game.Pass(31);
        game.Get<ClickerBoost>().Begin(); game.Pass(5);
        var before = game.Money();
        game.Host.UtcNow = game.Host.UtcNow.AddSeconds(seconds);
        game.Pass(60);
        var a = game.Money() - before;
        game.Away(5); game.Pass(1);
        var b = game.Money() - before;
        game.Host.UtcNow = game.Host.UtcNow.AddSeconds(-seconds);
        game.Pass(30); game.Away(5); game.Pass(30);
        o.WriteLine($"{seconds}: {a} {b} {game.Money() - before} boost {game.Get<ClickerBoost>().IsRunning} errors {game.Errors.Count}");
        game.Pass(200);
        o.WriteLine(string.Join("|", game.Texts));
    }
    [Theory, InlineData(0.12), InlineData(0.25), InlineData(0.35), InlineData(0.45), InlineData(0.55)]
    public void H1_messages(double gap)
    {
        using var game = new GameDriver(); game.Play();
        var done = new List<string>();
        foreach (var t in new[] { "One", "Two" }) game.Get<IEventManager>().TriggerEvent<App.Core.UI.Windows.InfoPopup.OpenInfoPopupSignal, App.Core.UI.Windows.InfoPopup.InfoPopupConfig>(new("News", t, () => done.Add(t)));
        game.Pass(1);
        var b = game.Find("AcceptButton")!; var place = b.ToWorld(b.Rect.Center);
        game.Tap(place); game.Pass(gap - 2 / 60.0);
        var shown = game.Shows("Two");
        game.Tap(place); game.Pass(1);
        o.WriteLine($"{gap}: two shown {shown}; answered {string.Join(",", done)}");
    }
}
