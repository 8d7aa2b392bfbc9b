using System.Collections;
using System.Numerics;
using App.Core.TopPush;
using App.Core.UI;
using Common.Analytics;

namespace App.Core.Businesses;

/// <summary>The club's matches, which bring money, trophies, and points of its rating.</summary>
public sealed partial class BasketballClub
{
    private const string HardestLeague = "basketball/tur4";
    private const int MaxHistoryCount = 100, LossesForComfort = 10;

    public BasketballChampionshipController Championship { get; private set; } = null!;

    private void OpenLeagueView(BasketballLeagueInfo info) =>
        OpenPage<BasketballChampionshipLeagueInfoView>("BasketballChampionshipLeagueInfoView", window => window.Choose(info.League));

    private void StartLeague(BasketballLeagueDto league)
    {
        Championship.StartLeague(league);
        Container.WindowsManager.Close("BasketballChampionshipLeagueInfoView");
        Changed();
    }

    private void SkipMatch()
    {
        if (Championship.Data is not { } league) return;
        var match = league.CurrentMatch;
        Container.Shortcut.Take(AdPlace, AnalyticsInfo.SkipMatch, new(Picture, GetDisplayName()),
            () => Championship.Data == league && league.CurrentMatch == match && Now < league.EndDate,
            () => Championship.CompleteMatch(Now));
    }

    private void OnCompleteMatch(BasketballMatch match)
    {
        match.PlayerRating = Rating;
        Data.History.Add(match);
        if (Data.History.Count > MaxHistoryCount) Data.History.RemoveAt(0);
        if (Championship.GetLeagueInfo(match.League) is { } league && league.Name != HardestLeague && league.IsFor(Rating)) CountLosses(match);
        Changed();
    }

    /// <summary>A club that loses again and again among equals gets a point for comfort.</summary>
    private void CountLosses(BasketballMatch match)
    {
        Data.MatchesLoseStreak = match.Status == BasketballMatchStatus.Lose ? Data.MatchesLoseStreak + 1 : 0;
        if (Data.MatchesLoseStreak < LossesForComfort) return;
        Data.MatchesLoseStreak = 0;
        Data.ClubInfo.ChampionshipRating++;
    }

    private void OnCompleteLeague(BasketballLeagueRewards rewards, int place, string league)
    {
        Container.SoftCurrencyController.Add(rewards.SoftCurrencyReward);
        AddTotalIncome(rewards.SoftCurrencyReward);
        var trophies = Championship.CommonData.TrophyData?.LeaguesTrophies.GetValueOrDefault(league);
        if (trophies != null)
            switch (place)
            {
                case 1: trophies.GoldTrophyCount++; break;
                case 2: trophies.SilverTrophyCount++; break;
                case 3: trophies.BronzeTrophyCount++; break;
            }
        ChangeRating(rewards.RatingReward);
        if (place == 1 && league == HardestLeague && trophies?.GoldTrophyCount == 1)
            GlobalCoroutineProvider.DoCoroutine(CelebrateTopCup(rewards.SoftCurrencyReward));
        else if (place <= 3 && ShownWindow is { } window) Celebration.LargeWithCoins(window.Node, rewards.SoftCurrencyReward);
    }

    /// <summary>The top cup for the first time: the player hears of it wherever he is, and after the start when it was won while he was away.</summary>
    private IEnumerator CelebrateTopCup(BigInteger prize)
    {
        var wasAway = !Container.WindowsManager.IsReady();
        // Not a frame later than the prize: its coins are to bring it.
        if (wasAway) yield return Wait.Until(Container.WindowsManager.IsReady);
        Container.EventManager.TriggerEvent<ShowTopPushPanelSignal, TopPushPanelConfig>(new TopPushPanelConfig(
            LocalizeStub.Localize(HardestLeague),
            $"{TranslationManager.Format("basketball_place", Texts, 1)} · {Money.Format(prize)}",
            Championship.GetLeagueInfo(HardestLeague)?.Cup));
        // The prize is in what he has missed.
        Celebration.Greatest(ShownWindow?.Node ?? Container.PopupCanvas.GetTransform(), wasAway ? 0 : prize);
    }

    private void ChangeRating(int change)
    {
        Data.ClubInfo.ChampionshipRating = Math.Max(0, Data.ClubInfo.ChampionshipRating + change);
        Changed();
    }
}
