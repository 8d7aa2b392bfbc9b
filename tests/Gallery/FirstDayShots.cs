using App.Core.CheatPanel.Runtime;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using App.Core.Quests;
using App.Core.Settings;
using Common.EventManager;
using Common.KeyMaster;
using Common.Platform;
using Driver;

namespace Gallery;

/// <summary>What a new player is shown.</summary>
public static class FirstDayShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.New("first-house", game =>
        {
            game.Get<SoftCurrencyController>().Add(1_500_00);
            game.Walk("BusinessesToggle", "Create", "Textile", "small_textile");
            game.Tap("Buy");
            game.Pass(0.7);
        }),
        .. Hints.All.Select(hint => Picture(hint)),
        Picture(Hints.Of("business"), "BusinessesToggle"),
        Picture(Hints.Of("upgrade"), "BusinessesToggle"),
        Shot.Played("quests", game =>
        {
            ClickerShots.Thrive(game);
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new("Peat & Pine", 10));
            game.Pass(10);
            game.Tap("QuestsButton");
            game.Pass(1);
        }),
        Shot.WithBanner("quests-banner", game => game.Reach(5)),
        Shot.Played("quests-done", game =>
        {
            foreach (var quest in game.Get<QuestsData>().Quests.Values) quest.Value = quest.TargetValue;
            game.Restart();
            game.Play();
            game.Pass(2);
        }),
        Shot.Played("rate", game => { Ask(game); Purse.Hold(game, 48_250_75); game.Tap("Star 4"); game.Pass(2); }),
        Shot.Played("rate-contact", game => { Ask(game); game.Tap("Star 2"); game.Tap("Rate"); game.Pass(1); }),
        Shot.Played("developers", game =>
        {
            game.Get<TestingController>().TryCode("Tundraquix");
            game.Walk("CheatButton");
            game.Errors.Clear();
            foreach (var (name, text) in new[] { ("MoneyField", "1000000"), ("TicketsField", "25"), ("OfferField", "gates_offer") })
            {
                game.Tap(name);
                game.Type(text);
            }
            game.Tap("Test breaks");
            game.Pass(2);
        }) with { Languages = ["en"] },
        Shot.Played("developers-log", game =>
        {
            game.Get<TestingController>().TryCode("Tundraquix");
            game.Walk("ClickerToggle", "CheatButton", "Log");
            game.Errors.Clear();
        }) with { Languages = ["en"] },
        Shot.Played("developers-code", game =>
        {
            EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
            game.Pass(1);
            for (var i = 0; i < 5; i++) game.Tap("SecretButton");
            game.Pass(1);
        }) with { Languages = ["en"] },
    ];

    /// <summary>A day after his first visit.</summary>
    private static void Ask(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Restart(86400);
        game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { AppLink = "https://example.com", SupportUrl = "help@example.com" };
        game.Play();
        game.Tap("BusinessesToggle");
        game.Pass(8);
        game.Get<SoftCurrencyController>().Spend(100);
        game.Pass(3);
    }

    /// <summary>A hint of the first hour, all others being done; on the way that it shows, too.</summary>
    private static Shot Picture(Hint hint, string? tap = null) => Shot.New(tap == null ? $"tutorial-{hint.Key}" : $"tutorial-{hint.Key}-open", game =>
    {
        if (hint.Level > 1) game.LeaveOpen(hint.Key);
        hint.Bring(game);
        if (tap != null) game.Tap(tap);
        game.Pass(2);
    });
}
