using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.DailyBonus;
using App.Core.SkipIt;
using Common.Data;
using Hivorn;

namespace Gallery;

/// The income screen, and what comes up over it.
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
            BusinessShots.Grow(game);
            game.Get<SoftCurrencyController>().Add(4_825_075);
            game.Tap("Upgrade");
            for (var i = 0; i < 12; i++) game.Get<ClickerController>().Upgrade();
            game.Pass(2);
            for (var i = 0; i < 40; i++) { game.Tap("Tap"); game.Pass(0.05 + 0.02 * (i % 9)); }
            game.Pass(0.8);
        }),
        Shot.Played("clicker-boost", game =>
        {
            BusinessShots.Grow(game);
            for (var i = 0; i < 13; i++) game.Get<ClickerController>().Upgrade();
            game.Pass(2);
            game.Get<ClickerController>().Boost();
            for (var i = 0; i < 80; i++) { game.Pass(0.13); game.Tap(new System.Numerics.Vector2(1080 + 30 * (i % 3), 1700)); }
            game.Pass(0.06);
        }),
        Shot.Played("clicker-boost-and-offer", game =>
        {
            BusinessShots.Grow(game);
            game.Get<SoftCurrencyController>().Add(4_825_075);
            game.Tap("Upgrade");
            game.Until(() => game.Find("autoclicker") != null, 300);
            game.Get<ClickerController>().Boost();
            game.Pass(3);
        }),
        Shot.WithBanner("morning", game =>
        {
            BusinessShots.Grow(game);
            for (var i = 0; i < 13; i++) game.Get<ClickerController>().Upgrade();
            game.Pass(3);
            game.Away(9 * 3600);
            game.Pass(2.1);
        }),
        Shot.Played("clicker-rich", game =>
        {
            game.Get<SoftCurrencyController>().Add(System.Numerics.BigInteger.Pow(10, 61) / 7);
            for (var i = 0; i < 49; i++) game.Get<ClickerController>().Upgrade();
            game.Pass(2);
            // Offers came with all that money.
            for (var i = 0; i < 5; i++) { game.Press(Engine.Key.Escape); game.Pass(1); }
        }),
        Shot.Played("clicker-ticket", game =>
        {
            game.Get<SkipItCurrencyController>().Add(12, SkipItType.Paid);
            game.Get<ClickerController>().OnClickReward();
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
            game.Get<MainDataManager>().GetData<DailyBonusData>().IsUnlocked = true;
            bonus.Initing();
            game.Pass(1);
        }),
    ];
}
