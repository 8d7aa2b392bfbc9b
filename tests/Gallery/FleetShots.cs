using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Driver;

namespace Gallery;

/// <summary>Cars and ships for rent.</summary>
public static class FleetShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("cars-none", game => Open(game, "car_hire")),
        Shot.Played("cars", game =>
        {
            Open(game, "car_hire");
            Enlarge(game, 6);
            Buy(game, "Otter", "Wren", "Pip", "Marten", "Saffron");
            Purse.Hold(game, 18_420_350_75);
        }),
        Shot.Played("cars-bought", game =>
        {
            Open(game, "car_hire");
            Buy(game, "Otter");
            game.Walk("Buy", "Saffron", "PlusButton");
            game.Tap("Bar/Row/Buy");
            game.Until(() => game.Find("Band") != null, 3);
            game.Pass(0.2);
        }),
        Shot.Played("cars-buy", game => { Open(game, "car_hire"); Purse.Hold(game, 320_000_00); game.Walk("Buy", "Marten", "PlusButton", "PlusButton"); }),
        Shot.Played("cars-park", game => { Open(game, "car_hire"); Buy(game, "Otter", "Wren", "Pip", "Marten"); game.Pass(7000); game.Walk("Park"); }),
        Shot.Played("cars-park-none", game => { Open(game, "car_hire"); game.Walk("Park"); }),
        Shot.Played("cars-many", game =>
        {
            Open(game, "car_hire");
            Enlarge(game, 13);
            Boost(game);
            Buy(game, "Otter", "Wren", "Pip", "Marten", "Saffron", "Heron");
            game.Pass(4000);
        }),
        Shot.Played("cars-full", game => { Open(game, "car_hire"); Buy(game, "Pip", "Pip", "Pip", "Pip", "Pip"); game.Walk("Buy", "Wren"); }),
        Shot.Played("cars-poor", game =>
        {
            Open(game, "car_hire");
            Buy(game, "Otter");
            game.Get<SoftCurrencyController>().Spend(game.Money() - 20_000_00);
            game.Walk("Buy", "Otter");
        }),
        Shot.Played("cars-raided", game => { Open(game, "car_hire"); Buy(game, "Otter"); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("ships-one", game => Open(game, "shipping_line")),
        Shot.Played("ships", game => { Open(game, "shipping_line"); Buy(game, "Pelican", "Anchor Bay", "Longshore", "Leviathan"); }),
        Shot.Played("ships-upgrading", game =>
        {
            Open(game, "shipping_line");
            Buy(game, "Pelican", "Anchor Bay", "Northwind", "Leviathan");
            game.Walk("Upgrade");
            game.Pass(100);
        }),
        Shot.Played("ships-buy", game => { Open(game, "shipping_line"); game.Walk("Buy", "Anchor Bay", "Max"); }),
        Shot.Played("ships-park", game =>
        {
            Open(game, "shipping_line");
            Buy(game, "Pelican", "Anchor Bay", "Northwind", "Leviathan");
            game.Pass(7000);
            game.Walk("Park");
        }),
    ];

    private static void Open(GameDriver game, string type)
    {
        game.Get<SoftCurrencyController>().Add(new BigInteger(20_000_000_00));
        game.BuyBusiness(type, "Sunny Keys");
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, "Sunny Keys");
    }

    private static void Enlarge(GameDriver game, int places)
    {
        game.Businesses<Fleet>()[0].Data.Capacity = places;
    }

    private static void Boost(GameDriver game)
    {
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        game.Walk("Boost");
    }

    private static void Buy(GameDriver game, params string[] models)
    {
        foreach (var model in models) game.Walk("Buy", model, "Bar/Row/Buy");
    }
}
