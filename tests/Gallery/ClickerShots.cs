using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.DailyBonus;
using Common.EventManager;
using Core.Canvases;
using Driver;
using Engine;
using Hivorn;
using Utils.Timer;

namespace Gallery;

/// <summary>The income screen, and what comes up over it.</summary>
public static class ClickerShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("clicker", _ => { }),
        Shot.Played("clicker-tapped", game =>
        {
            for (var i = 0; i < 60; i++) { game.Tap("Tap"); game.Pass(0.1); }
        }),
        Shot.Played("clicker-rewards", game =>
        {
            Thrive(game);
            game.Until(() => game.Find("income") == null, 300);
            game.Until(() => game.Find("income") != null, 300);
            Purse.Hold(game, 24_730_40);
            Hurry(game, 1, 6);
        }),
        Shot.Played("clicker-boost", game =>
        {
            Ask(game);
            game.Pass(1);
            game.Tap("Yes");
            game.Pass(1);
            Hurry(game, 2, 13);
        }),
        // Whether a ticket should be spent.
        Shot.Played("clicker-ticket", Ask),
        Shot.Played("clicker-rich", game =>
        {
            game.Get<SoftCurrencyController>().Add(System.Numerics.BigInteger.Pow(10, 61) / 7);
            for (var i = 0; i < 49; i++) game.Get<ClickerController>().Upgrade();
            PutAwayOffers(game);
        }),
        // One that took minutes of saving, while work is done on two houses.
        Shot.Played("clicker-great-level", game =>
        {
            Thrive(game);
            foreach (var business in game.Businesses<Catering>()) EventManagerWithContextClean.Trigger<StartUpgradeCateringSignal, Catering>(business);
            game.Pass(2);
            game.Tap("Upgrade");
            game.Pass(0.3);
        }),
        Shot.Played("clicker-new-business", game =>
        {
            Thrive(game);
            Purse.Hold(game, 1_000_000_00);
            game.BuyBusiness("textile", "Silk Mill");
            game.Pass(0.9);
        }),
        // What waits to be collected comes before all purchases.
        Shot.Played("clicker-ready", game =>
        {
            BusinessShots.Grow(game);
            game.Get<SoftCurrencyController>().Add(1_000_000_000);
            game.BuyBusiness("jewelry_house", "Crown Stone");
            var house = game.Businesses<Jewelry>()[0];
            for (var i = 0; i < 5; i++) house.Data.AddProject(house.Dto.Projects.First(jewel => jewel.Name == "throne"), TimeMaster.UnixNow - 30 * 24 * 3600);
            game.Pass(3);
        }),
        Shot.Played("clicker-raided", game =>
        {
            Thrive(game);
            game.Raid(game.Get<BusinessesController>(), 0, 12_400_00);
            game.Pass(2);
        }),
        Shot.Played("clicker-back", game => ComeBackTo(game, "ClickerToggle")),
        Shot.Played("businesses-back", game => ComeBackTo(game, "BusinessesToggle")),
        Shot.Played("clicker-above-a-banner", game =>
        {
            Thrive(game);
            game.Get<MainCanvas>().GetTransform().Stretch(new Edges(0, 0, 0, 170));
            game.Pass(1);
        }),
        Shot.Played("video", game =>
        {
            game.Get<SoftCurrencyController>().Add(2500);
            game.Tap("Upgrade");
            game.Pass(2);
            game.Tap("income");
            game.Pass(3);
        }),
        Shot.Played("clicker-block", game =>
        {
            for (var i = 0; i < 40; i++) { game.Tap("Tap"); game.Pass(0.05); }
            game.Until(() => game.Find("ClickBlockerWindow") != null);
            game.Pass(0.5);
        }, ("AutoClickBlockConfig.json", """
            { "enabled": true, "record_time": 2, "position_criteria": {}, "interval_criteria": {}, "frequency_criteria": { "enabled": true, "click_count": 10, "min_frequency": 5 } }
            """)),
        Shot.Played("clicker-free-tickets", game =>
        {
            game.Get<SoftCurrencyController>().Add(4_825_075);
            for (var i = 0; i < 4; i++) game.Get<ClickerController>().Upgrade();
            game.Pass(2);
        }, ("QuestsConfig.json", """{ "active": false }""")),
        Shot.Played("daily-bonus", game =>
        {
            var bonus = new DailyBonusController();
            ApplicationContext.GetContext()!.ConfigureObject(bonus);
            game.Game.Scenes.AddRoot(bonus.Node);
            game.Get<DailyBonusData>().IsUnlocked = true;
            bonus.Initing();
            game.Pass(1);
        }),
    ];

    /// <summary>Plays through the first hour of a good game: four kinds of business, and most of the next level in hand.</summary>
    internal static void Thrive(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.BuyBusiness("jewelry_house", "Bright Stone");
        game.Tap("Upgrade");
        game.Tap("Tap");
        while (game.Get<ClickerController>().Level < 19) game.Get<ClickerController>().Upgrade();
        // What it brought is told, one banner after the other.
        game.Pass(60);
        game.Until(() => game.Find("Earned") != null);
        game.Until(() => game.Find("Earned") == null);
        Purse.Hold(game, 24_730_40);
    }

    /// <summary>What came in meanwhile lies over the counter.</summary>
    private static void ComeBackTo(GameDriver game, string tab)
    {
        BusinessShots.Grow(game);
        game.Pass(60);
        game.Tap(tab);
        game.Away(3600);
        game.Until(() => game.Find("Missed income") != null);
        game.Pass(1);
    }

    private static void PutAwayOffers(GameDriver game)
    {
        game.Pass(2);
        for (var i = 0; i < 5; i++) { game.Press(Engine.Key.Escape); game.Pass(1); }
    }

    private static void Ask(GameDriver game)
    {
        Thrive(game);
        game.Until(() => game.Find("income") != null, 300);
        game.Pass(1);
        game.Tap("income");
        game.Pass(1);
    }

    /// <summary>Taps faster and faster, from so many a second to so many.</summary>
    private static void Hurry(GameDriver game, double from, double to)
    {
        for (var speed = from; speed < 1.3 * to; speed *= 1.08)
        {
            for (var frames = 60 / Math.Min(speed, to); frames > 1; frames--) game.Frame();
            game.Tap(new System.Numerics.Vector2(870, 1750));
        }
        for (var i = 0; i < 4; i++) game.Frame();
    }
}
