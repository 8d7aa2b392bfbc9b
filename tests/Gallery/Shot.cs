using App.Core.Alerts;
using App.Core.InfoScreen;
using App.Core.SkipIt;
using App.Core.TopPush;
using App.Core.Tutorial;
using Common.Config;
using Driver;
using Engine;
using Utils.Timer;

namespace Gallery;

/// <summary>A picture of the gallery: its name, and how a player gets there.</summary>
public sealed record Shot(string Name, Func<string, Scene> Open)
{
    public string[] Languages { get; init; } = ["en", "es", "ru"];

    /// <summary>
    /// Picture of the real game, from its first playable frame, with a player who needs no hints and no more tickets; some shipped files may be replaced.
    /// </summary>
    public static Shot Played(string name, Action<GameDriver> play, params (string Name, string Text)[] files) => Make(name, game =>
    {
        NeedNoHints(game);
        play(game);
        PutAwayNews(game);
    }, files);

    /// <summary>The same with the banner that shows at the end.</summary>
    public static Shot WithBanner(string name, Action<GameDriver> play) => Make(name, game =>
    {
        NeedNoHints(game);
        play(game);
        PutAwayMarks(game);
    });

    /// <summary>The same with all banners and marks.</summary>
    public static Shot WithNews(string name, Action<GameDriver> play) => Make(name, game =>
    {
        NeedNoHints(game);
        play(game);
    });

    /// <summary>Picture with a player who is new to the game.</summary>
    public static Shot New(string name, Action<GameDriver> play) => Make(name, game =>
    {
        play(game);
        PutAwayNews(game);
    });

    private static void NeedNoHints(GameDriver game)
    {
        foreach (var step in game.Get<TutorialData>().Steps.Values) step.Complete();
        // The first one is on the screen already.
        game.Get<TutorialCanvas>().Node.SetActive(false);
        if (game.Get<ConfigLoader>().LoadConfig<InfoScreensDto>("InfoScreensConfig", out var explanations))
            foreach (var feature in explanations.Descriptions.Keys) game.Get<InfoScreenData>().AddShownTutor(feature);
        game.Get<SkipItOfferData>().NextShowDate = TimeMaster.UnixNow + 3600;
    }

    /// <summary>Nobody has so much money at once: a player would have seen by now what is new, and what else happened on the way.</summary>
    internal static void PutAwayNews(GameDriver game)
    {
        game.Get<TopPushView>().Node.SetActive(false);
        PutAwayMarks(game);
    }

    private static void PutAwayMarks(GameDriver game)
    {
        foreach (var mark in game.Game.Scenes.FindAll<AlertBadge>(includeInactive: true)) mark.SetNewAlertStatus(false);
    }

    private static Shot Make(string name, Action<GameDriver> play, params (string Name, string Text)[] files) => new(name, language =>
    {
        var content = files.Length > 0 ? new ChangedContent(files) : null;
        var driver = new GameDriver(null, language, content?.Folder);
        driver.Play();
        play(driver);
        driver.Frame();
        return new Scene(driver.Game, driver.Errors, driver, content);
    });

    /// <summary>Parts of the kit alone.</summary>
    public static Shot Of(string name, Func<Node> build) => new(name, _ =>
    {
        // Nothing is saved here.
        var host = new HeadlessHost(AppContext.BaseDirectory);
        var game = new Runtime(host);
        var errors = new List<string>();
        game.Logged += line => errors.Add(line.ToString());
        var canvas = new Canvas();
        canvas.Node.Add(Kit.Screen(new Node("Screen"))).Add(build());
        game.Scenes.AddRoot(canvas.Node);
        for (var i = 0; i < 30; i++) { host.Pass(1.0 / 60); game.Frame(); }
        return new Scene(game, errors, game);
    })
    { Languages = ["en"] };
}

/// <summary>A game that stands still for its picture.</summary>
public sealed record Scene(Runtime Game, IReadOnlyList<string> Errors, IDisposable Owner, IDisposable? Content = null) : IDisposable
{
    public void Dispose()
    {
        Owner.Dispose();
        Content?.Dispose();
    }
}
