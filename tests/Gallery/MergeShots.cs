using App.Core.Businesses;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>Merging, and what comes of it.</summary>
public static class MergeShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("merge", game => { Prepare(game); Open(game); }),
        Shot.Played("merge-open", game =>
        {
            Prepare(game);
            Open(game);
            game.Walk("Marketplace/Row/Show conditions", "Marketplace/Row/Show about", "VentureInvestor/Row/Show conditions");
        }),
        Shot.Played("merge-nothing", game => Open(game)),
        Shot.Played("merge-give", game => { Prepare(game); Open(game); game.Walk("Marketplace/Row/Merge"); }),
        Shot.Played("merge-choose", game => { Prepare(game); Open(game); game.Walk("Marketplace/Row/Merge", "Copper Table"); }),
        Shot.Played("staged-mars", game => Merged(game, "mars_colonization", "Red Harbor", 6)),
        Shot.Played("staged-market", game => Merged(game, "marketplace", "Grand Bazaar", 0)),
        Shot.Played("staged-venture", game => { Merged(game, "venture_investor", "Ninth Horizon", 2); game.Tap("Upgrade/Button"); game.Pass(5); }),
        Shot.Played("staged-last-but-one", game => Merged(game, "marketplace", "Grand Bazaar", 6)),
        Shot.Played("staged-final", game => Merged(game, "marketplace", "Grand Bazaar", 7)),
    ];

    private static void Prepare(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(6_000_000_000_00);
        game.Get<BusinessesController>().IncreaseCapacity(6);
        game.BuyBusiness("big_catering", "Copper Table");
        game.BuyBusiness("small_textile", "Silk & Thread");
        game.BuyBusiness("textile", "Northern Loom");
        game.BuyBusiness("shipping_line", "Salt Anchors");
        game.BuyBusiness("jewelry_house", "Bright Stone");
        game.BuyBusiness("city_bank", "Honest Ledger");
        foreach (var business in game.Businesses<LevelledBusiness>())
            BusinessShots.Raise(game, business, business.GetDisplayName() == "Silk & Thread" ? 23 : 27);
        game.Businesses<Jewelry>()[0].Data.TotalIncome = 184_000_000_00;
        var ships = game.Businesses<Boating>()[0];
        foreach (var model in ships.Models.Except(ships.Vehicles.Select(ship => ship.Model!)))
            EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(ships, model, 1));
        foreach (var (company, count) in new[] { ("Stellwind Aerospace", 7_400), ("Axelby Motors", 11_400) })
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new(company, count));
        BusinessShots.LookAround(game);
        game.Pass(6);
        Purse.Hold(game, 4_640_118_300_00);
    }

    private static void Open(GameDriver game)
    {
        game.Walk("BusinessesToggle", "Create", "Tiers/Segment 4");
    }

    private static void Merged(GameDriver game, string type, string name, int stages)
    {
        game.Get<SoftCurrencyController>().Add(900_000_000_000_00);
        game.BuyBusiness(type, name);
        var business = game.Businesses<StagedBusiness>()[0];
        business.Data.CurrentStage = stages;
        business.AddTotalIncome(24_300_000_000_00);
        // From now on it earns what that stage brings.
        game.Restart();
        game.Play();
        game.Pass(6);
        Purse.Hold(game, 21_640_118_300_00);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, name);
    }
}
