using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// The businesses tab and its windows.
public static class BusinessShots
{
    private const string LongestName = "Wallowing Mammoth Works!";
    private static readonly BigInteger s_sixtyDigits = BigInteger.Pow(10, 60) - 1;

    public static IEnumerable<Shot> All =>
    [
        Shot.Played("businesses-none", game => game.Walk("BusinessesToggle")),
        Shot.Played("businesses", game => { Open(game); game.Pass(1); }),
        Shot.Played("businesses-grown", game => { Grow(game); game.Tap("BusinessesToggle"); game.Until(() => game.Find("Earned") != null); game.Pass(0.5); }),
        Shot.Played("businesses-full", game => { Fill(game); game.Pass(1); }),
        Shot.Played("businesses-raid-coming", game => { Open(game); Raid(game, 450); game.Pass(1); }),
        Shot.Played("businesses-raided", game => { Open(game); Raid(game, -5); game.Pass(1); }),
        Shot.Played("business-categories", game => { Open(game); game.Walk("Create"); }),
        Shot.Played("business-categories-full", game => { Fill(game); EventManagerWithContextClean.Trigger<StartCreateBusinessSignal>(); game.Pass(1); }),
        Shot.Played("business-types", game => { Open(game); game.Walk("Create", "Textile"); }),
        Shot.Played("business-create", game => { Open(game); game.Walk("Create", "Catering", "small_catering"); }),
        Shot.Played("business-create-poor", game => { Open(game); game.Walk("Create", "Catering", "big_catering"); }),
        Shot.Played("business-window", game => { Open(game); OpenOne(game); }),
        Shot.Played("business-upgrading", game => { Open(game); OpenOne(game); game.Tap("Upgrade"); game.Pass(5); }),
        Shot.Played("business-boosted", game => { Open(game); game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid); OpenOne(game); game.Tap("Upgrade"); game.Walk("Boost"); }),
        Shot.Played("business-raided", game => { Open(game); OpenOne(game); Raid(game, -5); game.Pass(2); }),
        Shot.Played("business-extremes", game => { Open(game, LongestName); OpenOne(game, LongestName); Drain(game); game.Pass(1); }),
        Shot.Played("business-info", game => { Open(game); OpenOne(game); game.Walk("Info"); }),
        Shot.Played("business-info-extremes", game => { Open(game, LongestName); OpenOne(game, LongestName); First(game).AddTotalIncome(s_sixtyDigits); game.Walk("Info"); }),
        Shot.Played("business-sell", game => { Open(game); OpenOne(game); game.Walk("Info", "Sell"); }),
        Shot.Played("business-rename", game => { Open(game); OpenOne(game); game.Walk("Info", "Rename"); }),
    ];

    internal static void Open(GameDriver game, string name = "Silk & Thread")
    {
        game.Get<SoftCurrencyController>().Add(20_000_000);
        game.BuyBusiness("small_textile", name);
        game.BuyBusiness("small_catering", "Blue Cup");
        game.Tap("BusinessesToggle");
        game.Pass(0.5);
    }

    /// A workshop of three floors, a coffee bar of two, and cars for hire.
    internal static void Grow(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(50_000_000);
        game.Get<SkipItCurrencyController>().Add(30, SkipItType.Paid);
        game.BuyBusiness("small_textile", "Silk & Thread");
        game.BuyBusiness("small_catering", "Blue Cup");
        game.BuyBusiness("car_hire", "Keys & Miles");
        var cars = game.Businesses<CarRentalBusiness>()[0];
        EventManagerWithContextClean.Trigger<RentalCarBuySignal, RentalCarBuyInfo>(new(cars, cars.Models[0], 3));
        var businesses = game.Businesses<LevelledBusiness>();
        for (var i = 0; i < 14; i++)
        {
            EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>((Textile)businesses[0]);
            EventManagerWithContextClean.Trigger<SkipTextileUpgradeSignal, Textile>((Textile)businesses[0]);
            if (i >= 7) continue;
            EventManagerWithContextClean.Trigger<StartUpgradeCateringSignal, Catering>((Catering)businesses[1]);
            EventManagerWithContextClean.Trigger<SkipCateringUpgradeSignal, Catering>((Catering)businesses[1]);
        }
    }

    /// All places taken, by a player who has everything.
    private static void Fill(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(s_sixtyDigits);
        foreach (var type in new[] { "textile", "big_catering", "small_textile", "small_catering", "textile", "big_catering", "textile", "big_catering", "textile", "big_catering" })
            game.BuyBusiness(type, LongestName);
        game.Tap("BusinessesToggle");
        game.Get<SkipItCurrencyController>().Add(1000, SkipItType.Paid);
        game.Tap("Boost");
        game.Get<BusinessesView>().UpdateInterface(s_sixtyDigits, 10, 10, false);
    }

    /// With its explanation, which comes once, put away.
    internal static void OpenOne(GameDriver game, string name = "Silk & Thread") => game.Walk(name, "CloseButton");

    internal static void Raid(GameDriver game, int secondsToLock)
    {
        game.Raid(game.Get<BusinessesController>(), secondsToLock, 1_234_500);
        game.Pass(1);
    }

    private static void Drain(GameDriver game) => game.Get<SoftCurrencyController>().Spend(game.Money());
    private static IBusiness First(GameDriver game) => game.Businesses<IBusiness>()[0];
}
