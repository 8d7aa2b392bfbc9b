using System.Numerics;
using SkiaSharp;
using Utils.Timer;

namespace App.Core.Businesses;

/// <summary>The cups of one club. All matches are drawn when a cup starts, and revealed one after another.</summary>
public sealed class BasketballChampionshipController
{
    private const int LowestRivalRating = 50, TopPlaces = 3, RatingOfGiants = 100;
    /// <summary>The longest rest of a giant that costs nothing.</summary>
    private const long LongestRest = 3 * 24 * 3600;

    private static readonly SKColor s_green = new(137, 179, 46), s_red = new(243, 43, 70, 191);

    private readonly Random m_Random = Runtime.NewRandom();
    private readonly BasketballClubData m_Club;
    private BasketballLeaguesDto m_LeaguesDto = new();
    private BasketballClubsDto m_ClubsDto = new();

    public BasketballChampionshipController(BasketballClubData club, ConfigLoader configLoader)
    {
        m_Club = club;
        LoadConfigs(configLoader);
        if (CommonData.LastMatchDate == 0) CommonData.LastMatchDate = TimeMaster.UnixNow;
        CheckTrophies();
        if (Data is { Match: null }) Data = null;
        if (Data is not { } running) return;
        running.Rewards.SoftCurrencyReward = BigInteger.Max(0, running.Rewards.SoftCurrencyReward);
    }

    /// <summary>[change] The rating changes without a cup.</summary>
    public event Action<int>? OnChangRating;
    public event Action<BasketballMatch>? OnCompleteMatch;
    /// <summary>[rewards, place, league]</summary>
    public event Action<BasketballLeagueRewards, int, string>? OnCompleteLeague;

    /// <summary>The running cup, if there is one.</summary>
    public ChampionshipData? Data { get => m_Club.ChampionshipData; private set => m_Club.ChampionshipData = value; }
    public CommonChampionshipsData CommonData => m_Club.CommonChampionshipsData;
    public IReadOnlyList<BasketballLeagueDto> Leagues => m_LeaguesDto.Leagues;
    public int MatchDuration => m_LeaguesDto.MatchDuration;

    private int Rating => m_Club.ClubInfo.GetRating();

    public BasketballLeagueDto? GetLeagueInfo(string name) => m_LeaguesDto.Leagues.Find(league => league.Name == name);

    private void LoadConfigs(ConfigLoader configLoader)
    {
        if (configLoader.LoadConfig<BasketballLeaguesDto>("BasketballLeaguesDto", out var leagues)) m_LeaguesDto = leagues;
        if (configLoader.LoadConfig<BasketballClubsDto>("BasketballClubsDto", out var clubs)) m_ClubsDto = clubs;

        // The last balance that came from the server is better than the shipped one.
        // Older files lack it, and a match divides by it.
        var hasSavedFactor = CommonData.ScalingFactor > 0;
        if (!hasSavedFactor) CommonData.ScalingFactor = CommonChampionshipsData.DefaultScalingFactor;
        if (!configLoader.LoadLiveOpsConfig<BasketballExtraPointsDto>("BasketballExtraPoints", out var balance, out var isLive, dto => dto.ScalingFactor > 0))
            return;
        if (!isLive && hasSavedFactor && CommonData is { PlayerExtraPoints: not null, EnemyExtraPoints: not null })
        {
            Log.Info(null, "[Basketball] Конфиг баланса загрузить из LiveOps не получилось. Был взят последний успешно загруженный.");
            return;
        }
        Log.Info(null, "[Basketball] Конфиг баланса загружен " + (isLive ? "из LiveOps" : "локальный"));
        (CommonData.ScalingFactor, CommonData.PlayerExtraPoints, CommonData.EnemyExtraPoints) =
            (balance.ScalingFactor, balance.PlayerExtraPoints, balance.EnemyExtraPoints);
    }

    private void CheckTrophies()
    {
        if (CommonData.TrophyData != null) return;
        CommonData.TrophyData = new LeaguesTrophyData();
        foreach (var league in m_LeaguesDto.Leagues) CommonData.TrophyData.LeaguesTrophies[league.Name] = new LeagueTrophyData();
    }

    // ---- a new cup

    public void StartLeague(BasketballLeagueDto league)
    {
        if (Data != null)
        {
            Log.Info(null, "The league has already been launched");
            return;
        }
        // Two taps can come in one frame, and a rating can fall behind an open window.
        if (Rating < league.MinRating) return;
        var matches = new List<BasketballMatch>();
        var place = CreateMatches(league, matches);
        var now = TimeMaster.UnixNow;
        Data = new ChampionshipData(league, matches, place, CreateReward(league, place)) { StartDate = now, EndDate = now + MatchDuration };
        if (CommonData.NotificationInfo is { } notification) notification.IsActive = false;
    }

    /// <summary>Answers the place. The first two cups go well.</summary>
    private int CreateMatches(BasketballLeagueDto league, List<BasketballMatch> matches)
    {
        string[] rivals = [.. m_ClubsDto.Clubs];
        m_Random.Shuffle(rivals);
        var (isFirst, isEasy) = (CommonData.LeaguesCount == 0, CommonData.LeaguesCount < 2);

        var groupWins = 0;
        for (var i = 0; i < 3; i++)
            if (Play(ChampionshipStage.GroupStage, isEasy ? i > 0 || m_Random.Next(2) == 0 : null)) groupWins++;
        if (groupWins < 2) return m_Random.Next(9, 17);
        if (!Play(ChampionshipStage.Quarterfinal, isEasy ? true : null)) return m_Random.Next(5, 9);
        if (Play(ChampionshipStage.Semifinal, isFirst ? true : null)) return Play(ChampionshipStage.Final) ? 1 : 2;
        return Play(ChampionshipStage.MatchFor3Place, isEasy ? true : null) ? 3 : 4;

        bool Play(ChampionshipStage stage, bool? isWon = null)
        {
            var lowest = Math.Max(LowestRivalRating, league.MinRating);
            var rival = new BasketballClubInfo { Name = rivals[matches.Count], PlayersRating = m_Random.Next(lowest, Math.Max(lowest + 1, league.MaxRating)) };
            var wins = isWon ?? CheckWin(rival, league.Name, stage);
            matches.Add(new BasketballMatch
            {
                LeagueId = CommonData.LeaguesCount,
                Enemy = rival,
                Stage = stage,
                League = league.Name,
                Status = wins ? BasketballMatchStatus.Win : BasketballMatchStatus.Lose,
            });
            return wins;
        }
    }

    private bool CheckWin(BasketballClubInfo rival, string league, ChampionshipStage stage) => m_Random.NextDouble() < GetWinChance(rival, league, stage);

    /// <summary>The chance to win, one half against an equal.</summary>
    public double GetWinChance(BasketballClubInfo rival, string league, ChampionshipStage stage)
    {
        var own = Rating + (CommonData.PlayerExtraPoints?.GetValueOrDefault(league)?.At(stage) ?? 0);
        var theirs = rival.GetRating() + (CommonData.EnemyExtraPoints?.Find(points => Rating >= points.MinRating && Rating <= points.MaxRating)?.Value ?? 0);
        return 1 / (1 + Math.Exp((theirs - own) / CommonData.ScalingFactor));
    }

    private BasketballLeagueRewards CreateReward(BasketballLeagueDto league, int place) =>
        new() { SoftCurrencyReward = league.GetPrize(place), RatingReward = CountRatingReward(league, place <= TopPlaces) };

    /// <summary>A good place counts only among equals. Who fails again and again loses, the sooner the weaker the others were.</summary>
    private int CountRatingReward(BasketballLeagueDto league, bool isTop)
    {
        var isAmongEquals = league.IsFor(Rating);
        if (isTop)
        {
            if (isAmongEquals) CommonData.LeagueLoseCount = 0;
            else CommonData.NotRelevantLeagueLoseCount = 0;
            return isAmongEquals ? 1 : 0;
        }
        CommonData.LeagueLoseCount++;
        switch (Rating - league.MaxRating)
        {
            case > 10:
            case > 5 when ++CommonData.NotRelevantLeagueLoseCount > 4:
                return -1;
        }
        if (CommonData.LeagueLoseCount < league.LoseStreak) return 0;
        CommonData.LeagueLoseCount = 0;
        return -1;
    }

    // ---- its matches

    /// <summary>Reveals the matches that ended while the game was closed, each of which began with the end of the one before.</summary>
    public void CheckOfflineMatches(long now)
    {
        while (Data is { } league && now >= league.EndDate) CompleteMatch(league, nextStart: league.EndDate);
    }

    /// <summary>Ends one match at most: after a while in the background the next begins now.</summary>
    public void SecondUpdate(long now)
    {
        if (Data is { } league && now >= league.EndDate) CompleteMatch(now);
        CheckLastMatch(now);
    }

    /// <summary>Ends the current match now, whether its time has come or not.</summary>
    public void CompleteMatch(long now)
    {
        if (Data is not { } league) return;
        CompleteMatch(league, now);
        CommonData.LastMatchDate = now;
    }

    private void CompleteMatch(ChampionshipData league, long nextStart)
    {
        var match = league.Match!;
        Log.Info(null, $"[Championship] Complete Match with {match.Status}");
        league.CurrentMatch++;
        (league.StartDate, league.EndDate) = (nextStart, nextStart + MatchDuration);
        if (league.Match == null) Data = null;
        OnCompleteMatch?.Invoke(match);
        if (league.Match == null) CompleteLeague(league);
    }

    private void CompleteLeague(ChampionshipData league)
    {
        var (rewards, place, name) = (league.Rewards, league.Place, league.League.Name);
        var money = Money.Format(rewards.SoftCurrencyReward);
        Log.Info(null,
            $"[Championship] Complete League\nPlace: [{place}]\n---------- Rewards ------------\nRating: [{rewards.RatingReward}]\nCurrency: [{money}]\n--------- End -------------");
        CommonData.LeaguesCount++;
        ChampionshipNotificationArgInfo Arg(object value) => new($"{value}");
        var leagueName = new ChampionshipNotificationArgInfo(name, needLocalize: true);
        CommonData.NotificationInfo =
            rewards.RatingReward > 0 ? new("basketball/received", s_green, leagueName, Arg(place), Arg(rewards.RatingReward), Arg(money))
            : rewards.RatingReward < 0 && m_Club.ClubInfo.ChampionshipRating > 0
                ? new("basketball/lost", s_red, leagueName, Arg(place), Arg(-rewards.RatingReward), Arg(money))
            : new("basketball/lost_received", place <= TopPlaces ? s_green : s_red, leagueName, Arg(place), Arg(money));
        OnCompleteLeague?.Invoke(rewards, place, name);
    }

    /// <summary>A giant that does not play falls back among the others.</summary>
    private void CheckLastMatch(long now)
    {
        if (Rating < RatingOfGiants || now - CommonData.LastMatchDate <= LongestRest) return;
        CommonData.NotificationInfo = new("basketball/popup", s_red);
        OnChangRating?.Invoke(-1);
    }
}
