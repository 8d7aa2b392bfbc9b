using App.Core.Shop;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>The shop and its pages.</summary>
public static class ShopShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("shop", game => { game.Get<SkipItCurrencyController>().Add(12, SkipItType.Paid); Open(game); }),
        Shot.Played("shop-raids", game =>
        {
            game.Get<ShopController>().SetActiveRaidShop(true);
            game.Get<ShopController>().OpenShop(1, null);
            game.Pass(1);
        }),
        Shot.Played("shop-bought", game => { Open(game); game.Tap("Buy 10"); game.Pass(0.7); }),
        Shot.Played("shop-taken", game => { Open(game); game.Walk("Buy 2", "Buy 5", "Buy 10"); game.Pass(1020); }),
        Shot.Played("shop-tickets-info", game => { Open(game); game.Tap("Info"); game.Pass(1); }),
        Shot.Played("shop-expansion-info", game => { Open(game); EventManagerWithContextClean.Trigger<ShowExpansionInfoSignal>(); game.Pass(1); }),
        Shot.Played("shop-closed", game => { game.Get<ShopNoConnectionController>().ShowNoInternetWindow(); game.Pass(1); }),
        Shot.Played("ticket-offer", game =>
        {
            game.Get<SkipItOfferData>().NextShowDate = 0;
            var tickets = game.Get<SkipItCurrencyController>();
            tickets.Add(1, SkipItType.Free);
            tickets.Spend(1, (_, _) => { });
            game.Pass(32);
        }),
    ];

    private static void Open(GameDriver game)
    {
        game.Walk("ShopButton");
    }
}
