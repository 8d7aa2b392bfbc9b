using System.Numerics;
using App.Core.Alerts;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Quests;
using App.Core.Raid;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Engine;
using ResourceManager;

namespace Gallery;

/// <summary>The businesses tab and its windows.</summary>
public static class BusinessShots
{
    private const string LongestName = "Wallowing Mammoth Works!";
    private static readonly BigInteger s_sixtyDigits = BigInteger.Pow(10, 60) - 1;

    public static IEnumerable<Shot> All =>
    [
        Shot.Of("houses", HousesOfAllLevels),
        Shot.Played("break-for-a-boost", game =>
        {
            Grow(game);
            game.Get<SkipItCurrencyController>().Spend(game.Get<SkipItCurrencyController>().Value, (_, _) => { });
            game.Walk("BusinessesToggle", "Blue Cup");
            game.Pass(1);
            game.Tap("Boost");
            game.Pass(4);
        }),
        Shot.Played("businesses-none", game => game.Walk("BusinessesToggle")),
        Shot.Played("businesses", game => { Open(game); game.Pass(1); }),
        Shot.Played("businesses-grown", game => { Thrive(game); game.Pass(1); }),
        Shot.Played("businesses-idle", game =>
        {
            Open(game);
            game.BuyBusiness("car_hire", "Keys & Miles");
            game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
            EventManagerWithContextClean.Trigger<BusinessBoostClickSignal, IBusiness>(game.Businesses<Catering>()[0]);
            game.BuyBusiness("jewelry_house", "Rose Ring");
            game.Businesses<Jewelry>()[0].Data.Projects.Clear();
            game.Businesses<Jewelry>()[0].SetName("Rose Ring");
            game.Walk("ClickerToggle", "BusinessesToggle");
        }),
        Shot.Played("businesses-five", game => OpenMany(game, 3)),
        Shot.Played("businesses-six", game => OpenMany(game, 4)),
        Shot.Played("businesses-full", game => { Fill(game); game.Pass(1); }),
        Shot.Played("businesses-raid-coming", game => { Open(game); Raid(game, 450); game.Pass(1); }),
        Shot.Played("businesses-raided", game => { Open(game); Raid(game, -5); game.Pass(1); }),
        Shot.Played("business-categories", game => { Thrive(game); game.Walk("Create"); }),
        Shot.Played("business-categories-avenue", game => { Thrive(game); game.Walk("Create", "Tiers/Segment 3"); }),
        Shot.Played("business-categories-full", game => { Fill(game); EventManagerWithContextClean.Trigger<StartCreateBusinessSignal>(); game.Pass(1); }),
        Shot.Played("business-types", game => { Open(game); game.Walk("Create", "Tiers/Segment 1", "Textile"); }),
        Shot.Played("business-create", game => { Thrive(game); game.Walk("Create", "Tiers/Segment 1", "Catering", "small_catering"); }),
        Shot.Played("business-create-fleet", game => { Open(game); game.Walk("Create", "Tiers/Segment 1", "CarRental"); }),
        Shot.Played("business-create-ships", game => { Open(game); game.Walk("Create", "Tiers/Segment 2", "Boating"); }),
        Shot.Played("business-create-jewels", game => { Open(game); game.Walk("Create", "Tiers/Segment 1", "Jewelry"); }),
        Shot.Played("business-create-club", game => { Open(game); game.Walk("Create", "Tiers/Segment 3", "Basketball"); }),
        Shot.Played("business-create-poor", game => { Open(game); game.Walk("Create", "Tiers/Segment 1", "Catering", "big_catering"); }),
        Shot.Played("business-window", game =>
        {
            Thrive(game);
            OpenOne(game);
            game.Walk("Boost");
            game.Pass(2880);
            Purse.Hold(game, 48_250_75);
            game.Pass(1);
        }),
        Shot.Played("business-upgrading", game => { Open(game); OpenOne(game); game.Tap("Upgrade"); game.Pass(5); }),
        Shot.Played("business-upgrading-long", game => { Thrive(game); game.Walk("Blue Cup"); }),
        Shot.Played("business-top", game =>
        {
            Open(game);
            game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
            Raise(game, game.Businesses<Textile>()[0], 29);
            OpenOne(game);
        }),
        Shot.Played("business-boosted", game =>
        {
            Open(game);
            game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
            OpenOne(game);
            game.Tap("Upgrade");
            game.Walk("Boost");
        }),
        Shot.Played("business-raided", game => { Open(game); OpenOne(game); Raid(game, -5); game.Pass(2); }),
        Shot.Played("business-extremes", game => { Open(game, LongestName); OpenOne(game, LongestName); Drain(game); game.Pass(1); }),
        Shot.Played("business-info", game => { Open(game); OpenOne(game); game.Walk("Info"); }),
        Shot.Played("business-info-extremes", game =>
        {
            Open(game, LongestName);
            OpenOne(game, LongestName);
            First(game).AddTotalIncome(s_sixtyDigits);
            game.Walk("Info");
        }),
        Shot.Played("business-sell", game => { Open(game); OpenOne(game); game.Walk("Info", "Sell"); }),
        Shot.Played("business-rename", game => { Open(game); OpenOne(game); game.Walk("Info", "Rename"); }),
    ];

    /// <summary>How a house grows: each row from its first level on, at the end while work is done, and in a raid.</summary>
    private static Node HousesOfAllLevels()
    {
        var grid = new Node("Houses").Fills(40, 60, 40);
        grid.Attach(new Grid { Columns = 5, CellSize = new(264, 264), Spacing = new(10) });
        foreach (var type in new[] { "small_textile", "small_catering", "textile", "big_catering" })
            foreach (var (level, isDark, isBuilding) in new[]
            {
                (1, false, false), (2, false, false), (4, false, false), (6, false, false), (8, false, false),
                (9, false, false), (20, false, false), (7, false, true), (9, false, true), (9, true, false),
            })
                grid.Add(Kit.Picture(Houses.OfLevel(AssetCatalog.Picture($"business_{type}"), level, level / 30f, isDark, isBuilding).OnStage(), 264));
        return grid;
    }

    private static void OpenMany(GameDriver game, int more)
    {
        game.Get<SoftCurrencyController>().Add(1_000_000_00);
        for (var i = 0; i < more; i++) game.BuyBusiness("textile", $"Twin Weavers {i + 1}");
        Open(game);
        game.Pass(1);
    }

    internal static void Open(GameDriver game, string name = "Silk & Thread")
    {
        game.Get<SoftCurrencyController>().Add(20_000_000);
        game.BuyBusiness("small_textile", name);
        game.BuyBusiness("small_catering", "Blue Cup");
        game.Tap("BusinessesToggle");
        game.Pass(0.5);
    }

    /// <summary>Plays to the middle of a good game: all has grown, the coffee bar grows still, and the next steps want saving.</summary>
    private static void Thrive(GameDriver game)
    {
        Grow(game, 23, 17);
        var cars = game.Businesses<CarRentalBusiness>()[0];
        EventManagerWithContextClean.Trigger<RentalCarBuySignal, RentalCarBuyInfo>(new(cars, cars.Models[2], 2));
        LookAround(game);
        EventManagerWithContextClean.Trigger<StartUpgradeCateringSignal, Catering>(game.Businesses<Catering>()[0]);
        game.Tap("BusinessesToggle");
        game.Pass(16);
        Purse.Hold(game, 12_840_75);
        game.Pass(1);
    }

    /// <summary>Far on the income screen, and nothing there that he has not seen.</summary>
    internal static void LookAround(GameDriver game)
    {
        // With the next level special offers begin.
        for (var i = 0; i < 19; i++) game.Get<ClickerController>().Upgrade();
        var raids = game.Get<RaidData>();
        (raids.MainWindowAlertShown, raids.ShopAlertShown) = (true, true);
        EventManagerWithContextClean.Trigger<QuestsGetRewardSignal>();
        EventManagerWithContextClean.Trigger<UpdateClickerAvailableAlertSignal>();
    }

    /// <summary>A workshop and a coffee bar after so many upgrades, and cars for hire.</summary>
    internal static void Grow(GameDriver game, int workshop = 14, int coffee = 7)
    {
        game.Get<SoftCurrencyController>().Add(50_000_000);
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        game.BuyBusiness("small_textile", "Silk & Thread");
        game.BuyBusiness("small_catering", "Blue Cup");
        game.BuyBusiness("car_hire", "Keys & Miles");
        var cars = game.Businesses<CarRentalBusiness>()[0];
        EventManagerWithContextClean.Trigger<RentalCarBuySignal, RentalCarBuyInfo>(new(cars, cars.Models[0], 3));
        foreach (var business in game.Businesses<LevelledBusiness>()) Raise(game, business, business is Textile ? workshop : coffee);
    }

    /// <summary>Upgrades a business so many times, each paid for and finished with a ticket.</summary>
    internal static void Raise(GameDriver game, LevelledBusiness business, int upgrades)
    {
        game.Get<SkipItCurrencyController>().Add(upgrades, SkipItType.Paid);
        for (var i = 0; i < upgrades && !business.IsTopLevel; i++)
        {
            game.Get<SoftCurrencyController>().Add(business.NextUpgrade!.Price);
            if (business is Textile textile)
            {
                EventManagerWithContextClean.Trigger<StartUpgradeTextileSignal, Textile>(textile);
                EventManagerWithContextClean.Trigger<SkipTextileUpgradeSignal, Textile>(textile);
            }
            else if (business is Catering catering)
            {
                EventManagerWithContextClean.Trigger<StartUpgradeCateringSignal, Catering>(catering);
                EventManagerWithContextClean.Trigger<SkipCateringUpgradeSignal, Catering>(catering);
            }
        }
    }

    /// <summary>All places taken, by a player who has everything.</summary>
    private static void Fill(GameDriver game)
    {
        game.Get<SoftCurrencyController>().Add(s_sixtyDigits);
        foreach (var type in new[]
        {
            "textile", "big_catering", "small_textile", "small_catering",
            "textile", "big_catering", "textile", "big_catering", "textile",
            "big_catering"
        })
            game.BuyBusiness(type, LongestName);
        game.Tap("BusinessesToggle");
        game.Get<SkipItCurrencyController>().Add(1000, SkipItType.Paid);
        game.Tap("Boost");
        game.Get<BusinessesView>().UpdateInterface(s_sixtyDigits, 10, 10, false);
    }

    /// <summary>Opens a business, and puts its explanation away.</summary>
    internal static void OpenOne(GameDriver game, string name = "Silk & Thread")
    {
        game.Walk(name);
        // The simple ones do not explain themselves.
        if (game.Find("CloseButton") != null) game.Walk("CloseButton");
    }

    internal static void Raid(GameDriver game, int secondsToLock)
    {
        game.Raid(game.Get<BusinessesController>(), secondsToLock, 1_234_500);
        game.Pass(1);
    }

    private static void Drain(GameDriver game) => game.Get<SoftCurrencyController>().Spend(game.Money());
    private static IBusiness First(GameDriver game) => game.Businesses<IBusiness>()[0];
}
