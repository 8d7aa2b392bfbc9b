using App.Core.Businesses;
using App.Core.Cards;
using App.Core.Clicker.Controller;
using App.Core.Clicker.Data;
using App.Core.Currency;
using App.Core.Investments.Crypto;
using App.Core.Investments.Crypto.Signal;
using App.Core.Investments.Estates;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.Raid;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using TemplateEvents;

namespace Gallery;

/// <summary>The profile and the bank cards.</summary>
public static class ProfileShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("profile-new", Open),
        Shot.Played("profile", game =>
        {
            Prosper(game);
            Open(game);
            game.Walk("Rename");
            game.Type("Ada Norling");
            game.Press(Engine.Key.Enter);
            game.Pass(1);
            Purse.Hold(game, 18_420_350_75);
        }),
        Shot.WithBanner("card-banner", game => { Purse.Hold(game, 1_200_000_00); game.Pass(2); }),
        Shot.WithNews("profile-news", game => { Purse.Hold(game, 1_200_000_00); game.Pass(8); Open(game); }),
        Shot.Played("cards", game => { Live(game); ShowOffered(game, 11); Open(game); game.Tap("MainCard"); game.Pass(1); }),
        Shot.Played("cards-name", game => { Open(game); game.Tap("Rename"); game.Pass(1); }),
        Shot.Played("card-of-an-offer", game => { Win(game, 13); Open(game); }),
    ];

    /// <summary>Plays to the middle of a good game, and opens the profile.</summary>
    internal static void OpenMiddle(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Pass(6);
        game.Walk("ProfileToggle");
        Purse.Hold(game, 18_420_350_75);
        game.Pass(4);
        Shot.PutAwayNews(game);
    }

    private static void Open(GameDriver game)
    {
        game.Walk("ProfileToggle");
    }

    /// <summary>Some weeks of a good game: something of everything, nothing left to build, and what it brought.</summary>
    private static void Prosper(GameDriver game)
    {
        Purse.Hold(game, 500_000_000_00);
        var clicker = game.Get<ClickerController>();
        // Climbing there would bring up offers on the way.
        game.Get<ClickerData>().Level = 41;
        for (var i = 0; i < 400; i++)
        {
            clicker.Click();
            game.Frame();
        }
        Purse.Hold(game, 500_000_000_00, tickets: 200);

        foreach (var (type, name) in new[]
        {
            ("small_textile", "Silk & Thread"),
            ("small_catering", "Blue Cup"),
            ("textile", "Red Loom"),
            ("car_hire", "Keys & Miles"),
            ("mine", "Deep Lantern"),
            ("shipping_line", "Slow Tide"),
            ("film_studio", "Paper Moon")
        })
            game.BuyBusiness(type, name);
        foreach (var business in game.Businesses<LevelledBusiness>()) BusinessShots.Raise(game, business, 40);
        Upgrade<StartMiningUpgradeSignal, SkipMiningUpgradeSignal, Mining>(game.Businesses<Mining>()[0]);
        var (cars, ships) = (game.Businesses<CarRentalBusiness>()[0], game.Businesses<Boating>()[0]);
        EventManagerWithContextClean.Trigger<RentalCarBuySignal, RentalCarBuyInfo>(new(cars, cars.Models[2], cars.FreePlaces));
        EventManagerWithContextClean.Trigger<BoatingBuySignal, BoatBuyInfo>(new(ships, ships.Models[0], ships.FreePlaces));

        foreach (var estate in new[] { "faro", "evora", "porto", "volos", "athens", "malaga", "seville", "palermo" })
        {
            EventManagerWithContextClean.Trigger<BuyEstateSignal, string>(estate);
            foreach (var upgrade in game.Get<EstateController>().Estates.Single(info => info.Estate.Id == estate).Upgrades)
                EventManagerWithContextClean.Trigger<EstateBuyUpgradeSignal, EstateBuyUpgradeInfo>(new(estate, upgrade.Upgrade.Id, 0));
        }
        foreach (var (company, count) in new[]
        {
            ("Peat & Pine", 50_000),
            ("Lantern Foods", 45_000),
            ("Sparrow Post", 12_000),
            ("Umber Paints", 8_000),
            ("Amperine", 1_200)
        })
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new(company, count));
        foreach (var (coin, count) in new[] { ("Pockel", 120_000), ("Scavo", 1_240), ("Korva", 640), ("Servon", 28) })
            EventManagerWithContextClean.Trigger<BuyCryptoSignal, TransactionCryptoInfo>(new(coin, count));
        foreach (var (group, name) in new[]
        {
            ("cars", "ridge"),
            ("cars", "comet_six"),
            ("cars", "vesper"),
            ("planes", "dragonfly"),
            ("ships", "dinghy_dot"),
            ("ships", "harbour_cat")
        }) game.Get<TransportController>().CollectItem(group, name);
        foreach (var (group, name) in new[]
        {
            ("animals", "parrot"),
            ("animals", "greyhound"),
            ("antiques", "porcelain_vase"),
            ("watches", "tin_soldier"),
            ("watches", "harbour_watch"),
            ("weapons", "duelling_pair")
        }) game.Get<CollectionsController>().CollectItem(group, name);
        foreach (var robot in new[] { "dusty", "toaster" }) game.Get<NftController>().CollectItem("robot", robot);

        game.Get<BusinessesController>().RecordIncome(61_204_880_00);
        game.Get<EstateController>().RecordIncome(9_118_402_16);
        game.Get<StocksController>().RecordIncome(74_310_44);
        game.Get<StocksData>().TotalTradeIncome = 61_420_00;
        game.Get<CryptoData>().TotalTradeIncome = 12_850_00;
        var raids = game.Get<RaidData>();
        (raids.MainWindowAlertShown, raids.ShopAlertShown) = (true, true);
        Purse.Hold(game, 18_420_350_75);
        game.Pass(6);
    }

    private static void Upgrade<TStart, TSkip, T>(T business) where TStart : ISignal<T> where TSkip : ISignal<T>
    {
        EventManagerWithContextClean.Trigger<TStart, T>(business);
        EventManagerWithContextClean.Trigger<TSkip, T>(business);
    }

    private static void Live(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Get<SoftCurrencyController>().Add(30_000_000);
        game.Get<SkipItCurrencyController>().Add(9, SkipItType.Paid);
        var cards = game.Get<ICardManager>();
        for (var i = 0; i < 5; i++) EventManagerWithContextClean.Trigger<RewardCardButtonSignal, ICard>(cards.GetCardById(i < 3 ? 8 : 9).Object!);
        EventManagerWithContextClean.Trigger<UseCardAsMainSignal, ICard>(cards.GetCardById(1).Object!);
        game.Pass(6);
    }

    private static void ShowOffered(GameDriver game, int id)
    {
        var cards = game.Get<ICardManager>();
        var card = cards.GetCardById(id).Object!;
        card.GetCardData().IsHidden = false;
        ((OfferCardView)card.GetCardView()!).UpdateTimer(Utils.TimeExtensions.ShortTimeFormat(83_648));
        cards.UpdateCardViews();
    }

    private static void Win(GameDriver game, int id)
    {
        EventManagerWithContextClean.Trigger<UnlockCardSignal, int>(id);
        EventManagerWithContextClean.Trigger<UseCardAsMainSignal, ICard>(game.Get<ICardManager>().GetCardById(id).Object!);
    }
}
