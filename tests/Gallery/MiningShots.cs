using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>The mine and its stock.</summary>
public static class MiningShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("mine", game => { Open(game, levels: 8); Purse.Hold(game, 18_420_350_75); }),
        Shot.Played("mine-new", game => Open(game)),
        Shot.Played("mine-upgrading", game => { Open(game); game.Tap("Upgrade"); game.Pass(20); }),
        Shot.Played("mine-lacks-stock", game => Open(game, levels: 3, stock: false)),
        Shot.Played("mine-full", game => Open(game, levels: 19)),
        Shot.Played("mine-extremes", game =>
        {
            Open(game);
            game.Get<SoftCurrencyController>().Add(BigInteger.Pow(10, 17));
            game.Businesses<Mining>()[0].Data.Gold = 9_999_99;
            game.Walk("Resources", "Diamonds", "Max", "Buy");
        }),
        Shot.Played("mine-raided", game => { Open(game); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("mine-buy", game =>
        {
            Open(game, levels: 8);
            game.Walk("Resources", "Diamonds");
            game.Tap("Count");
            game.Find("Count")!.Get<Engine.TextField>()!.Text = "12";
            game.Pass(0.2);
            Purse.Hold(game, 18_420_350_75);
        }),
        Shot.Played("mine-buy-gold", game => { Open(game, levels: 8); game.Walk("Resources", "Gold", "Max"); }),
        Shot.Played("mine-buy-nothing", game => { Open(game); game.Walk("Resources"); }),
    ];

    private static void Open(GameDriver game, int levels = 0, bool stock = true)
    {
        game.Get<SoftCurrencyController>().Add(new BigInteger(18_420_350_75 + 800_000_00));
        game.BuyBusiness("mine", "Deep Lantern");
        var mine = game.Businesses<Mining>()[0];
        for (var i = 0; i < levels; i++)
        {
            if (stock || i < levels - 1) (mine.Data.Diamonds, mine.Data.Gold) = (mine.DiamondsCondition + 250, mine.GoldCondition + 1500);
            game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
            EventManagerWithContextClean.Trigger<StartMiningUpgradeSignal, Mining>(mine);
            EventManagerWithContextClean.Trigger<SkipMiningUpgradeSignal, Mining>(mine);
        }
        if (stock && levels > 0 && !mine.IsTopLevel) (mine.Data.Diamonds, mine.Data.Gold) = (2400, 23000);
        game.Walk("BusinessesToggle", "Deep Lantern");
    }
}
