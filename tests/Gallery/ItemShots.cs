using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Items;
using Driver;

namespace Gallery;

/// <summary>Vehicles, collections, raccoons and robots.</summary>
public static class ItemShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("items-new", Open),
        Shot.Played("items-home", game => { Live(game); Collect(game.Get<TransportController>(), "cars", "comet_six", "vesper"); Open(game); }),
        Shot.Played("items", game => { Live(game); OfferShots.Begin(game, "achievements_offer"); game.Press(Engine.Key.Escape); game.Pass(1); Open(game); Enter(game, "cars"); }),
        Shot.Played("items-none", game => { Open(game); Enter(game, "cars"); Enter(game, "Filter 2"); }),
        Shot.Played("collections", game => { Rich(game); Open(game); Enter(game, "CollectionsToggle"); }),
        Shot.Played("collection", game => { Rich(game); Collect(game.Get<CollectionsController>(), "cultural_sites", "stone_circle"); OpenSites(game); }),
        Shot.Played("site-too-dear", game => { Rich(game); Purse.Hold(game, 5_000_000_000_00); OpenSites(game); Enter(game, "opera_house"); }),
        Shot.Played("collection-none", OpenSites),
        Shot.Played("homes", game => { Live(game); game.Get<CollectionsController>().OpenItemsWindow("apartments"); game.Pass(1); }),
        Shot.Played("buy-item", game => { Live(game); game.Get<TransportController>().OpenItemsWindow("cars"); Enter(game, "vesper"); }),
        Shot.Played("buy-item-too-dear", game => { game.Get<TransportController>().OpenItemsWindow("cars"); Enter(game, "vesper"); }),
        Shot.Played("buy-site", game => { Rich(game); OpenSites(game); Enter(game, "opera_house"); }),
        Shot.Played("animal", game => { Live(game); game.Get<CollectionsController>().OpenItemsWindow("animals"); Enter(game, "parrot"); }),
        Shot.Played("bought", game =>
        {
            Live(game);
            game.Get<TransportController>().OpenItemsWindow("cars");
            Enter(game, "breeze");
            game.Tap("Buy");
            game.Pass(0.5);
        }),
        Shot.Played("present", game =>
        {
            Live(game);
            Collect(game.Get<TransportController>(), "ships", "paper_boat");
            game.Get<TransportController>().SetCurrentItem(game.Get<TransportController>().GetItemConfig("ships", "dinghy_dot").Object!);
            game.Get<TransportController>().OpenItemsWindow("ships");
            Enter(game, "paper_boat");
        }),
        Shot.Played("sell-item", game => { Live(game); game.Get<TransportController>().OpenItemsWindow("ships"); Enter(game, "dinghy_dot"); }),
        Shot.Played("nft-groups", game => { Live(game); Open(game); Enter(game, "CollectionsToggle"); Enter(game, "Nft"); }),
        Shot.Played("nft", game => { Live(game); game.Get<NftController>().OpenItemsWindow("raccoon"); game.Pass(1); }),
        Shot.Played("nft-none", game => { game.Get<NftController>().OpenItemsWindow("raccoon"); game.Pass(1); }) with { Languages = ["en"] },
        Shot.Played("buy-nft-too-dear", game => { game.Get<NftController>().OpenItemsWindow("raccoon"); Enter(game, "wizard"); }),
        Shot.Played("buy-nft", game => { Live(game); game.Get<NftController>().OpenItemsWindow("raccoon"); Enter(game, "wizard"); }),
    ];

    private static void Open(GameDriver game)
    {
        game.Walk("ItemsToggle");
    }

    private static void Enter(GameDriver game, string name)
    {
        game.Tap(name);
        game.Pass(2);
    }

    private static void OpenSites(GameDriver game)
    {
        game.Get<CollectionsController>().OpenItemsWindow("cultural_sites");
        game.Pass(1);
    }

    private static void Live(GameDriver game)
    {
        Own(game);
        Collect(game.Get<TransportController>(), "ships", "harbour_cat", "regatta");
        Collect(game.Get<TransportController>(), "bikes", "ember", "foxglove");
        Collect(game.Get<NftController>(), "raccoon", "pilot", "bandit", "baker");
        Purse.Hold(game, 18_420_350_75);
    }

    /// <summary>Gives the player enough for a palace.</summary>
    private static void Rich(GameDriver game)
    {
        Live(game);
        var collections = game.Get<CollectionsController>();
        Collect(collections, "apartments", "lighthouse", "station_studio", "garden_flat", "brick_loft", "canal_house", "penthouse");
        Collect(collections, "animals", "snow_leopard", "goldfish", "parrot", "greyhound", "falcon", "alpacas", "racehorse", "penguins", "white_peacocks");
        Collect(collections, "weapons", "kings_sword", "bronze_dagger", "hunting_bow", "fencing_foil", "duelling_pair", "cavalry_sabre", "long_sword");
        Collect(collections, "antiques", "lost_crown", "oil_lamp", "ships_bell", "porcelain_vase", "tall_clock");
        Collect(collections, "watches", "pocket_sun", "minute", "tin_soldier", "harbour_watch");
        Collect(collections, "cultural_sites", "old_observatory", "stone_circle", "royal_library");
        Collect(game.Get<NftController>(), "raccoon", "emperor");
        Collect(game.Get<NftController>(), "robot", "chef");
        Purse.Hold(game, 96_420_350_118_75);
    }

    internal static void Own(GameDriver game)
    {
        game.Get<ICryptoCurrencyController>().Add(new TransactionCryptoInfo("Scavo", 1240), addInUse: false);
        var (vehicles, collections) = (game.Get<TransportController>(), game.Get<CollectionsController>());
        Collect(vehicles, "cars", "comet_six", "sprout", "ridge");
        Collect(vehicles, "planes", "dragonfly");
        Collect(vehicles, "ships", "harbour_cat", "dinghy_dot");
        Collect(vehicles, "bikes", "ember");
        Collect(collections, "cultural_sites", "stone_circle", "old_observatory");
        Collect(collections, "watches", "minute");
        Collect(collections, "animals", "parrot");
        game.Pass(6);
    }

    /// <summary>The first one is shown.</summary>
    private static void Collect(ItemTypeController catalogue, string group, params string[] names)
    {
        foreach (var name in names) catalogue.CollectItem(group, name);
        catalogue.SetCurrentItem(catalogue.GetItemConfig(group, names[0]).Object!);
    }
}
