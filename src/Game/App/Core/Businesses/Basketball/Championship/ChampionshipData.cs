using System.Numerics;
using Newtonsoft.Json;

namespace App.Core.Businesses;

/// <summary>The cup that a club plays. All of it was drawn at its start; the player learns it match by match.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class ChampionshipData(BasketballLeagueDto league, List<BasketballMatch> matches, int place, BasketballLeagueRewards rewards)
{
    public BasketballLeagueDto League { get; } = league;
    public List<BasketballMatch> Matches { get; } = matches;
    public int CurrentMatch { get; set; }
    /// <summary>The start of the current match.</summary>
    public long StartDate { get; set; }
    public long EndDate { get; set; }
    public int Place { get; } = place;
    public BasketballLeagueRewards Rewards { get; } = rewards;

    public BasketballMatch? Match => CurrentMatch >= 0 && CurrentMatch < Matches.Count ? Matches[CurrentMatch] : null;
}

public enum ChampionshipStage { GroupStage, Quarterfinal, Semifinal, MatchFor3Place, Final }
public enum BasketballMatchStatus { Win, Lose }

[JsonObject(MemberSerialization.Fields)]
public sealed class BasketballMatch
{
    /// <summary>The number of cups that the club had played before.</summary>
    public int LeagueId { get; set; }
    public BasketballClubInfo Enemy { get; set; } = new();
    public ChampionshipStage Stage { get; set; }
    public string League { get; set; } = "";
    public long StartDate { get; set; }
    public long EndDate { get; set; }
    public BasketballMatchStatus Status { get; set; }
    /// <summary>The rating of the player's club, once the match was played.</summary>
    public int PlayerRating { get; set; }
}

[JsonObject(MemberSerialization.Fields)]
public sealed class BasketballLeagueRewards
{
    public int RatingReward { get; set; }
    public BigInteger SoftCurrencyReward { get; set; }
}
