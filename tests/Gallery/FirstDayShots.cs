using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Quests;
using Common.Data;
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
        Shot.Played("quests", game => { Level(game, 5); game.Pass(5); game.Tap("QuestsButton"); game.Pass(1); }),
        Shot.Played("quests-banner", game => Level(game, 5)),
        Shot.Played("quests-done", game =>
        {
            foreach (var quest in game.Get<MainDataManager>().GetData<QuestsData>().Quests.Values) quest.Value = quest.TargetValue;
            game.Restart();
            game.Play();
            game.Pass(2);
        }),
    ];

    private static void Level(GameDriver game, int level = 2)
    {
        for (; level > 1; level--)
        {
            Earn(game, level > 2 ? 500 : 25);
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
