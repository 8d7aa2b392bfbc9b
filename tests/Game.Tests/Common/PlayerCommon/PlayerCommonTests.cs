/*
 * Plays on two days in a row and checks that the total of interstitials goes on from 2 to 3 while
 * the daily count starts again at 0.
 */
using Common.PlayerCommon;
using Driver;
using Xunit;

namespace Game.Tests;

public class PlayerCommonTests
{
    [Fact]
    public void Interstitials_are_counted_in_all_and_by_day_and_the_first_launch_once()
    {
        using var game = new GameDriver();
        // Asks the game anew each time, as the controller from before the restart is out of date.
        PlayerCommonController Player() => game.Get<PlayerCommonController>();
        game.Play();
        Assert.True(Player().IsFirstLaunch);
        Player().IncreaseInterstitialViewed();
        Player().IncreaseInterstitialViewed();
        Assert.Equal((2, 2), (Player().InterstitialViewed, Player().InterstitialViewedByDay));

        game.Restart(secondsAway: 24 * 3600);
        game.Play();
        Assert.False(Player().IsFirstLaunch);
        Assert.Equal(0, Player().InterstitialViewedByDay);
        Player().IncreaseInterstitialViewed();
        Assert.Equal((3, 1), (Player().InterstitialViewed, Player().InterstitialViewedByDay));
        // Counted after both runs, so the second start must not report it again.
        Assert.Single(game.Lines, line => line.Contains("first_launch"));
    }
}
