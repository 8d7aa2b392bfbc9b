using System.Numerics;
using App.Core.Businesses;
using App.Core.Currency;
using App.Core.LanguageChange;
using App.Core.SkipIt;
using Common.EventManager;
using Driver;
using Engine;
using Newtonsoft.Json;
using Utils.Timer;
using Xunit;

namespace Game.Tests;

/// <summary>A basketball club: its players, sponsors and cups.</summary>
public class BasketballTests
{
    private const long Hour = 3600, Match = 1200;

    private static GameDriver Rich() => Possessions.Rich(4_000_000_000);

    private static IReadOnlyList<BasketballClub> Clubs(GameDriver game) => game.Businesses<BasketballClub>();

    private static BasketballClub Found(GameDriver game, string name = "River Foxes")
    {
        game.BuyBusiness("basketball_club", name);
        return Clubs(game)[^1];
    }

    private static BasketballPlayer OnMarket(BasketballClub club, string name) => club.Market.Single(player => player.Name == name);
    private static void Buy(BasketballClub club, BasketballPlayer player) =>
        EventManagerWithContextClean.Trigger<BasketballClubBuyPlayerSignal, BasketballClubSellPlayerInfo>(new(club, player));
    private static void Sell(BasketballClub club, BasketballPlayer player) =>
        EventManagerWithContextClean.Trigger<BasketballClubSellPlayerSignal, BasketballClubSellPlayerInfo>(new(club, player));
    private static void Skip(BasketballClub club) => EventManagerWithContextClean.Trigger<BasketballClubSkipTransferSignal, BasketballClub>(club);
    private static void Play(BasketballClub club, int league) =>
        EventManagerWithContextClean.Trigger<StartBasketballLeagueSignal, BasketballLeagueInfo>(new(club, club.Championship.Leagues[league]));

    private static void Sign(BasketballClub club, int id, long seconds = 0)
    {
        var offer = club.ContractOffers.FirstOrDefault(offer => offer.Id == id)
            ?? club.Data.Contracts.First(contract => contract.ContractDto.Id == id).ContractDto;
        var terms = offer.Copy();
        if (seconds > 0) terms.Duration = (int)seconds;
        EventManagerWithContextClean.Trigger<BasketballClubStartContractSignal, BasketballClubStartContractInfo>(
            new(club, new BasketballClubContract(terms, TimeMaster.UnixNow)));
    }

    /// <summary>Makes the club so strong, or so weak, that luck has no part in it; the two easy cups are over.</summary>
    private static void Decide(BasketballClub club, bool wins)
    {
        var cups = club.Championship.CommonData;
        cups.LeaguesCount = Math.Max(2, cups.LeaguesCount);
        cups.EnemyExtraPoints = JsonConvert.DeserializeObject<List<BasketballEnemyExtraPoints>>(
            $$"""[{ "min_rating": 0, "max_rating": 1000, "value": {{(wins ? -5000 : 5000)}} }]""");
    }

    private static void PlayThrough(BasketballClub club, int league)
    {
        Play(club, league);
        while (club.Championship.Data != null) club.Championship.CompleteMatch(TimeMaster.UnixNow);
    }

    [Fact]
    public void A_season_is_played_by_tapping()
    {
        using var game = Rich();
        game.Walk("BusinessesToggle", "Create", "Tiers/Segment 3", "Basketball", "Buy");
        var club = Assert.Single(Clubs(game));
        game.Walk(club.GetDisplayName(), "CloseButton");
        Assert.True(game.Shows("56"));

        // A sponsor for four times as long.
        game.Get<SkipItCurrencyController>().Add(3, SkipItType.Paid);
        game.Walk("Contracts", "New contract", "Fizzle Lemonade", "Longer");
        Assert.True(game.Shows("112h"));
        var sign = game.Find("Sign")!;
        game.Tap(sign);
        game.Tap(sign);
        game.Pass(1);
        Assert.Equal((1, 2_800_000_00), (club.Data.Contracts.Count, (long)club.GetIncome()));
        // Back among those who pay already.
        Assert.False(game.Shows("Cobble Bakery"));
        Assert.True(game.Shows("Fizzle Lemonade") && game.Shows("1/3"));
        game.Press(Key.Escape);
        game.Pass(1);

        // A better player in place of the weakest.
        game.Walk("Tabs/Segment 2", "price ↓", "price ↑", "Luka Marelin", "Buy/Button");
        Assert.True(game.Shows("On his way to your club"));
        game.Walk("Skip");
        Assert.Equal(1, game.Get<SkipItCurrencyController>().Value);
        Assert.False(game.Shows("Luka Marelin"));
        game.Walk("Tabs/Segment 1", "players", "Tiago Amaro", "Sell");
        Assert.False(game.Shows("Tiago Amaro"));
        Assert.Equal((57, 552_200_000_00), (club.Rating, (long)club.GetCapitalization()));
        game.Press(Key.Escape);
        game.Pass(1);

        // The first cup ends in a final.
        game.Walk("Tabs/Segment 3", "basketball/tur1", "Start");
        Assert.True(game.Shows("Group stage"));
        game.Pass(5 * Match + 10);
        Assert.True(game.Shows("Final"));
        game.Walk("Skip");
        Assert.Equal(58, club.Rating);
        Assert.InRange(club.Championship.CommonData.TrophyData!.Count(), 1, 1);
        game.Walk("Tabs/Segment 1");
        Assert.Contains(game.Texts, text => text.StartsWith("City League: place", StringComparison.Ordinal));
        game.Walk("matches");
        Assert.Equal(6, game.Shown.Count(node => node.Name == "Match"));
        Assert.True(game.Shows($"{club.GetDisplayName()} (57)"));
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("trophies");
        Assert.Contains(game.Texts, text => text.EndsWith("of 12 medals", StringComparison.Ordinal));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(50, "basketball/tur1", ChampionshipStage.Final, 0.5)] // 56 against 56
    [InlineData(50, "basketball/tur1", ChampionshipStage.GroupStage, 0.6457)] // six points more
    [InlineData(61, "basketball/tur1", ChampionshipStage.Final, 0.2497)] // eleven behind: one of four
    [InlineData(50, "nowhere", ChampionshipStage.GroupStage, 0.5)]
    public void Ratings_and_luck_decide_a_match(int behind, string league, ChampionshipStage stage, double chance)
    {
        using var game = Rich();
        var club = Found(game);
        var rival = new BasketballClubInfo { PlayersRating = 56 + behind - 50 };
        Assert.Equal(chance, club.Championship.GetWinChance(rival, league, stage), 3);
        // Giants have it harder.
        club.Data.ClubInfo.ChampionshipRating = 50;
        rival.PlayersRating += 50;
        Assert.True(club.Championship.GetWinChance(rival, league, stage) < chance - 0.1);
    }

    [Fact]
    public void The_first_two_cups_go_well_then_strength_decides()
    {
        using var game = Rich();
        var club = Found(game);
        var cups = club.Championship;
        for (var i = 0; i < 40; i++)
        {
            cups.CommonData.LeaguesCount = i % 2;
            Play(club, 0);
            var cup = cups.Data!;
            Assert.Equal(6, cup.Matches.Count);
            Assert.InRange(cup.Place, 1, 2 + i % 2);
            Assert.Equal(cup.League.GetPrize(cup.Place), cup.Rewards.SoftCurrencyReward);
            Assert.All(cup.Matches, match => Assert.InRange(match.Enemy.PlayersRating, 50, 59));
            Assert.Equal(6, cup.Matches.Select(match => match.Enemy.Name).Append(club.GetDisplayName()).Distinct().Count() - 1);
            while (cups.Data != null) cups.CompleteMatch(TimeMaster.UnixNow);
            club.Data.ClubInfo.ChampionshipRating = 0;
        }

        Decide(club, wins: true);
        Play(club, 0);
        Assert.Equal((6, 1, 600_000_00), (cups.Data!.Matches.Count, cups.Data.Place, (long)cups.Data.Rewards.SoftCurrencyReward));
        while (cups.Data != null) cups.CompleteMatch(TimeMaster.UnixNow);
        Decide(club, wins: false);
        Play(club, 0);
        Assert.Equal((3, 30_000_00), (cups.Data!.Matches.Count, (long)cups.Data.Rewards.SoftCurrencyReward));
        Assert.InRange(cups.Data.Place, 9, 16);
    }

    /// <summary>The club has 56 and ten points from cups.</summary>
    [Theory]
    [InlineData(66, 1, true, 1, 67)] // among equals
    [InlineData(66, 0, true, 3, 66)] // too easy
    [InlineData(66, 1, false, 2, 66)]
    [InlineData(66, 1, false, 3, 65)] // three cups in a row
    [InlineData(71, 0, false, 1, 70)] // more than ten points too good for it
    [InlineData(66, 0, false, 4, 65)] // six points: the third cup, and not yet the fifth
    [InlineData(68, 0, false, 5, 66)] // the third and the fifth
    public void A_cup_moves_the_rating(int rating, int league, bool wins, int times, int expected)
    {
        using var game = Rich();
        var club = Found(game);
        club.Data.ClubInfo.ChampionshipRating = rating - 56;
        Decide(club, wins);
        for (var i = 0; i < times; i++)
        {
            // Lost matches are another matter.
            club.Data.MatchesLoseStreak = 0;
            PlayThrough(club, league);
        }
        Assert.Equal(expected, club.Rating);
    }

    /// <summary>Also when it was won while the game was closed.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_top_cup_is_celebrated_once_wherever_the_player_is(bool isPlaying)
    {
        using var game = Rich();
        var club = Found(game);
        club.Data.ClubInfo.ChampionshipRating = 40;
        Decide(club, wins: true);
        game.Pass(60);
        foreach (var isFirst in new[] { true, false })
        {
            Play(Clubs(game)[0], 3);
            if (isPlaying) while (club.Championship.Data != null) club.Championship.CompleteMatch(TimeMaster.UnixNow);
            else
            {
                game.Restart(7 * Match);
                game.Play();
            }
            Assert.Equal(isFirst, game.Until(() => game.Shows("Place 1 · $ 40 000 000,00"), 3));
            game.Pass(30);
        }
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Ten_lost_matches_bring_a_point_for_comfort_and_a_giant_must_play()
    {
        using var game = Rich();
        var club = Found(game);
        Decide(club, wins: false);
        club.Data.MatchesLoseStreak = 8;
        Play(club, 0);
        club.Championship.CompleteMatch(TimeMaster.UnixNow);
        Assert.Equal(56, club.Rating);
        club.Championship.CompleteMatch(TimeMaster.UnixNow);
        Assert.Equal((57, 0), (club.Rating, club.Data.MatchesLoseStreak));
        club.Championship.CompleteMatch(TimeMaster.UnixNow);

        for (var i = 0; i < 40; i++) PlayThrough(club, 0);
        Assert.Equal(100, club.Data.History.Count);

        club.Data.ClubInfo.ChampionshipRating = 46;
        club.Championship.CommonData.LastMatchDate = TimeMaster.UnixNow - 3 * 24 * Hour + 20;
        game.Pass(10);
        Assert.Equal(102, club.Rating);
        game.Pass(20);
        Assert.Equal(99, club.Rating);
    }

    [Theory]
    [InlineData(71, 70, 71, 72, 72)]
    [InlineData(70, 70, 71)] // half to the even side
    [InlineData(72, 71, 72)]
    public void The_club_is_as_good_as_its_players_on_average(int expected, params int[] ratings)
    {
        var players =
            ratings.Select((rating, id) => $$"""{ "id": {{id}}, "name": "A", "country": "spain", "rating": {{rating}}, "can_sold": true, "price": 0.29 }""");
        using var content = new ChangedContent(("BasketballClubDto.json", $$"""{ "start_rating": 1, "start_players": [{{string.Join(",", players)}}] }"""));
        using var game = new GameDriver(content: content.Folder);
        game.Play();
        game.Get<SoftCurrencyController>().Add(1_000_000_000_00);
        var club = Found(game);
        Assert.Equal((expected, 29), (club.Rating, club.Data.Players[0].Price));
        foreach (var player in club.Data.Players.ToArray()) Sell(club, player);
        Assert.Equal(0, club.Rating);
    }

    [Fact]
    public void A_player_costs_what_he_brings_and_comes_once()
    {
        using var game = Rich();
        var club = Found(game);
        Assert.All(club.Market.Concat(club.Data.Players), player => Assert.True(player is { Face: not null, Flag: not null }, player.Name));
        var (before, star, other) = (game.Money(), OnMarket(club, "Luka Marelin"), OnMarket(club, "Enzo Darcourt"));
        Buy(club, star);
        // A second one in the same frame.
        Buy(club, other);
        Buy(club, star);
        Assert.Equal((3_800_000_00, 5), (before - game.Money(), club.Data.Players.Count));
        Assert.DoesNotContain(star, club.Market);
        Assert.Contains(other, club.Market);
        game.Pass(478);
        Assert.Equal(5, club.Data.Players.Count);
        game.Pass(3);
        Assert.Equal((6, 57), (club.Data.Players.Count, club.Rating));

        Sell(club, star);
        Sell(club, star);
        Sell(club, club.Data.Players.First(player => !player.CanSold));
        Assert.Equal((before, 550_000_000_00, 5), (game.Money(), club.GetCapitalization(), club.Data.Players.Count));
        Assert.Contains(star, club.Market);
    }

    [Fact]
    public void The_market_stays_sorted_until_the_player_comes_to_it_anew()
    {
        using var game = Rich();
        var club = Found(game);
        game.Walk("BusinessesToggle", "River Foxes", "Tabs/Segment 2");
        var asTheyCome = First();
        game.Walk("price ↓");
        var dearest = First();
        Assert.Equal(club.Market.Max(player => player.Price), dearest.Price);
        game.Walk(dearest.Name, "Close");
        Assert.Equal(dearest, First());
        game.Walk("Tabs/Segment 1", "Tabs/Segment 2");
        Assert.Equal(asTheyCome, First());

        BasketballPlayer First() => game.Shown.Select(node => node.Get<BasketballPlayerPanel>()).OfType<BasketballPlayerPanel>()
            .MinBy(panel => (-panel.Node.ToWorld(default).Y, panel.Node.ToWorld(default).X))!.Player;
    }

    [Fact]
    public void Two_clubs_share_a_market_and_nothing_else()
    {
        using var game = Rich();
        var (foxes, owls) = (Found(game, "River Foxes"), Found(game, "Northern Owls"));
        var star = OnMarket(foxes, "Ren Hayakawa");
        Buy(foxes, star);
        Buy(owls, star);
        Sign(owls, 1);
        Play(owls, 0);
        Assert.Equal((null, 0, null), (owls.Data.TransferInfo, foxes.Data.Contracts.Count, foxes.Championship.Data));
        game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
        Skip(foxes);
        Assert.Equal((6, 5), (foxes.Data.Players.Count, owls.Data.Players.Count));

        game.Walk("BusinessesToggle", "River Foxes", "CloseButton", "Tabs/Segment 3");
        Assert.False(game.Shows("Group stage"));
        game.Press(Key.Escape);
        game.Pass(1);
        game.Walk("Northern Owls");
        // It opens with the club again.
        Assert.True(game.Shows("$ 2 500 000,00"));
        game.Walk("Tabs/Segment 3");
        Assert.True(game.Shows("Group stage"));

        // Both began with him: who sells him can have him back, the other has him still.
        var captain = owls.Data.Players.First(player => player.CanSold);
        Sell(owls, captain);
        Buy(foxes, captain);
        Assert.Null(foxes.Data.TransferInfo);
        Assert.DoesNotContain(foxes.Market, player => player.Id == captain.Id);
        Assert.Contains(captain, owls.Market);

        // The players of a sold club can be bought.
        EventManagerWithContextClean.Trigger<CloseBusinessSignal, CloseBusinessInfo>(new CloseBusinessInfo(50, foxes, false));
        Assert.Contains(star, owls.Market);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_double_click_ends_one_match()
    {
        using var game = Rich();
        var club = Found(game);
        Play(club, 0);
        game.Get<SkipItCurrencyController>().Add(3, SkipItType.Paid);
        game.Walk("BusinessesToggle", club.GetDisplayName(), "CloseButton", "Tabs/Segment 3");
        var skip = game.Find("Skip")!;
        foreach (var left in new[] { 2, 1 })
        {
            game.Tap(skip);
            game.Tap(skip);
            Assert.Equal((left, 3 - left), ((int)game.Get<SkipItCurrencyController>().Value, club.Data.History.Count));
            game.Pass(1);
        }
    }

    [Fact]
    public void A_break_that_ends_late_brings_nothing_twice()
    {
        using var game = Rich();
        var club = Found(game);
        Buy(club, OnMarket(club, "Luka Marelin"));
        Play(club, 0);
        game.Pass(475);
        Skip(club);
        // He arrives by himself meanwhile.
        game.Pass(11);
        Assert.Equal(6, club.Data.Players.Count);

        game.Pass(Match - 475 - 11 - 5);
        EventManagerWithContextClean.Trigger<SkipBasketballMatchSignal, BasketballClub>(club);
        game.Pass(11);
        Assert.Equal((1, 1), (club.Championship.Data!.CurrentMatch, club.Data.History.Count));
    }

    /// <summary>Minimised, closed, or with a computer that slept.</summary>
    [Theory]
    [InlineData("Away")]
    [InlineData("Restart")]
    [InlineData("Sleep")]
    public void A_cup_is_played_on_while_nobody_looks(string way)
    {
        using var game = Rich();
        Play(Found(game), 0);
        if (way == "Away") game.Away(2 * Match + 100);
        else if (way == "Sleep") game.Frame(2 * Match + 100);
        else
        {
            game.Restart(2 * Match + 100);
            game.Play();
        }
        game.Pass(2);
        var cup = Clubs(game)[0].Championship.Data!;
        // In the background a cup waits with its next match; closed, it goes on.
        var (matches, late) = way == "Restart" ? (2, 100) : (1, 0);
        Assert.Equal(matches, cup.CurrentMatch);
        Assert.InRange(cup.EndDate - TimeMaster.UnixNow, Match - late - 30, Match - late);
    }

    [Fact]
    public void A_damaged_record_stops_no_club_and_takes_no_money()
    {
        using var game = Rich();
        var club = Found(game);
        Play(club, 0);
        (club.Data.ClubInfo.ChampionshipRating, club.Data.ClubInfo.PlayersRating) = (int.MaxValue, int.MaxValue);
        club.Championship.Data!.Rewards.SoftCurrencyReward = -5_000_000_000_00;
        var money = game.Money();
        game.Restart(3 * Hour);
        game.Play();
        Assert.InRange(Assert.Single(Clubs(game)).Rating, 56, 1100);
        Assert.True(game.Money() >= money);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_longer_contract_is_for_the_one_that_was_paid_for()
    {
        using var game = Rich();
        var club = Found(game);
        game.Walk("BusinessesToggle", "River Foxes", "CloseButton", "Contracts", "New contract", "Cobble Bakery");
        game.Tap("Longer");
        EventManagerWithContextClean.Trigger<ChooseBasketballContractSignal, ChooseBasketballContractInfo>(
            new(club, club.ContractOffers.First(offer => offer.Id == 2)));
        game.Pass(12);
        Assert.True(game.Shows("Fizzle Lemonade"));
        Assert.True(game.Shows("$ 78 400 000,00"));

        // It is for this signature alone.
        game.Get<SkipItCurrencyController>().Add(2, SkipItType.Paid);
        game.Walk("Longer");
        Assert.True(game.Shows("$ 313 600 000,00"));
        game.Walk("Close", "Fizzle Lemonade");
        Assert.True(game.Shows("$ 78 400 000,00"));
        game.Walk("Longer", "Sign");
        Assert.Equal(4 * 28 * Hour, Assert.Single(club.Data.Contracts).ContractDto.Duration);

        foreach (var id in new[] { 1, 1, 2, 4, 3 }) Sign(club, id);
        // Lantern Foods want a better club.
        Assert.Equal([2, 1, 3], club.Data.Contracts.Select(contract => contract.ContractDto.Id));
        Decide(club, wins: true);
        for (var i = 0; i < 4; i++) PlayThrough(club, 0);
        Sign(club, 4);
        Assert.Equal(3, club.Data.Contracts.Count);
    }

    [Fact]
    public void Nobody_pays_for_a_contract_that_cannot_be_signed()
    {
        using var game = Rich();
        Found(game);
        game.Walk("BusinessesToggle", "River Foxes", "CloseButton", "Contracts", "New contract", "Cobble Bakery");
        Assert.NotNull(game.Find("Longer"));
        game.Raid(game.Get<BusinessesController>(), 0, 100);
        game.Pass(2);
        Assert.Null(game.Find("Longer"));
    }

    [Theory]
    [InlineData(1, 24, -1, 1)] // hours: the contract ends after one
    [InlineData(24, 0.5, 0, 2.5)] // the boost ends after half an hour
    [InlineData(24, -1, 0, 2)] // it was over before
    [InlineData(1, 0.5, 0, 1.5)]
    [InlineData(-1, 24, 0, 0)]
    public void Two_hours_away_pay_for_what_ran(double contract, double boost, int hasBoost, double hoursPaid)
    {
        using var game = Rich();
        var club = Found(game);
        Sign(club, 1, Hour);
        var last = club.Data.Contracts[0].EndDate - (long)(contract * Hour);
        if (hasBoost == 0) club.Data.Boosts.Add(new BusinessBoost { EndDate = last + (long)(boost * Hour), Percent = 100 });
        Assert.Equal(new BigInteger(hoursPaid * 2_500_000_00), club.GetOfflineIncome(last + 2 * Hour, last));
    }

    [Fact]
    public void What_ended_in_the_night_ended_at_its_own_moment()
    {
        using var game = Rich();
        var club = Found(game);
        Sign(club, 1, 2 * Hour);
        Sign(club, 2, 5 * Hour);
        Buy(club, OnMarket(club, "Luka Marelin"));
        Play(club, 0);
        game.Away(0);
        var (before, prize) = (game.Money(), club.Championship.Data!.Rewards.SoftCurrencyReward);
        var drawn = club.Championship.Data.Matches.Select(match => (match.Enemy.Name, match.Status)).ToArray();

        game.Restart(2 * Match + 100);
        game.Play();
        club = Assert.Single(Clubs(game));
        Assert.Equal((2, 2, 6), (club.Championship.Data!.CurrentMatch, club.Data.History.Count, club.Data.Players.Count));
        Assert.Equal(drawn, club.Championship.Data.Matches.Select(match => (match.Enemy.Name, match.Status)));
        Assert.InRange(club.Championship.Data.EndDate - TimeMaster.UnixNow, Match - 130, Match - 100);

        game.Restart(10 * Hour);
        game.Play();
        club = Assert.Single(Clubs(game));
        Assert.Equal((null, 6, 1), (club.Championship.Data, club.Data.History.Count, club.Championship.CommonData.LeaguesCount));
        Assert.Empty(club.Data.Contracts);
        // The sponsors paid for two and five hours, and the cup once.
        BigInteger expected = 2 * 2_500_000_00 + 5L * 2_800_000_00 + prize;
        Assert.InRange(game.Money() - before, expected - 10_000_00, expected + 10_000_00);
        Assert.Equal(expected / 100_000_00, club.GetTotalIncome() / 100_000_00);
        Assert.Equal(0, game.Get<BusinessesController>().GetIncomePerHour());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Another_language_in_the_middle_of_all_changes_only_the_words()
    {
        using var game = Rich();
        var club = Found(game);
        Sign(club, 1);
        Buy(club, OnMarket(club, "Luka Marelin"));
        PlayThrough(club, 0);
        var money = game.Money();
        game.Walk("BusinessesToggle", "River Foxes", "CloseButton");
        Assert.Contains(game.Texts, text => text.StartsWith("City League: place", StringComparison.Ordinal));

        _ = game.Get<LanguageChangeController>().TryChangeLanguage("Spanish");
        Assert.True(game.Until(() => game.Find("ClickerToggle") is { } tab && game.IsReachable(tab) && Clubs(game)[0] != club));
        game.Walk("BusinessesToggle", "River Foxes");
        Assert.Contains(game.Texts, text => text.StartsWith("Liga de la Ciudad: puesto", StringComparison.Ordinal));
        club = Assert.Single(Clubs(game));
        Assert.Equal((1, 5, 6), (club.Data.Contracts.Count, club.Data.Players.Count, club.Data.History.Count));
        Assert.InRange(game.Money() - money, 0, 60_000_00);
        Assert.DoesNotContain(club.Market, player => player.Name == "Luka Marelin");
        game.Pass(480);
        Assert.Equal(6, club.Data.Players.Count);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_raid_stops_the_time_of_the_contracts_also_while_nobody_looks()
    {
        using var game = Rich();
        var club = Found(game);
        Sign(club, 1, 2 * Hour);
        Sign(club, 2, Hour / 2);
        var (businesses, now) = (game.Get<BusinessesController>(), TimeMaster.UnixNow);
        var end = club.Data.Contracts[0].EndDate;
        game.Raid(businesses, Hour, 100);
        game.Away(0);
        var before = game.Money();
        game.Away(10 * Hour);
        game.Pass(20);
        // One was over before the raid took hold, the other had an hour left.
        var contract = Assert.Single(club.Data.Contracts);
        Assert.True(contract.IsFrozen);
        Assert.Equal(end - now - Hour, contract.SecondsLeft(TimeMaster.UnixNow));
        Assert.InRange(game.Money() - before, 3_900_000_00 - 10_000_00, 3_900_000_00 + 10_000_00);
        Sign(club, 3);
        Assert.Single(club.Data.Contracts);

        businesses.RaidLock.Unlock();
        game.Pass(3);
        Assert.InRange(contract.EndDate - TimeMaster.UnixNow, end - now - Hour - 5, end - now - Hour);
        game.Pass(Hour + 5);
        Assert.Empty(club.Data.Contracts);
    }

    [Fact]
    public void A_contract_goes_on_the_moment_the_fine_is_paid()
    {
        using var game = Rich();
        var club = Found(game);
        Sign(club, 1, 2 * Hour);
        game.Raid(game.Get<BusinessesController>(), 0, 100);
        game.Pass(5);
        game.Away(10 * Hour);
        var (contract, before) = (Assert.Single(club.Data.Contracts), game.Money());
        game.Get<BusinessesController>().RaidLock.Unlock();
        game.Away(Hour);
        // The hour is paid for, and gone from the contract.
        Assert.InRange(contract.SecondsLeft(TimeMaster.UnixNow), Hour - 10, Hour);
        Assert.InRange(game.Money() - before, 2_500_000_00, 3_000_000_00);
    }

    [Fact]
    public void It_is_saved_under_the_names_of_earlier_games()
    {
        using var game = Rich();
        var club = Found(game);
        Sign(club, 1);
        Buy(club, OnMarket(club, "Luka Marelin"));
        PlayThrough(club, 0);
        Play(club, 0);
        game.Away(1);
        var saved = game.Saved("BusinessesData")!["m_Businesses"]![0]!;
        Assert.Equal("River Foxes", saved["m_ClubInfo"]!["Name"]);
        Assert.Equal(3_800_000_00, saved["m_TransferInfo"]!["m_Player"]!["m_Price"]);
        Assert.Equal(24 * Hour, saved["m_Contracts"]![0]!["m_ContractDto"]!["duration"]);
        Assert.Equal("basketball/tur1", saved["m_ChampionshipData"]!["m_League"]!["name"]);
        Assert.Equal(1, saved["m_ChampionshipData"]!["m_Matches"]![0]!["m_LeagueId"]);
        Assert.Equal(10, saved["m_CommonChampionshipsData"]!["m_ScalingFactor"]);
        Assert.Equal(2, saved["m_CommonChampionshipsData"]!["m_PlayerExtraPoints"]!["basketball/tur4"]!["match_for_3_place"]);
        Assert.NotNull(saved["m_CommonChampionshipsData"]!["m_TrophyData"]!["m_LeaguesTrophies"]!["basketball/tur1"]!["m_GoldTrophyCount"]);
    }
}
