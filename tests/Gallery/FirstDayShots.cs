using App.Core.Clicker.Controller;
using App.Core.Currency;
using Driver;

namespace Gallery;

/// What a new player is shown.
public static class FirstDayShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.New("tutorial-level", game => Earn(game, 25)),
        Shot.New("tutorial-business", game => { Level(game); Earn(game, 1000); }),
        Shot.New("tutorial-business-open", game => { Level(game); Earn(game, 1000); game.Tap("BusinessesToggle"); game.Pass(1.5); }),
    ];

    private static void Level(GameDriver game)
    {
        Earn(game, 25);
        game.Get<ClickerController>().Upgrade();
        game.Pass(1);
    }

    private static void Earn(GameDriver game, int dollars)
    {
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        game.Pass(1.5);
    }
}
