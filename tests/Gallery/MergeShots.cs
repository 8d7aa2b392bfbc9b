using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// Merging, and what comes of it.
public static class MergeShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("merge", game => { Prepare(game); Open(game); }),
        Shot.Played("merge-nothing", game => Open(game)),
        Shot.Played("merge-give", game => { Prepare(game); Open(game); game.Walk("Marketplace/Row/Merge"); }),
        Shot.Played("merge-choose", game => { Prepare(game); Open(game); game.Walk("Marketplace/Row/Merge", "Copper Table"); }),
        Shot.Played("staged-mars", game => Merged(game, "mars_colonization", "Red Harbour", 6)),
        Shot.Played("staged-market", game => Merged(game, "marketplace", "Grand Bazaar", 0)),
        Shot.Played("staged-venture", game => { Merged(game, "venture_investor", "Next Horizon", 2); game.Tap("Upgrade/Button"); game.Pass(5); }),
        Shot.Played("staged-final", game => Merged(game, "marketplace", "Grand Bazaar", 7)),
    ];

    private static void Prepare(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(6_000_000_000_00);
        BusinessShots.Buy(game, "big_catering", "Copper Table");
        BusinessShots.Buy(game, "small_textile", "Silk & Thread");
        BusinessShots.Buy(game, "textile", "Northern Loom");
        BusinessShots.Buy(game, "shipping_line", "Salt Anchors");
        BusinessShots.Buy(game, "jewelry_house", "Bright Stone");
        var businesses = game.Get<BusinessesController>();
        foreach (var business in businesses.GetBusinesses<LevelledBusiness>(_ => true)) business.Data.Level = business.GetDisplayName() == "Silk & Thread" ? 21 : 24;
        var ships = businesses.GetBusinesses<Boating>(_ => true)[0];
        foreach (var model in ships.Models) EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(ships, model, 1));
        game.Pass(6);
    }

    private static void Open(GameDriver game)
    {
        game.Walk("BusinessesToggle", "Create", "Tiers/Segment 4");
    }

    private static void Merged(GameDriver game, string type, string name, int stages)
    {
        game.Get<SoftCurrencyController>().Add(900_000_000_000_00);
        BusinessShots.Buy(game, type, name);
        var business = game.Get<BusinessesController>().GetBusinesses<StagedBusiness>(_ => true)[0];
        business.Data.CurrentStage = stages;
        business.AddTotalIncome(24_300_000_000_00);
        game.Get<SkipItCurrencyController>().Add(3, SkipItType.Paid);
        game.Pass(6);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, name);
    }
}
