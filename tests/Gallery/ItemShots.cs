using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Items;
using Driver;

namespace Gallery;

/// Vehicles, collections, raccoons and robots.
public static class ItemShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("items-new", Open),
        Shot.Played("items-home", game => { Live(game); Open(game); }),
        Shot.Played("items", game => { Live(game); Offer(game, "cars", "thunderhead"); Open(game); Enter(game, "cars"); }),
        Shot.Played("items-none", game => { Open(game); Enter(game, "cars"); Enter(game, "Filter 2"); }) with { Languages = ["en"] },
        Shot.Played("collections", game => { Live(game); Open(game); Enter(game, "CollectionsToggle"); }),
        Shot.Played("collection", game => { Live(game); game.Get<CollectionsController>().OpenItemsWindow("cultural_sites"); game.Pass(1); }),
        Shot.Played("collection-locked", game => { Live(game); game.Get<CollectionsController>().OpenItemsWindow("cultural_sites"); game.Pass(1); game.Tap("opera_house"); game.Pass(1); }),
        Shot.Played("collection-none", game => { game.Get<CollectionsController>().OpenItemsWindow("cultural_sites"); game.Pass(1); }),
        Shot.Played("homes", game => { Live(game); game.Get<CollectionsController>().OpenItemsWindow("apartments"); game.Pass(1); }),
        Shot.Played("buy-item", game => { Live(game); game.Get<TransportController>().OpenItemsWindow("cars"); game.Pass(1); game.Tap("dune_4"); game.Pass(1); }),
        Shot.Played("buy-site", game => { Live(game); game.Get<CollectionsController>().OpenItemsWindow("cultural_sites"); game.Pass(1); game.Tap("old_observatory"); game.Pass(1); }),
        Shot.Played("sell-item", game => { Live(game); game.Get<TransportController>().OpenItemsWindow("ships"); game.Pass(1); game.Tap("dinghy_dot"); game.Pass(1); }),
        Shot.Played("nft-groups", game => { Live(game); Open(game); Enter(game, "CollectionsToggle"); game.Tap("Nft"); game.Pass(1); }),
        Shot.Played("nft", game => { Live(game); game.Get<NftController>().OpenItemsWindow("raccoon"); game.Pass(1); }),
        Shot.Played("buy-nft", game => { Live(game); game.Get<NftController>().OpenItemsWindow("raccoon"); game.Pass(1); game.Tap("wizard"); game.Pass(1); }),
    ];

    private static void Open(GameDriver game)
    {
        game.Walk("ItemsToggle");
    }

    private static void Enter(GameDriver game, string name)
    {
        game.Tap(name);
        game.Pass(1);
    }

    private static void Offer(GameDriver game, string group, string name)
    {
        var item = game.Get<TransportController>().GetItemConfig(group, name).Object!;
        (item.Data.OfferType, item.Data.IsHidden) = ("Cards", false);
        item.SetGlowInfo(Engine.Look.Gold);
        item.SetBackgroundInfo(new Engine.GlowSprite(Engine.Look.Gold), Engine.Look.Violet);
    }

    private static void Live(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(5_000_000_000_00);
        Own(game);
    }

    internal static void Own(GameDriver game)
    {
        game.Get<ICryptoCurrencyController>().Add(new TransactionCryptoInfo("Scavo", 1240), addInUse: false);
        foreach (var (group, name) in new[] { ("cars", "sprout"), ("cars", "ridge"), ("cars", "comet_six"), ("planes", "dragonfly"), ("ships", "harbour_cat"), ("ships", "dinghy_dot"), ("bikes", "ember") }) game.Get<TransportController>().CollectItem(group, name);
        foreach (var (group, name) in new[] { ("cultural_sites", "stone_circle"), ("cultural_sites", "old_observatory"), ("watches", "minute"), ("animals", "parrot") }) game.Get<CollectionsController>().CollectItem(group, name);
        foreach (var (controller, group, name) in new (ItemTypeController, string, string)[]
                 {
                     (game.Get<TransportController>(), "cars", "comet_six"), (game.Get<TransportController>(), "planes", "dragonfly"), (game.Get<TransportController>(), "ships", "harbour_cat"),
                     (game.Get<TransportController>(), "bikes", "ember"), (game.Get<CollectionsController>(), "cultural_sites", "stone_circle"),
                 })
            controller.SetCurrentItem(controller.GetItemConfig(group, name).Object!);
        game.Pass(6);
    }
}
