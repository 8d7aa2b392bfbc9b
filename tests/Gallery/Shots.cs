using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.SkipIt;
using Driver;
using Engine;

namespace Gallery;

public static class Shots
{
    public static IReadOnlyList<Shot> All { get; } =
    [
        .. KitShots.All,
        .. ShellShots.All,
        Shot.Played("clicker", _ => { }),
        Shot.Played("clicker-tapped", game =>
        {
            for (var i = 0; i < 60; i++) { game.Tap("Tap"); game.Pass(0.1); }
        }),
        Shot.Played("clicker-rewards", game =>
        {
            Get<SoftCurrencyController>(game).Add(4_825_075);
            for (var i = 0; i < 13; i++) Get<ClickerController>(game).Upgrade();
            game.Pass(2);
            game.Tap("Accept");
            for (var i = 0; i < 40; i++) { game.Tap("Tap"); game.Pass(0.05 + 0.02 * (i % 9)); }
        }),
        Shot.Played("clicker-ticket", game =>
        {
            Get<SkipItCurrencyController>(game).Add(12, SkipItType.Paid);
            Get<ClickerController>(game).OnClickReward();
            game.Pass(1);
        }),
        Shot.Played("clicker-free-tickets", game =>
        {
            Get<SoftCurrencyController>(game).Add(4_825_075);
            for (var i = 0; i < 4; i++) Get<ClickerController>(game).Upgrade();
            game.Pass(2);
        }),
    ];

    private static T Get<T>(GameDriver game) where T : class => game.Game.Scenes.FindAll<T>().First();
}
