using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using App.Core.Raid;
using App.Core.Raid.Signal;
using App.Core.Shop;
using Common.EventManager;
using Driver;
using Utils.Timer;

namespace Gallery;

/// <summary>Raids on the player, what he pays and how he protects himself.</summary>
public static class RaidShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("raid-hint", game => game.Walk("Raids")),
        Shot.Played("raid-first", game => { Start(game); game.Walk("Raids"); }),
        Shot.WithBanner("raid-banner", game =>
        {
            Start(game);
            game.Pass(20);
            EventManagerWithContextClean.Trigger<StartPlayerRaidSignal, RaidInfo>(new RaidInfo { RaidDate = TimeMaster.UnixNow, Enemy = { Name = "SafeCat" } });
            game.Pass(1.5);
        }),
        Shot.Played("raid-safe", game => { Start(game); Open(game); }),
        Shot.Played("raid", game => { Live(game); Open(game); }),
        Shot.Played("raid-no-lawsuits", game => { Live(game); game.Get<LawsuitCurrencyController>().Spend(2); Open(game); }),
        Shot.Played("raid-rich", game => { LiveRichly(game); Open(game); }),
        Shot.Played("fine-rich", game => { LiveRichly(game); Open(game); game.Walk("Pay"); }),
        Shot.Played("raid-insured", game => { Live(game); game.Get<InsuranceCurrencyController>().Add(2); Open(game); }),
        Shot.Played("raid-almost-insured", game => { Live(game); game.Get<InsuranceCurrencyController>().Add(1); Open(game); }),
        Shot.Played("raid-locked", game => { Live(game); game.Raid(game.Get<StocksController>(), -5, 1_000_000); Open(game); }),
        Shot.Played("fine-locked", game => { Live(game); game.Raid(game.Get<StocksController>(), -5, 1_000_000); Open(game); game.Walk("Pay"); }),
        Shot.Played("fine", game => { Live(game, hoursAgo: 52); Open(game); game.Walk("Pay"); }),
        Shot.Played("fine-half", game => { Live(game, hoursAgo: 52); Open(game); game.Walk("Pay", "Discount"); }),
        Shot.Played("raid-half", game => { Live(game, hoursAgo: 52); Open(game); game.Walk("Pay", "Discount", "Close"); }),
        Shot.Played("fine-poor", game => { Live(game); game.Get<SoftCurrencyController>().Spend(game.Money()); Open(game); game.Walk("Pay"); }),
        Shot.Played("revenge", game => { Live(game); Open(game); game.Walk("Revenge"); }),
        Shot.Played("heist", game => { Attack(game); Crack(game, "coins", "cash", "ingots", "coins"); }),
        Shot.Played("heist-won", game => { Attack(game); Crack(game, "cash", "coins", "cash", "cash"); game.Pass(4); }),
        Shot.Played("heist-again", game => { Attack(game); Crack(game, "coins", "cash", "coins", "coins"); game.Pass(4); game.Walk("Go on"); game.Pass(1); }),
        Shot.Played("heist-double", game => { Win(game); }),
        Shot.Played("heist-doubled", game => { Win(game); game.Walk("Go on"); game.Pass(1); }),
        Shot.Played("heist-info", game => { Attack(game); game.Tap("InfoButton"); game.Pass(1); }),
        Shot.Played("lawsuits", game => { Live(game); Open(game); game.Walk("Add lawsuit"); }),
        Shot.Played("lawsuits-none", game =>
        {
            Live(game);
            game.Get<RaidData>().ClaimedLawsuit = LawsuitRestoreView.MaxClaims;
            game.Restart();
            game.Play();
            game.Get<LawsuitCurrencyController>().Spend(game.Get<LawsuitCurrencyController>().Info.Value);
            Open(game);
            game.Walk("Attack");
        }),
        Shot.Played("raid-shop", game => { Live(game); Open(game); game.Walk("Shop"); }),
        Shot.Played("raid-shop-safe", game =>
        {
            Live(game);
            game.Get<RaidData>().ClaimedLawsuit = LawsuitRestoreView.MaxClaims;
            game.Get<InsuranceCurrencyController>().StartInfinity(30_000, canBuyInfinity: false, setToMaxValue: true);
            game.Restart();
            game.Play();
            Open(game);
            game.Walk("Shop");
        }),
        Shot.Played("insurance", game => { Live(game); EventManagerWithContextClean.Trigger<OpenRaidInsuranceEndedOfferSignal>(); game.Pass(1); }),
        Shot.Played("insurance-again", game =>
        {
            Live(game);
            game.Get<InsuranceCurrencyController>().StartInfinity(30_000, canBuyInfinity: true, setToMaxValue: false);
            EventManagerWithContextClean.Trigger<OpenRaidInsuranceOfferSignal>();
            game.Pass(1);
            game.Walk("icon_shop_insurance_long");
        }),
        Shot.Played("lawsuit-packs", game => { Live(game); EventManagerWithContextClean.Trigger<OpenRaidLawsuitOfferSignal>(); game.Pass(1); }),
    ];

    internal static void Start(GameDriver game)
    {
        Prosper(game);
        // With the next level special offers begin.
        for (var i = 0; i < 19; i++) game.Get<ClickerController>().Upgrade();
        // New cards are announced.
        game.Pass(10);
        // Insurance costs whole dollars then.
        Purse.Hold(game, 18_420_002_75);
    }

    /// <summary>Factories and restaurants of many floors, and what came before them.</summary>
    private static void Prosper(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Get<SoftCurrencyController>().Add(1_000_000_000_00);
        foreach (var name in new[] { "Velvet Loom", "Northern Weavers" }) game.BuyBusiness("textile", name);
        foreach (var name in new[] { "Copper Kitchen", "Corner Table", "Morning Spoon", "Green Table", "Old Kitchen" }) game.BuyBusiness("big_catering", name);
        foreach (var business in game.Businesses<LevelledBusiness>().TakeLast(7)) BusinessShots.Raise(game, business, 28);
    }

    /// <summary>Plays some days with raids, the last of which got through.</summary>
    private static void Live(GameDriver game, double hoursAgo = 0.2)
    {
        const int SecondsToLock = 432_000;
        Start(game);
        var (data, now) = (game.Get<RaidData>(), TimeMaster.UnixNow);
        data.InfoWindowWasShown = data.CoreInfoWindowWasShown = data.ShopAlertShown = true;
        game.Get<ShopController>().SetActiveRaidShop(true);
        data.Raids.AddRange([
            Past("MrPennies", 29, raid => raid.WasInsurance = raid.WasRevenge = true),
            Past("GoldenGoose", 9, raid => { raid.IsFinePaid = true; raid.Fine = 1_060_000_00; }),
            Past("NightOwl77", 3, raid => raid.WasInsurance = true),
        ]);
        game.Get<InsuranceCurrencyController>().Add(1);
        game.Get<LawsuitCurrencyController>().Spend(1);
        var seconds = (long)(hoursAgo * 3600);
        var raid = game.Raid(game.Get<BusinessesController>(), SecondsToLock - seconds, 1_142_000_00);
        raid.RaidDate = now - seconds;
        game.Away(5);

        RaidInfo Past(string name, int hours, Action<RaidInfo> change)
        {
            var raid = new RaidInfo { Enemy = { Name = name }, RaidDate = now - hours * 3600 };
            change(raid);
            return raid;
        }
    }

    /// <summary>Plays for a month.</summary>
    private static void LiveRichly(GameDriver game)
    {
        Live(game);
        var raid = game.Get<RaidData>().Raids[^1];
        (raid.Fine, raid.HasDiscount, raid.Enemy.Name) = (2_042_119_400_33, true, "Walter Hartwig");
    }

    private static void Attack(GameDriver game)
    {
        Live(game);
        Open(game);
        game.Walk("SafeCat/Row/Revenge", "Yes");
        game.Pass(2);
    }

    /// <summary>Finds these, one after the other.</summary>
    private static void Crack(GameDriver game, params string[] loot)
    {
        foreach (var thing in loot) game.Walk(Closed(game, thing));
        game.Pass(1.5);
    }

    private static string Closed(GameDriver game, string loot)
    {
        var field = game.Get<RaidCoreController>().GameField!;
        return $"Safe {1 + Enumerable.Range(0, field.FieldBlocks.Count).Select(index => (7 * index + 4) % field.FieldBlocks.Count).First(index => !field.OpenedBlocks.Contains(index) && field.FieldBlocks[index].Icon == $"raid_{loot}")}";
    }

    private static void Win(GameDriver game)
    {
        Attack(game);
        Crack(game, "coins", "cash", "coins", "coins");
        game.Pass(4);
        game.Walk("Go on");
        game.Pass(1);
        Crack(game, "ingots", "ingots", "ingots");
        game.Pass(4);
    }

    private static void Open(GameDriver game)
    {
        game.Walk("Raids");
        if (game.Find("CloseButton") != null) game.Walk("CloseButton");
    }
}
