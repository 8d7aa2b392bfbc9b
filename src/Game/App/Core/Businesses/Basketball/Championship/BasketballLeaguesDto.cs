using System.Numerics;
using Common.Serialization.Json;
using Newtonsoft.Json;

namespace App.Core.Businesses;

public sealed class BasketballLeaguesDto
{
    /// <summary>The time from one match to the next, in seconds.</summary>
    [JsonProperty("match_duration")] public int MatchDuration { get; private set; }
    [JsonProperty("leagues")] public List<BasketballLeagueDto> Leagues { get; private set; } = [];
}

/// <summary>A cup that can be played again and again. Saved games know it by its name, which is the key of its text.</summary>
public sealed class BasketballLeagueDto
{
    [JsonProperty("1_place_prize"), JsonConverter(typeof(DollarsConverter))] public BigInteger Place1Prize { get; private set; }
    [JsonProperty("2_place_prize"), JsonConverter(typeof(DollarsConverter))] public BigInteger Place2Prize { get; private set; }
    [JsonProperty("3_place_prize"), JsonConverter(typeof(DollarsConverter))] public BigInteger Place3Prize { get; private set; }
    [JsonProperty("4_place_prize"), JsonConverter(typeof(DollarsConverter))] public BigInteger Place4Prize { get; private set; }
    [JsonProperty("5_8_place_prize"), JsonConverter(typeof(DollarsConverter))] public BigInteger Place5Prize { get; private set; }
    [JsonProperty("9_16_place_prize"), JsonConverter(typeof(DollarsConverter))] public BigInteger Place9Prize { get; private set; }

    [JsonProperty("icon")] public string Icon { get; private set; } = "";
    [JsonProperty("name")] public string Name { get; private set; } = "";
    [JsonProperty("min_rating")] public int MinRating { get; private set; }
    /// <summary>The first rating that is too high for it.</summary>
    [JsonProperty("max_rating")] public int MaxRating { get; private set; }
    /// <summary>The number of cups outside the first three places that cost a point of the rating.</summary>
    [JsonProperty("lose_streak")] public int LoseStreak { get; private set; }

    [JsonProperty("prize_fund"), JsonConverter(typeof(DollarsConverter))] public BigInteger PrizeFund { get; private set; }
    [JsonIgnore] public Sprite? Cup => AssetCatalog.Picture(Icon);

    public bool IsFor(int rating) => rating >= MinRating && rating < MaxRating;

    /// <summary>The prize in cents.</summary>
    public BigInteger GetPrize(int place) => place switch
    {
        1 => Place1Prize,
        2 => Place2Prize,
        3 => Place3Prize,
        4 => Place4Prize,
        >= 5 and <= 8 => Place5Prize,
        _ => Place9Prize,
    };
}

/// <summary>The names of the rivals.</summary>
public sealed class BasketballClubsDto { [JsonProperty("clubs")] public string[] Clubs { get; private set; } = []; }

/// <summary>The balance that decides a match besides the ratings.</summary>
public sealed class BasketballExtraPointsDto
{
    /// <summary>The part of luck: the larger, the more of it.</summary>
    [JsonProperty("scaling_factor")] public double ScalingFactor { get; private set; }
    /// <summary>The points of the player's club, by the name of the league.</summary>
    [JsonProperty("player_extra_points")] public BasketballPlayerExtraPointsDictionary PlayerExtraPoints { get; private set; } = [];
    [JsonProperty("enemy_extra_points")] public List<BasketballEnemyExtraPoints> EnemyExtraPoints { get; private set; } = [];
}

public sealed class BasketballPlayerExtraPoints
{
    [JsonProperty("group_stage")] public int GroupStage { get; private set; }
    [JsonProperty("quarterfinal")] public int Quarterfinal { get; private set; }
    [JsonProperty("semifinal")] public int Semifinal { get; private set; }
    [JsonProperty("match_for_3_place")] public int MatchFor3Place { get; private set; }
    [JsonProperty("final")] public int Final { get; private set; }

    public int At(ChampionshipStage stage) => stage switch
    {
        ChampionshipStage.GroupStage => GroupStage,
        ChampionshipStage.Quarterfinal => Quarterfinal,
        ChampionshipStage.Semifinal => Semifinal,
        ChampionshipStage.MatchFor3Place => MatchFor3Place,
        _ => Final,
    };
}

/// <summary>The points of every rival of a club with such a rating, both ends included.</summary>
public sealed class BasketballEnemyExtraPoints
{
    [JsonProperty("min_rating")] public int MinRating { get; private set; }
    [JsonProperty("max_rating")] public int MaxRating { get; private set; }
    [JsonProperty("value")] public int Value { get; private set; }
}
