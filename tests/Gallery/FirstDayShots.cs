using App.Core.CheatPanel.Runtime;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using App.Core.Quests;
using App.Core.Settings;
using App.Core.Tutorial;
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
        Shot.New("tutorial-level", game =>
        {
            game.Get<SoftCurrencyController>().Add(205_00);
            for (var i = 0; i < 3; i++) game.Get<ClickerController>().Upgrade();
            Earn(game, 248);
        }),
        Shot.New("tutorial-business", game => { Level(game, 5); Earn(game, 1000); }),
        Shot.New("tutorial-business-open", game => { Level(game, 5); Earn(game, 1000); game.Tap("BusinessesToggle"); game.Pass(1.5); }),
        Shot.New("tutorial-upgrade", game =>
        {
            After(game, "level", "business");
            Earn(game, 1_500);
            game.BuyBusiness("small_textile", "Silk & Thread");
            game.Tap("BusinessesToggle");
            game.Pass(2);
        }),
        Shot.New("tutorial-tab", game => { After(game, "level", "business", "upgrade"); BusinessShots.Grow(game); game.Pass(3); }),
        Shot.New("tutorial-tab-read", game =>
        {
            After(game, "level", "business", "upgrade");
            BusinessShots.Grow(game);
            game.Pass(3);
            game.Walk("Bubble");
        }),
        Shot.New("tutorial-share", game =>
        {
            After(game, "level", "business", "upgrade");
            BusinessShots.Grow(game);
            game.Tap("InvestmentsToggle");
            game.Pass(2);
        }),
        Shot.New("tutorial-thing", game =>
        {
            After(game, "level", "business", "upgrade", "share");
            Earn(game, 20_000);
            game.Tap("ItemsToggle");
            game.Pass(2);
        }),
        Shot.New("tutorial-raid", game => { After(game, "level", "business", "upgrade", "share", "thing"); Level(game, 12); game.Pass(2); }),
        Shot.Played("quests", game =>
        {
            ClickerShots.Thrive(game);
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new("Peat & Pine", 10));
            game.Pass(10);
            game.Tap("QuestsButton");
            game.Pass(1);
        }),
        Shot.WithBanner("quests-banner", game => Level(game, 5)),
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
            game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { DeveloperCode = "Tundraquix" };
            game.Get<TestingController>().TryCode("Tundraquix");
            game.Walk("CheatButton");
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
            game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { DeveloperCode = "Tundraquix" };
            game.Get<TestingController>().TryCode("Tundraquix");
            game.Walk("ClickerToggle", "CheatButton", "Log");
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

    private static void After(GameDriver game, params string[] steps)
    {
        foreach (var step in steps) game.Get<TutorialData>().Steps[step].Complete();
    }

    private static void Level(GameDriver game, int level = 2)
    {
        for (; level > 1; level--)
        {
            Earn(game, level > 10 ? 50_000 : level > 2 ? 500 : 25);
            game.Get<ClickerController>().Upgrade();
        }
        game.Pass(1);
    }

    private static void Earn(GameDriver game, int dollars)
    {
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        game.Pass(1.5);
    }
}
