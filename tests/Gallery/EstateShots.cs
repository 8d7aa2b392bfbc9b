using System.Numerics;
using App.Core.Currency;
using App.Core.Investments.Estates;
using Common.EventManager;
using Driver;
using Engine;
using ResourceManager;

namespace Gallery;

/// <summary>Real estate: its tab, the map of each country, the lists and windows.</summary>
public static class EstateShots
{
    private static readonly string[] s_countries = ["portugal", "greece", "spain", "italy", "germany", "japan", "uk", "usa"];

    public static IEnumerable<Shot> All =>
    [
        Shot.Played("estates-none", game => OpenTab(game, 0)),
        Shot.Played("estates", game => { OpenTab(game, 60_000_000); Furnish(game); }),
        Shot.Played("estates-raided", game => { OpenTab(game, 60_000_000); Furnish(game); Raid(game); }),
        .. s_countries.Select(country => Shot.Played("map-" + country, game =>
        {
            OpenTab(game, 60_000_000);
            Furnish(game);
            Purse.Hold(game, 1_842_035_075);
            game.Walk(country);
            if (country == "italy") game.Walk("venice");
        })),
        Shot.Played("map-new", game => { OpenTab(game, 300_000); game.Walk("portugal"); }),
        Shot.Played("map-close", game => { OpenTab(game, 15_000_000); Furnish(game); game.Walk("italy", "Zoom in"); }),
        Shot.Played("map-buy", game => { OpenTab(game, 60_000_000); Furnish(game); game.Walk("italy", "rome"); }),
        Shot.Played("map-poor", game => { OpenTab(game, 100); game.Walk("usa", "miami"); }),
        Shot.Played("map-owned", game => { OpenTab(game, 60_000_000); Furnish(game); game.Walk("italy", "turin"); }),
        Shot.Played("estates-list", game =>
        {
            OpenTab(game, 60_000_000);
            Furnish(game);
            Purse.Hold(game, 1_842_035_075);
            game.Walk("italy", "Pages/Segment 2");
        }),
        Shot.Played("estates-list-empty", game => { OpenTab(game, 60_000_000); game.Walk("italy", "Pages/Segment 2", "Filter/Segment 2"); }),
        Shot.Played("estate-buy", game => { OpenTab(game, 60_000_000); game.Walk("italy", "Pages/Segment 2", "rome"); }),
        Shot.Played("estate", game =>
        {
            OpenTab(game, 50_000_000);
            Furnish(game);
            Purse.Hold(game, 1_842_035_075);
            game.Walk("italy", "Pages/Segment 2", "turin");
        }),
        Shot.Played("estate-new", game => { OpenTab(game, 50_000_000); Furnish(game); game.Walk("italy", "Pages/Segment 2", "naples"); }),
        Shot.Played("estate-built", game =>
        {
            OpenTab(game, 50_000_000);
            Furnish(game);
            game.Walk("italy", "Pages/Segment 2", "turin");
            game.Tap("car_park");
            game.Pass(0.2);
        }),
        Shot.Played("estate-bought", game =>
        {
            OpenTab(game, 50_000_000);
            Furnish(game);
            game.Walk("italy", "Pages/Segment 2", "milan");
            game.Tap("Buy");
            game.Pass(0.6);
        }),
        Shot.Played("estate-castle", game => { OpenTab(game, 5_000_000_000); game.Walk("portugal", "Pages/Segment 2", "braganca"); }),
        Shot.Played("estate-additions", game =>
        {
            var column = new Node("Additions").Fills().Holding(Kit.Frame(Look.Night, 0).Fills());
            var houses = game.Get<EstateController>().Estates
                .Select(estate => estate.Estate.IconSprite)
                .OfType<DrawingSprite>()
                .DistinctBy(house => house.Recipe.File);
            foreach (var (i, house) in houses.Index())
                for (var kind = 0; kind < 5; kind++)
                    column.Add(new Node("House").Square(280).At(0, 1, 20 + 285 * kind, -20 - 320 * i)).Attach(new Image
                    {
                        Sprite = house.With(recipe => recipe with { Additions = kind == 4 ? 15 : 1 << kind }),
                    });
            game.Get<Core.Canvases.MainCanvas>().Node.Add(column);
            game.Pass(1);
        }) with { Languages = ["en"] },
        Shot.Played("estate-complete", game => { OpenTab(game, 50_000_000); Furnish(game); game.Walk("italy", "Pages/Segment 2", "palermo"); }),
    ];

    private static void OpenTab(GameDriver game, long dollars)
    {
        game.Get<SoftCurrencyController>().Add(new BigInteger(dollars) * 100);
        game.Tap("InvestmentsToggle");
        game.Pass(0.5);
        game.Tap("EstateToggle");
        game.Pass(0.5);
    }

    /// <summary>Some estates in Italy, built up to different degrees.</summary>
    internal static void Furnish(GameDriver game)
    {
        foreach (var (estate, upgrades) in new[]
        {
            ("palermo", new[] { "new_kitchen", "roof_terrace", "garage", "solar_roof" }),
            ("bologna", ["new_kitchen"]),
            ("turin", ["new_sign", "glass_lift"]),
            ("naples", [])
        })
        {
            game.Get<SoftCurrencyController>().Add(2_000_000_000);
            EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(estate);
            foreach (var upgrade in upgrades)
                EventManagerWithContextClean.Trigger<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(new EstateBuyUpgradeInfo(estate, upgrade, 0));
        }
        game.Pass(1);
    }

    private static void Raid(GameDriver game)
    {
        game.Raid(game.Get<EstateController>(), -1, 1_234_500);
        game.Pass(1);
    }
}
