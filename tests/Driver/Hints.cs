using System.Numerics;
using App.Core.Businesses;
using App.Core.Clicker.Controller;
using App.Core.Currency;
using App.Core.Items;
using App.Core.Tutorial;
using App.Core.Windows;
using Common.EventManager;
using Engine;

namespace Driver;

/// <summary>A hint of the first hour: the least level it needs, what else brings it, and what the player taps to follow it.</summary>
public sealed record Hint(string Key, int Level, Action<GameDriver> Way, params string[] Taps)
{
    private const int Pocket = 120_00;

    public int Tickets { get; init; } = 12;

    /// <summary>Plays until the hint comes, if no other one is open.</summary>
    public void Bring(GameDriver game)
    {
        if (Level > 1)
        {
            game.Reach(Level);
            Purse.Hold(game, Pocket, Tickets);
        }
        Way(game);
    }
}

/// <summary>
/// All hints in the order of the hour. Each way leads from a new game to its hint, and as well from where the one before has ended:
/// it buys only what is missing.
/// </summary>
public static class Hints
{
    private static readonly string[] s_bubble = ["Bubble"], s_mixed = ["small_textile", "small_catering", "car_hire", "textile", "mine"];

    public static IReadOnlyList<Hint> All { get; } =
    [
        new("coin", 1, _ => { }, [.. Enumerable.Repeat("Tap", 40)]),
        new("level", 1, game => { while (game.Money() < 31_50) game.Tap("Tap"); }, "Upgrade"),
        new("quests", 2, _ => { }, "QuestsButton", "Close") { Tickets = 0 },
        new("tickets", 5, _ => { }, "Tickets", "Buy 10") { Tickets = 0 },
        new("save", 5, _ => { }, s_bubble),
        new("business", 5, game => game.Earn(1_000), "BusinessesToggle", "Create", "Textile", "small_textile", "Buy"),
        new("upgrade", 5, OpenWorkshop, "BusinessesToggle", "Panels/BusinessCard/Button", "Price button/Upgrade"),
        new("second", 5, OpenWorkshop, s_bubble),
        new("share", 5, game => game.Own(3_420, "small_textile", "small_catering"), s_bubble),
        new("raid", 5, game => game.Reach(8), s_bubble),
        new("garage", 5, game => game.Own(5_000, "car_hire"), s_bubble),
        new("factory", 5, game => game.Own(10_000, "small_textile", "small_catering", "car_hire"), s_bubble),
        new("drive", 5, game => game.Get<TransportController>().CollectItem("cars", "sprout"), s_bubble),
        new("restaurant", 5, game => game.Earn(40_000), s_bubble),
        new("studio", 5, game => game.Earn(120_000), s_bubble),
        new("open_studio", 5, game => game.Earn(400_000), s_bubble),
        new("quay", 5, game => game.Own(50_000, "shipping_line"), s_bubble),
        new("jewels", 5, game => game.Own(50_000, "jewelry_house"), s_bubble),
        new("places", 5, game => FillPlaces(game, 10_000, s_mixed), s_bubble),
        new("boosts", 21, game => { game.CloseGifts(); game.Own(10_000, [.. Enumerable.Repeat("small_textile", 5)]); }, s_bubble),
        new("more_places", 21, game => { TakePlaces(game, "offer_three_b"); FillPlaces(game, 10_000, s_mixed); }, s_bubble),
        new("mine", 21, game => { game.CloseGifts(); MakeRoom(game); game.Earn(10_000); }, s_bubble),
        new("prizes", 21, game => { game.CloseGifts(); game.Own(10_000, [.. Enumerable.Repeat("big_catering", 5)]); }, s_bubble),
        new("more_raids", 21, game =>
        {
            game.CloseGifts();
            game.Walk("ClickerToggle", "Raids");
            game.CloseGifts();
            while (game.Get<LawsuitCurrencyController>().Spend(1)) { }
            game.Pass(1.5);
        }, s_bubble),
        new("room", 27, game =>
        {
            TakePlaces(game, "offer_three_b", "increase_by_10");
            FillPlaces(game, 10_000, [.. Enumerable.Repeat("small_textile", 5)]);
            game.Earn(120_000);
        }, s_bubble),
        new("film", 5, game => game.Own(0, "film_studio"), s_bubble),
        new("crew", 5, game => game.OwnStudioWithFilm(), s_bubble),
        new("night", 5, game => { game.OwnStudioWithFilm(); game.Earn(1_000_000); }, s_bubble),
        new("bank", 5, game => { game.OwnStudioWithFilm(); game.Earn(12_000_000); }, s_bubble),
        new("door", 5, game =>
        {
            var studio = game.OwnStudioWithFilm();
            studio.Data.HrEmployees.Add(studio.People.Create<ExpertActor>(38_000, 59));
        }, s_bubble),
        new("seized", 20, game =>
        {
            game.CloseGifts();
            game.Own(10_000, "small_textile");
            game.Raid(game.Get<BusinessesController>(), 0, 1_000_00);
            game.Pass(1.5);
        }, s_bubble),
        new("wages", 5, game =>
        {
            game.Own(0, "film_studio");
            game.Businesses<Cinema>()[0].StartFilm();
            game.Get<SoftCurrencyController>().Add(-game.Money() - 1_000_000_00);
            game.Pass(1.5);
        }, s_bubble),
        new("payday", 5, game =>
        {
            game.OwnStudioWithFilm().StartFilm(2);
            game.Away(12 * 3600);
            game.CloseGifts();
            Purse.Hold(game, 1_000_000_00);
            game.Pass(1.5);
        }, s_bubble),
        new("club", 5, game => game.Earn(60_000_000), s_bubble),
        new("market", 5, game => game.Own(50_000_000, "city_bank"), s_bubble),
    ];

    public static Hint Of(string key) => All.Single(hint => hint.Key == key);

    /// <summary>A player who has seen all other hints starts the game.</summary>
    public static void LeaveOpen(this GameDriver game, params string[] keys)
    {
        foreach (var (key, step) in game.Get<TutorialData>().Steps)
            if (!keys.Contains(key)) step.Complete();
        game.Restart();
        game.Play();
    }

    // ---- what a player does in the first hour

    public static void Earn(this GameDriver game, int dollars)
    {
        game.Get<SoftCurrencyController>().Add(100 * (BigInteger)dollars);
        game.Pass(1.5);
    }

    public static void Reach(this GameDriver game, int level)
    {
        while (game.Get<ClickerController>().Level + 1 < level)
        {
            game.Get<SoftCurrencyController>().Add(5_000_00);
            game.Get<ClickerController>().Upgrade();
        }
        game.Pass(1);
    }

    /// <summary>Buys what he lacks of these businesses. `left`: the dollars that he has in hand afterwards.</summary>
    public static void Own(this GameDriver game, int left, params string[] types)
    {
        for (var i = 0; i < types.Length; i++)
            if (game.Businesses<IBusiness>().Count(one => one.GetData().GetCompanyType() == types[i]) < types.Take(i + 1).Count(type => type == types[i]))
                Buy(game, types[i]);
        Purse.Hold(game, 100 * (BigInteger)left);
        game.Pass(1.5);
    }

    /// <summary>Closes what comes with some levels.</summary>
    public static void CloseGifts(this GameDriver game)
    {
        do
        {
            game.Pass(3);
            game.Press(Key.Escape);
            game.Pass(1);
        }
        while (game.Get<IWindowsManager>().Peek().TopWindowKey is { Length: > 0 });
    }

    /// <summary>A studio whose first film was collected, and money for more people.</summary>
    public static Cinema OwnStudioWithFilm(this GameDriver game)
    {
        game.Own(0, "film_studio");
        var studio = game.Businesses<Cinema>()[0];
        if (studio.GetTotalIncome().Sign <= 0)
        {
            studio.StartFilm();
            game.Away(3600);
            EventManagerWithContextClean.Trigger<CompleteCinemaProjectsSignal, CinemaCompleteProjectInfo>(new(studio, [.. studio.FinishedFilms]));
            game.CloseGifts();
        }
        studio.Data.HrEmployees.Clear();
        Purse.Hold(game, 500_000_00);
        return studio;
    }

    private static void Buy(GameDriver game, string type)
    {
        Purse.Hold(game, game.Get<BusinessesController>().GetBusinessDto(type)!.Price);
        game.BuyBusiness(type);
    }

    private static void OpenWorkshop(GameDriver game)
    {
        game.Earn(6_000);
        if (game.Get<BusinessesController>().Count == 0) game.BuyBusiness("small_textile", "Silk & Thread");
    }

    private static void MakeRoom(GameDriver game)
    {
        var businesses = game.Get<BusinessesController>();
        game.Get<BusinessesData>().AddedCapacity += Math.Max(0, businesses.Count + 1 - businesses.Capacity);
    }

    /// <summary>Takes the places that the shop has, and fills all but five.</summary>
    private static void TakePlaces(GameDriver game, params string[] offers)
    {
        game.CloseGifts();
        foreach (var offer in offers.Select(game.Offer).Where(offer => !offer.IsBought))
        {
            offer.Buy();
            game.Pass(6);
        }
        var businesses = game.Get<BusinessesController>();
        while (businesses.Count < businesses.Capacity - 5) Buy(game, "small_textile");
        game.Pass(1.5);
    }

    private static void FillPlaces(GameDriver game, int left, string[] types)
    {
        foreach (var type in types)
            if (!game.Get<BusinessesController>().IsMaxCount) Buy(game, type);
        game.Own(left);
    }
}
