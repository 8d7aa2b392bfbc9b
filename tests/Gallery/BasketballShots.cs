using App.Core.Businesses;
using App.Core.Currency;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;

namespace Gallery;

/// <summary>The basketball club: its players, sponsors and cups.</summary>
public static class BasketballShots
{
    public static IEnumerable<Shot> All =>
    [
        Shot.Played("club", game => { Live(game); Open(game); }),
        Shot.Played("club-new", game => Open(game)),
        Shot.Played("club-raided", game => { Live(game); Open(game); BusinessShots.Raid(game, -5); game.Pass(1); }),
        Shot.Played("club-market", game =>
        {
            Buy(game, player => player.Rating is < 67 or > 69 and < 77);
            Open(game);
            game.Walk("Tabs/Segment 2", "rating ↑");
            Purse.Hold(game, 48_420_350_75);
        }),
        Shot.Played("club-market-poor", game =>
        {
            Open(game);
            var money = game.Get<SoftCurrencyController>();
            money.Spend(money.Value - 4_500_000_00);
            game.Walk("Tabs/Segment 2");
        }),
        Shot.Played("club-buy", game => { Open(game); game.Walk("Tabs/Segment 2", "Marcus Delaney"); }),
        Shot.Played("club-transfer", game => { Open(game); game.Walk("Tabs/Segment 2", "Marcus Delaney", "Buy/Button"); game.Pass(100); }),
        Shot.Played("club-players", game => { Open(game); game.Walk("players"); }),
        Shot.Played("club-player", game => { Open(game); game.Walk("players", "Nikos Galanis"); }),
        Shot.Played("club-player-stays", game => { Open(game); game.Walk("players", "Iker Solana"); }),
        Shot.Played("club-contracts-none", game => { Open(game); game.Walk("Contracts"); }),
        Shot.Played("club-contracts", game => { Live(game); Open(game); game.Walk("Contracts"); }),
        Shot.Played("club-contracts-raided", game => { Live(game); Open(game); game.Walk("Contracts"); BusinessShots.Raid(game, -5); game.Pass(2); }),
        Shot.Played("club-sponsors", game => { Live(game); Open(game); game.Walk("Contracts", "New contract"); }),
        Shot.Played("club-contract", game =>
        {
            Live(game);
            Open(game);
            game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
            game.Walk("Contracts", "New contract", "Lantern Foods");
        }),
        Shot.Played("club-contract-boosted", game =>
        {
            Live(game);
            Open(game);
            game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
            game.Walk("Contracts", "New contract", "Lantern Foods", "Longer");
        }),
        Shot.Played("club-contract-closed", game => { Open(game); game.Walk("Contracts", "New contract", "Umber Paints"); }),
        Shot.Played("club-cups", game => { Open(game); game.Walk("Tabs/Segment 3"); }),
        Shot.Played("club-cup", game => { Open(game); game.Walk("Tabs/Segment 3", "basketball/tur1"); }),
        Shot.Played("club-cup-easy", game => { Live(game); Open(game); game.Walk("Tabs/Segment 3", "basketball/tur1"); }),
        Shot.Played("club-match", game => { Live(game); Open(game); game.Walk("Tabs/Segment 3", "basketball/tur1", "Start"); game.Pass(1500); }),
        Shot.Played("club-history", game => { Live(game); Open(game); game.Walk("matches"); }),
        Shot.Played("club-history-extremes", game => { Live(game, LongestName); Open(game, LongestName); game.Walk("matches"); }),
        Shot.Played("club-history-none", game => { Open(game); game.Walk("matches"); }),
        Shot.Played("club-trophies", game => { Live(game); Open(game); game.Walk("trophies"); }),
        Shot.Played("club-trophies-none", game => { Open(game); game.Walk("trophies"); }),
        Shot.Played("club-players-many", game => { Live(game); Open(game); game.Walk("players", "rating ↓"); }),
        Shot.Played("club-extremes", game =>
        {
            Live(game, LongestName);
            Open(game, LongestName);
            game.Walk("Tabs/Segment 3", "basketball/tur1", "Start");
            game.Pass(1300);
        }),
        Shot.Played("club-list-new", game => { Club(game, Name); game.Tap("BusinessesToggle"); game.Pass(1); }),
        Shot.Played("club-list", game => { Live(game); game.Tap("BusinessesToggle"); game.Pass(1); }),
    ];

    private const string Name = "River Foxes", LongestName = "Wallowing Mammoth Works!";

    private static BasketballClub Club(GameDriver game, string name)
    {
        if (game.Businesses<BasketballClub>() is [var club, ..]) return club;
        game.Get<SoftCurrencyController>().Add(3_000_000_000_00);
        game.BuyBusiness("basketball_club", name);
        // The banner of a new card passes.
        game.Pass(6);
        return game.Businesses<BasketballClub>()[0];
    }

    /// <summary>Better players, two sponsors, three cups.</summary>
    private static void Live(GameDriver game, string name = Name)
    {
        var club = Buy(game, player => player.Rating is > 65 and < 75, name);
        foreach (var sponsor in club.ContractOffers.Where(sponsor => sponsor.MinRating <= club.Rating && sponsor.Name != "Lantern Foods").TakeLast(2).ToArray())
            EventManagerWithContextClean.Trigger<BasketballClubStartContractSignal, BasketballClubStartContractInfo>(
                new(club, new BasketballClubContract(sponsor, Utils.Timer.TimeMaster.UnixNow - 3000)));
        // Until the last of them brings a medal.
        for (var cup = 0; cup < 3 || cup < 20 && club.Championship.CommonData.NotificationInfo!.Color.Red > 200; cup++)
        {
            EventManagerWithContextClean.Trigger<StartBasketballLeagueSignal, BasketballLeagueInfo>(new(club, club.Championship.Leagues[Math.Min(cup / 2, 1)]));
            while (club.Championship.Data != null) club.Championship.CompleteMatch(Utils.Timer.TimeMaster.UnixNow);
        }
    }

    private static BasketballClub Buy(GameDriver game, Func<BasketballPlayer, bool> wanted, string name = Name)
    {
        var club = Club(game, name);
        foreach (var player in club.Market.Where(wanted).ToArray())
        {
            game.Get<SkipItCurrencyController>().Add(1, SkipItType.Paid);
            EventManagerWithContextClean.Trigger<BasketballClubBuyPlayerSignal, BasketballClubSellPlayerInfo>(new(club, player));
            EventManagerWithContextClean.Trigger<BasketballClubSkipTransferSignal, BasketballClub>(club);
        }
        return club;
    }

    private static void Open(GameDriver game, string name = Name)
    {
        Club(game, name);
        game.Walk("BusinessesToggle");
        BusinessShots.OpenOne(game, name);
    }
}
