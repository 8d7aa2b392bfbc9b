using System.Numerics;
using App.Core.Businesses;
using App.Core.CheatPanel.Runtime;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Investments.Stocks;
using App.Core.Items;
using App.Core.Offers;
using App.Core.Quests;
using App.Core.Settings;
using App.Core.Tutorial;
using Common.EventManager;
using Common.KeyMaster;
using Common.Platform;
using Driver;
using Engine;

namespace Gallery;

/// <summary>What a new player is shown.</summary>
public static class FirstDayShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.New("first-house", game =>
        {
            game.Get<SoftCurrencyController>().Add(1_500_00);
            game.Walk("BusinessesToggle", "Create", "Textile", "small_textile");
            game.Tap("Buy");
            game.Pass(0.7);
        }),
        Shot.New("tutorial-coin", game => game.Pass(2)),
        Shot.New("tutorial-level", game =>
        {
            for (var i = 0; i < 50; i++) game.Tap("Tap");
            game.Pass(2);
        }),
        Hint("quests", game => { }, level: 2),
        Hint("tickets", game => { }, tickets: 0),
        Hint("save", game => { }),
        Hint("business", game => Earn(game, 1000)),
        Hint("business", game => { Earn(game, 1000); game.Tap("BusinessesToggle"); }) with { Name = "tutorial-business-open" },
        Hint("upgrade", Workshop),
        Hint("upgrade", game => { Workshop(game); game.Tap("BusinessesToggle"); }) with { Name = "tutorial-upgrade-open" },
        Hint("second", Workshop),
        Hint("share", game => { Workshop(game); game.BuyBusiness("small_catering"); }),
        Hint("raid", game => Level(game, 8)),
        Hint("factory", game => Own(game, 10_000, "small_textile", "small_catering", "car_hire")),
        Hint("drive", game => game.Get<TransportController>().CollectItem("cars", "sprout")),
        Hint("garage", game => Own(game, 5_000, "car_hire")),
        Hint("quay", game => Own(game, 50_000, "shipping_line")),
        Hint("jewels", game => Own(game, 50_000, "jewelry_house")),
        Hint("film", game => Own(game, 0, "film_studio")),
        Hint("mine", game => { CloseGifts(game); Earn(game, 10_000); }, level: 21),
        Hint("restaurant", game => Earn(game, 40_000)),
        Hint("studio", game => Earn(game, 400_000)),
        Hint("door", game =>
        {
            var studio = Filmed(game);
            studio.Data.HrEmployees.Add(studio.People.Create<ExpertActor>(38_000, 59));
        }),
        Hint("crew", game => Filmed(game)),
        Hint("night", game =>
        {
            var studio = Filmed(game);
            studio.Data.Capacity = 10;
            studio.Data.Employees.AddRange([studio.People.Create<ExperiencedActor>(1, 40), studio.People.Create<ProductionDesigner>(1, 20)]);
        }),
        Hint("bank", game => Own(game, 2_000_000, "film_studio")),
        Hint("market", game => Own(game, 10_000, "city_bank")),
        Hint("places", game => Own(game, 10_000, "small_textile", "small_catering", "car_hire", "textile", "mine")),
        Hint("more_places", game => { TakePlaces(game, "offer_three_b"); Own(game, 10_000, "small_textile", "small_catering", "car_hire", "textile", "mine"); }, level: 21),
        Hint("house", game => TakePlaces(game, "offer_three_b", "increase_by_10"), level: 27),
        Hint("room", game =>
        {
            TakePlaces(game, "offer_three_b", "increase_by_10");
            Own(game, 10_000, [.. Enumerable.Repeat("small_textile", 5)]);
            Earn(game, 1_000_000);
        }, level: 27),
        Hint("prizes", game =>
        {
            CloseGifts(game);
            Own(game, 10_000, [.. Enumerable.Repeat("big_catering", 5)]);
        }, level: 21),
        Shot.Played("quests", game =>
        {
            ClickerShots.Thrive(game);
            EventManagerWithContextClean.Trigger<BuyStockSignal, TransactionStockInfo>(new("Peat & Pine", 10));
            game.Pass(10);
            game.Tap("QuestsButton");
            game.Pass(1);
        }),
        Shot.WithBanner("quests-banner", game => Level(game, 5)),
        Shot.Played("quests-done", game =>
        {
            foreach (var quest in game.Get<QuestsData>().Quests.Values) quest.Value = quest.TargetValue;
            game.Restart();
            game.Play();
            game.Pass(2);
        }),
        Shot.Played("rate", game => { Ask(game); Purse.Hold(game, 48_250_75); game.Tap("Star 4"); game.Pass(2); }),
        Shot.Played("rate-contact", game => { Ask(game); game.Tap("Star 2"); game.Tap("Rate"); game.Pass(1); }),
        Shot.Played("developers", game =>
        {
            game.Get<TestingController>().TryCode("Tundraquix");
            game.Walk("CheatButton");
            game.Errors.Clear();
            foreach (var (name, text) in new[] { ("MoneyField", "1000000"), ("TicketsField", "25"), ("OfferField", "gates_offer") })
            {
                game.Tap(name);
                game.Type(text);
            }
            game.Tap("Test breaks");
            game.Pass(2);
        }) with { Languages = ["en"] },
        Shot.Played("developers-log", game =>
        {
            game.Get<TestingController>().TryCode("Tundraquix");
            game.Walk("ClickerToggle", "CheatButton", "Log");
            game.Errors.Clear();
        }) with { Languages = ["en"] },
        Shot.Played("developers-code", game =>
        {
            EventManagerWithContextClean.Trigger<SettingsOpenSignal>();
            game.Pass(1);
            for (var i = 0; i < 5; i++) game.Tap("SecretButton");
            game.Pass(1);
        }) with { Languages = ["en"] },
    ];

    /// <summary>A day after his first visit.</summary>
    private static void Ask(GameDriver game)
    {
        BusinessShots.Grow(game);
        game.Restart(86400);
        game.Game.State<PlatformServices>().Keys = new KeyMasterHolder { AppLink = "https://example.com", SupportUrl = "help@example.com" };
        game.Play();
        game.Tap("BusinessesToggle");
        game.Pass(8);
        game.Get<SoftCurrencyController>().Spend(100);
        game.Pass(3);
    }

    /// <summary>A hint of the first hour, all others being done.</summary>
    private static Shot Hint(string step, Action<GameDriver> play, int level = 5, int tickets = 12) => Shot.New($"tutorial-{step}", game =>
    {
        foreach (var (key, progress) in game.Get<TutorialData>().Steps)
            if (key != step) progress.Complete();
        game.Restart();
        game.Play();
        Level(game, level);
        Purse.Hold(game, 120_00, tickets);
        play(game);
        game.Pass(2);
    });

    private static void CloseGifts(GameDriver game)
    {
        game.Pass(3);
        game.Press(Key.Escape);
        game.Pass(1);
    }

    /// <summary>Takes the places that the shop has, and fills all but five.</summary>
    private static void TakePlaces(GameDriver game, params string[] offers)
    {
        CloseGifts(game);
        foreach (var key in offers)
        {
            game.Get<OfferSystemController>().Offers.First(offer => offer.Key == key).Buy();
            game.Pass(6);
        }
        var businesses = game.Get<BusinessesController>();
        while (businesses.Count < businesses.Capacity - 5) Own(game, 0, "small_textile");
    }

    private static void Workshop(GameDriver game)
    {
        Earn(game, 6_000);
        game.BuyBusiness("small_textile", "Silk & Thread");
    }

    /// <summary>A studio whose first film was collected.</summary>
    private static Cinema Filmed(GameDriver game)
    {
        Own(game, 0, "film_studio");
        game.Walk("BusinessesToggle", "Test", "New film", "film/one_room_two_cups", "For me", "Start", "Close", "ClickerToggle");
        game.Away(3600);
        var studio = game.Businesses<Cinema>()[0];
        EventManagerWithContextClean.Trigger<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(new(studio, [.. studio.FinishedFilms]));
        Purse.Hold(game, 500_000_00);
        return studio;
    }

    /// <summary>`left`: the dollars that he has in hand afterwards.</summary>
    private static void Own(GameDriver game, int left, params string[] types)
    {
        foreach (var type in types)
        {
            Purse.Hold(game, game.Get<BusinessesController>().GetBusinessDto(type)!.Price);
            game.BuyBusiness(type);
        }
        Purse.Hold(game, left * (BigInteger)100);
        game.Pass(1.5);
    }

    private static void Level(GameDriver game, int level)
    {
        while (game.Get<ClickerController>().Level + 1 < level)
        {
            game.Get<SoftCurrencyController>().Add(5_000_00);
            game.Get<ClickerController>().Upgrade();
        }
        game.Pass(1);
    }

    private static void Earn(GameDriver game, int dollars)
    {
        game.Get<SoftCurrencyController>().Add(dollars * 100);
        game.Pass(1.5);
    }
}
