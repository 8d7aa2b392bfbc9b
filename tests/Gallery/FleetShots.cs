using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// Cars and ships for rent.
public static class FleetShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("cars-none", game => Open(game, "car_hire")),
        Shot.Played("cars", game => { Open(game, "car_hire"); Buy(game, "Otter", "Wren", "Pip", "Marten"); }),
        Shot.Played("cars-bought", game => { Open(game, "car_hire"); Buy(game, "Otter"); Tap(game, "Buy", "Saffron", "PlusButton"); game.Tap("Bar/Buy"); game.Until(() => game.Find("Band") != null, 3); game.Pass(0.2); }),
        Shot.Played("cars-buy", game => { Open(game, "car_hire"); Tap(game, "Buy"); Tap(game, "Marten", "PlusButton", "PlusButton"); }),
        Shot.Played("cars-park", game => { Open(game, "car_hire"); Buy(game, "Otter", "Wren", "Pip", "Marten"); game.Pass(7000); Tap(game, "Park"); }),
        Shot.Played("cars-park-none", game => { Open(game, "car_hire"); Tap(game, "Park"); }),
        Shot.Played("cars-many", game => { Open(game, "car_hire"); Enlarge(game, 13); Buy(game, "Otter", "Wren", "Pip", "Marten", "Saffron", "Heron", "Pip", "Pip", "Otter"); game.Pass(4000); }),
        Shot.Played("cars-full", game => { Open(game, "car_hire"); Buy(game, "Pip", "Pip", "Pip", "Pip", "Pip"); Tap(game, "Buy", "Wren"); }),
        Shot.Played("cars-poor", game => { Open(game, "car_hire"); Buy(game, "Otter"); game.Get<SoftCurrencyController>().Spend(game.Get<SoftCurrencyController>().Value - 20_000_00); Tap(game, "Buy", "Otter"); }),
        Shot.Played("cars-raided", game => { Open(game, "car_hire"); Buy(game, "Otter"); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("ships-none", game => Open(game, "shipping_line")),
        Shot.Played("ships", game => { Open(game, "shipping_line"); Buy(game, "Pelican", "Anchor Bay", "Longshore", "Leviathan"); }),
        Shot.Played("ships-upgrading", game => { Open(game, "shipping_line"); Buy(game, "Pelican", "Anchor Bay", "Longshore", "Northwind", "Leviathan"); Tap(game, "Upgrade"); game.Pass(100); }),
        Shot.Played("ships-buy", game => { Open(game, "shipping_line"); Tap(game, "Buy"); Tap(game, "Anchor Bay", "Max"); }),
        Shot.Played("ships-park", game => { Open(game, "shipping_line"); Buy(game, "Pelican", "Anchor Bay", "Longshore", "Northwind", "Leviathan"); game.Pass(7000); Tap(game, "Park"); }),
    ];

    private static void Open(GameDriver game, string type)
    {
        game.Get<SoftCurrencyController>().Add(new BigInteger(20_000_000_00));
        EventManagerWithContextClean.Trigger<CompleteCreateBusinessSignal, CreateBusinessInfo>(new CreateBusinessInfo("Sunny Keys", game.Get<BusinessesController>().GetBusinessDto(type)!));
        game.Tap("BusinessesToggle");
        game.Pass(1);
        Tap(game, "Sunny Keys", "CloseButton");
    }

    private static void Enlarge(GameDriver game, int places)
    {
        game.Get<BusinessesController>().GetBusinesses<Fleet>(_ => true)[0].Data.Capacity = places;
        game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
        Tap(game, "Boost");
    }

    private static void Buy(GameDriver game, params string[] models)
    {
        foreach (var model in models) Tap(game, "Buy", model, "Bar/Buy");
    }

    private static void Tap(GameDriver game, params string[] things)
    {
        foreach (var thing in things)
        {
            game.Tap(thing);
            game.Pass(1);
        }
    }
}
