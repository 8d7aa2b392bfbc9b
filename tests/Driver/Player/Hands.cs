using Engine;

namespace Driver;

/// <summary>Finds a thing on the screen, scrolls to it and taps it, as a person would: one tap at a time, and a look at what it has opened.</summary>
public abstract class Hands(GameDriver game)
{
    /// <summary>Seconds in which he sees what a tap has opened, and where to tap next. What has just come under a finger takes no tap.</summary>
    private const double TimeForATap = 1.5;
    private const int TimeForACover = 12;
    /// <summary>Windows that come by themselves, and the buttons that answer them.</summary>
    private static readonly (string Window, string[] Answers)[] s_visitors =
    [
        ("InfoScreen", ["CloseButton"]),
        ("QuestsView", ["Get"]),
        ("SkipItFreeWindow", ["Accept"]),
        ("SkipItOfferView", ["Close"]),
        ("RateUsRateView", ["Not now"]),
        ("SpecialOfferPopup", ["Buy"]),
        ("ExpansionWindow", ["Buy"]),
        ("ChoiceOfThreePopup", ["Buy all"]),
    ];

    public GameDriver Game { get; } = game;
    /// <summary>Seconds with the game on screen.</summary>
    public double Played { get; private set; }
    /// <summary>Taps beside those on the coin.</summary>
    public int Taps { get; private set; }

    public bool Sees(string name) => Reach(Game.Find(name)) != null;

    /// <summary>What something else covers is not for him.</summary>
    private Node? Reach(Node? node) => node != null && Game.IsReachable(node) ? node : null;

    public void Do(string name)
    {
        for (var waited = 0; ; waited++)
        {
            AnswerVisitors();
            ScrollTo(name);
            // What has just come up takes no tap yet.
            if (waited > 0 && Sees(name)) Wait(1);
            if (Tap(name)) break;
            if (waited == TimeForACover) throw new InvalidOperationException($"he cannot tap {name}; there is: {string.Join(" | ", Game.Texts)}");
            Wait(1);
        }
        Wait(TimeForATap);
    }

    protected void AnswerVisitors()
    {
        foreach (var (window, answers) in s_visitors)
            for (var tries = 0; tries < 10 && Game.Find(window) != null && Array.Exists(answers, answer => Tap($"{window}/{answer}") || Tap(answer)); tries++) Wait(TimeForATap);
        if (Game.Find("What came") == null) return;
        // He reads what an offer has brought, and looks again once it is gone.
        while (Game.Find("What came") != null) Wait(0.5);
        Wait(TimeForATap);
    }

    protected bool Tap(string name)
    {
        if (Reach(Game.Find(name)) is not { } node) return false;
        Game.Tap(node);
        Taps++;
        Pass(2.0 / 60);
        return true;
    }

    public void Write(string field, string text)
    {
        Do(field);
        Game.Type(text);
        Wait(0.5);
    }

    /// <summary>Closes windows until he is back at the tabs.</summary>
    public void CloseWindows()
    {
        for (var i = 0; i < 10 && !Sees("ClickerToggle"); i++)
        {
            AnswerVisitors();
            Game.Press(Key.Escape);
            Wait(1);
        }
    }

    public void Wait(double seconds)
    {
        Game.Pass(seconds);
        Pass(seconds);
    }

    protected virtual void Pass(double seconds) => Played += seconds;

    /// <summary>A long list has no rows where nobody looks.</summary>
    private void ScrollTo(string name)
    {
        for (var tries = 0; tries < 30 && !Sees(name); tries++)
        {
            var node = Game.Find(name);
            if ((node == null
                ? Game.Shown.LastOrDefault(shown => shown.Get<ScrollView>() is { Vertical: true })
                : node.GetInParents<ScrollView>()?.Node) is not { } list) return;
            var away = node == null ? 0 : node.ToWorld(node.Rect.Center).Y - list.ToWorld(list.Rect.Center).Y;
            Game.Roll(list, new(0, (away > 0 ? 1 : -1) * (Math.Abs(away) is > 0 and < 1000 ? 1 : 4)));
            Wait(1);
        }
    }
}
