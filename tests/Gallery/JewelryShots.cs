using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using Driver;

namespace Gallery;

/// <summary>The jewelry house: its gems and its jewels.</summary>
public static class JewelryShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("jewelry", game => { Live(game); Open(game); }),
        Shot.Played("jewelry-opened", game =>
        {
            game.Get<SoftCurrencyController>().Add(400_000_00);
            game.Walk("BusinessesToggle", "Create", "Tiers/Segment 1", "Jewelry", "Buy");
            game.Pass(2);
        }),
        Shot.Played("jewelry-new", game => Open(game)),
        Shot.Played("jewelry-raided", game => { Live(game); Open(game); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("jewelry-start", game => { Live(game); Open(game); game.Walk("Projects", "Make", "ruby brooch"); }),
        Shot.Played("jewelry-start-last", game => { Live(game); Open(game); game.Walk("Projects", "Make");
            game.Find("throne")!.GetInParents<Engine.ScrollView>()!.VerticalPosition = 0; game.Pass(1); game.Walk("throne"); }),
        Shot.Played("jewelry-start-rich", game => { Live(game); foreach (var gem in House(game).Data.StoredResources.Keys.ToArray())
            House(game).Data.AddResource(gem, 2_999_999_999); Open(game); game.Walk("Projects", "Make", "ruby brooch"); }),
        Shot.Played("jewelry-quick", game => { Live(game); Purse.Hold(game, 3_418_350_75); Open(game); game.Walk("Projects", "Make", "ruby brooch", "Replenish/Button"); }),
        Shot.Played("jewelry-projects", game => { Live(game); Open(game); game.Walk("Projects"); }),
        Shot.Played("jewelry-projects-none", game => { Open(game); game.Walk("Projects"); }),
        Shot.Played("jewelry-buy", game =>
        {
            Live(game);
            Open(game);
            game.Walk("Buy gems");
            game.Find("ruby")!.GetInChildren<Engine.TextField>()!.Text = "12";
            game.Pass(1);
        }),
        Shot.Played("jewelry-list", game => { Live(game); game.Tap("BusinessesToggle"); game.Pass(1); }),
    ];

    private static Jewelry House(GameDriver game)
    {
        if (game.Businesses<Jewelry>() is [var house, ..]) return house;
        game.Get<SoftCurrencyController>().Add(3_000_000_00);
        game.BuyBusiness("jewelry_house", "Bright Stone");
        // The banner of a new card passes.
        game.Pass(6);
        return game.Businesses<Jewelry>()[0];
    }

    private static void Live(GameDriver game)
    {
        var house = House(game);
        foreach (var (gem, amount) in new (string, BigInteger)[]
        {
            ("silver", 4200),
            ("topaz", 860),
            ("garnet", 124),
            ("gold", 310),
            ("ruby", 45),
            ("emerald", 12)
        }) house.Data.AddResource(gem, amount);
        var now = Utils.Timer.TimeMaster.UnixNow;
        foreach (var (jewel, ago) in new[] { ("tiara", 30_000), ("signet", 16_000), ("topaz pendant", 900), ("silver ring", 600), ("silver ring", 100) })
            house.Data.AddProject(house.Dto.Projects.First(project => project.Name == jewel), now - ago);
        Purse.Hold(game, 18_420_350_75);
        game.Pass(2);
    }

    private static void Open(GameDriver game)
    {
        House(game);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, "Bright Stone");
    }
}
