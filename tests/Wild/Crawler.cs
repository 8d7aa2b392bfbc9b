using System.Collections.Concurrent;
using System.Numerics;
using App.Core.Currency.External;
using App.Core.Windows;
using Common.EventManager;
using Driver;
using Engine;
using Gallery;

namespace Wild;

/// <summary>
/// Impatient fingers on every screen of the gallery. Each control is tapped twice: the second tap must not buy, sell or use up anything on a control
/// that has only just come there. And Escape must lead out of every screen.
/// </summary>
internal sealed class Crawler(Shot shot)
{
    /// <summary>How far beside the first tap the second one lands, in units.</summary>
    private static readonly float[] s_places = [0, 25];
    /// <summary>How many seconds after it.</summary>
    private static readonly double[] s_pauses = [0.12, 0.5];
    private const int MostEscapes = 8;
    /// <summary>A heist is left only with what it brings, a download only when it has ended.</summary>
    private static readonly string[] s_withoutWayBack = ["RaidCoreView", "DownloadProgressPopupView"];

    private Scene? m_scene;
    private GameDriver m_game = null!;
    private BigInteger m_spent;
    private Control? m_used;

    /// <summary>Tries the screens whose names begin so, or all of them. Answers how many findings there are.</summary>
    public static int Crawl(string[] names)
    {
        var count = 0;
        var shots = Shots.All.Where(shot => names.Length == 0 || names.Any(name => shot.Name.StartsWith(name, StringComparison.Ordinal)));
        // Each game has a thread of its own.
        Parallel.ForEach(Partitioner.Create(shots, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) },
            shot =>
            {
                foreach (var finding in new Crawler(shot).Findings())
                {
                    Interlocked.Increment(ref count);
                    Console.WriteLine($"{shot.Name}: {finding}");
                }
            });
        return count;
    }

    private List<string> Findings()
    {
        var findings = new List<string>();
        try
        {
            // Parts of the kit alone, and pictures of the start, are no place to tap.
            if (!Open()) return findings;
            if (WhereEscapeEnds() is { } trap) findings.Add(trap);
            Open();
            foreach (var place in Controls().Select(control => control.Node.ToWorld(control.Node.Rect.Center)).ToArray())
                findings.AddRange(from second in WhatComesUnder(place) select TapTwice(place, second.Beside, second.Pause) into finding where finding != "" select finding);
        }
        catch (Exception e) { findings.Add($"{e.GetType().Name}: {e.Message}"); }
        finally { m_scene?.Dispose(); }
        return findings;
    }

    private bool Open()
    {
        m_scene?.Dispose();
        m_scene = shot.Open("en");
        if (m_scene.Owner is not GameDriver { Game.IsPlayable: true } game) return false;
        m_game = game;
        var last = game.Money();
        EventManagerWithContextClean.Listen<ChangeSoftCurrencySignal, BigInteger>(new object(), money =>
        {
            if (money < last) m_spent += last - money;
            last = money;
        });
        game.Game.Pointer.ControlUsed.Add(control => m_used = control);
        return true;
    }

    /// <summary>What a mouse could tap here.</summary>
    private IEnumerable<Control> Controls() =>
        m_game.Shown.Select(node => node.Get<Control>()).OfType<Control>().Where(control => control.CanBeUsed && m_game.IsReachable(control.Node));

    /// <summary>The second taps that would meet another control than the first.</summary>
    private List<(float Beside, double Pause)> WhatComesUnder(Vector2 place)
    {
        var (screen, seconds) = (Screen(), new List<(float, double)>());
        var (first, passed) = (ControlAt(place), 0.0);
        Tap(place, 0);
        foreach (var pause in s_pauses)
        {
            m_game.Pass(pause - passed);
            passed = pause;
            seconds.AddRange(from beside in s_places
                             let found = ControlAt(place + new Vector2(beside, 0))
                             where found is { CanBeUsed: true } && found != first
                             select (beside, pause));
        }
        GoBack(screen);
        return seconds;
    }

    private Control? ControlAt(Vector2 place) => m_game.Game.Pointer.HitAt(place)?.GetInParents<Control>();

    private string TapTwice(Vector2 place, float beside, double pause)
    {
        var screen = Screen();
        var (first, _) = Tap(place, pause);
        var (second, change) = Tap(place + new Vector2(beside, 0), 0.6);
        GoBack(screen);
        return second == "" || second == first || change == "" ? "" : $"{first}, and {pause} s later {beside} units beside it {second}: {change}";
    }

    /// <summary>Control that took the tap, and what it changed.</summary>
    private (string Control, string Change) Tap(Vector2 place, double pause)
    {
        var (before, spent) = (Owned(), m_spent);
        m_used = null;
        m_game.Tap(place);
        // What follows later are wages.
        (var control, spent) = (m_used?.Node.Path ?? "", m_spent - spent);
        m_game.Pass(pause);
        var after = Owned();
        var changes = before.Keys.Union(after.Keys)
            .Where(name => before.GetValueOrDefault(name) != after.GetValueOrDefault(name))
            .Select(name => $"{name} {before.GetValueOrDefault(name)} -> {after.GetValueOrDefault(name)}");
        if (spent > 0) changes = changes.Append($"{spent / 100} dollars spent");
        return (control, string.Join(", ", changes));
    }

    private Dictionary<string, BigInteger> Owned() => new(m_game.Owned().Concat(m_game.HeldByBusinesses()));

    /// <summary>All that tells one state of the game from another.</summary>
    private string Screen() => string.Join('\n', Controls().Select(control => $"{control.Node.Path} {control.Node.ToWorld(control.Node.Rect.Center):0}"))
        + string.Join(',', Owned().Select(thing => $"{thing.Key} {thing.Value}"));

    private void GoBack(string screen)
    {
        m_game.Pass(1);
        if (Screen() == screen) return;
        m_game.Press(Key.Escape);
        m_game.Pass(1);
        if (Screen() != screen) Open();
    }

    private string? WhereEscapeEnds()
    {
        for (var i = 0; i < MostEscapes; i++)
        {
            if (GameDriver.Tabs.Any(tab => m_game.Find(tab) is { } found && m_game.IsReachable(found))) return null;
            m_game.Press(Key.Escape);
            m_game.Pass(1.2);
        }
        var window = ((WindowsManager)m_game.Get<IWindowsManager>()).Peek().TopWindowKey;
        // For a few taps at the beginning a lock stands in place of the tabs.
        return s_withoutWayBack.Contains(window) || window == "" && m_game.Find("Locked") != null ? null : $"Escape does not lead out of {window}";
    }
}
