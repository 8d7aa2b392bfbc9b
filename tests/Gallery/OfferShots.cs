using App.Core.Items;
using App.Core.Offers;
using App.Core.Offers.NoAds;
using App.Core.Shop;
using Common.EventManager;
using Common.Platform;
using Driver;

namespace Gallery;

/// <summary>The special offers, the choice of three, more room for businesses.</summary>
public static class OfferShots
{
    public static IEnumerable<Shot> All =>
    [
        .. new[]
        {
            "simplicity", "triumph", "gates", "palette", "beauty", "possibilities",
            "rhythm", "moments", "perfection", "achievements", "grace",
            "radiance"
        }.Select(name => Shot.Played($"offer-{name}", game => { RaidShots.Start(game); Begin(game, $"{name}_offer"); })),
        Shot.Played("offer-shop", game =>
        {
            RaidShots.Start(game);
            game.Get<ShopController>().SetActiveRaidShop(true);
            Begin(game, "perfection_offer");
            game.Press(Engine.Key.Escape);
            game.Pass(1);
            game.Bring("increase_by_10");
            EventManagerWithContextClean.Trigger<ShopButtonClickSignal>();
            game.Pass(2);
        }),
        Shot.Played("offer-among-things", game =>
        {
            Begin(game, "achievements_offer");
            game.Press(Engine.Key.Escape);
            game.Pass(1);
            game.Get<TransportController>().OpenItemsWindow("cars");
            game.Pass(2);
        }),
        Shot.Played("choice-shop", game =>
        {
            game.Bring("offer_three_s");
            game.Pass(2);
            game.Press(Engine.Key.Escape);
            game.Pass(1);
            EventManagerWithContextClean.Trigger<ShopButtonClickSignal>();
            game.Pass(2);
        }),
        Shot.Played("choice-among-things", game =>
        {
            game.Bring("offer_three_s");
            game.Pass(2);
            game.Press(Engine.Key.Escape);
            game.Pass(1);
            game.Get<CollectionsController>().OpenItemsWindow("apartments");
            game.Pass(2);
        }),
        Shot.Played("choice", game => { game.Bring("offer_three_s"); game.Pass(5); }),
        Shot.WithBanner("choice-taken", game =>
        {
            game.Bring("offer_three_s");
            game.Pass(5);
            game.Tap("Buy all");
            game.Pass(2);
        }),
        new Shot("choice-prices", language =>
        {
            var game = new GameDriver(null, language);
            game.Game.State<PlatformServices>().Store = new ClosedStore();
            game.Until(() => game.Game.IsPlayable, 40);
            game.Play();
            game.Bring("offer_three_s");
            game.Pass(5);
            return new Scene(game.Game, [], game);
        }),
        Shot.Played("expansion", game =>
        {
            BusinessShots.Grow(game);
            game.Get<ExpansionOfferData>().TimesShown = 2;
            game.Bring("increase_by_10");
            game.Tap("BusinessesToggle");
            game.Pass(4);
        }),
        Shot.Played("noads", game => { game.Pass(2); EventManagerWithContextClean.Trigger<NoAdsButtonClickSignal>(); game.Pass(1); }, s_noAds),
        Shot.Played("noads-shop", game =>
        {
            game.Pass(2);
            EventManagerWithContextClean.Trigger<ShopButtonClickSignal>();
            game.Pass(2);
        }, s_noAds),
    ];

    /// <summary>The shipped game interrupts nobody, so it does not sell that.</summary>
    private static readonly (string, string) s_noAds = ("OffersConfig.json", """
        {"offers":[{"offer_id":"noads","is_enabled":true,"inapp":{"id":1,"type":"Offer"},"cost":3,"original_cost":5,"rewards":[{"item":"NoAds"}]}]}
        """);

    internal static void Begin(GameDriver game, string offer)
    {
        game.Bring(offer);
        game.Pass(4);
    }

    /// <summary>The game shows its own prices then.</summary>
    private sealed class ClosedStore : IStoreService
    {
        public void Initialize(IReadOnlyList<ProductDefinition> products, IStoreListener listener) { }
    }
}
