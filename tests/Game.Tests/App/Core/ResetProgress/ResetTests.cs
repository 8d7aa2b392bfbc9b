/*
 * Checks that erasing all progress leaves a clean start. Both tests hand the reset to a delayed
 * load of the core scene, so the old scene is still running around the moment when the data is
 * emptied. One looks at what is saved afterwards, the other at whatever works by the second.
 */
using App.Core.Currency;
using App.Core.SecondNotifier;
using Common.Data;
using Common.EventManager;
using Core.Scene;
using Driver;
using Engine;
using Xunit;

namespace Game.Tests;

public class ResetTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void After_a_reset_the_player_is_new_also_when_he_closes_the_window_meanwhile(bool closes)
    {
        using var game = new GameDriver();
        // A function and not a variable, because a restart or a new scene brings another
        // controller.
        SoftCurrencyController Money() => game.Get<SoftCurrencyController>();
        game.Play();
        Money().Add(50000);
        var isReset = false;
        game.Get<SceneController>().LoadSceneWithDelay(SceneNames.Core, () =>
        {
            game.Get<MainDataManager>().ResetAllData();
            isReset = true;
        });
        game.Until(() => isReset);
        // The old scene still earns.
        Money().Add(700);

        if (closes) game.Restart();
        else game.Pass(10);
        game.Play();

        // Neither the 50000 from before the reset nor the 700 earned after it may reach the new
        // player.
        Assert.Equal(0, Money().Value);
        Money().Add(5);
        game.Restart();
        game.Play();
        // Saving must work again after the reset, so the new player's 5 outlasts a restart.
        Assert.Equal(5, Money().Value);
    }

    [Fact]
    public void Nothing_is_done_by_the_second_with_records_that_were_just_emptied()
    {
        using var game = new GameDriver();
        game.Play();
        game.Bring("simplicity_offer");
        game.Pass(5);
        Assert.True(game.Shows("Simplicity"));
        // Kept from the old scene, to see below when that scene is gone.
        var old = game.Get<SecondNotifierController>();
        game.Get<SceneController>().LoadSceneWithDelay(SceneNames.Core, game.Get<MainDataManager>().ResetAllData);
        Assert.True(game.Until(() => !old.Alive()));
        game.Game.IsPlayable = false;
        game.Play();
        Assert.Empty(game.Errors);

        var seconds = 0;
        EventManagerWithContextClean.Listen<SecondPassedSignal>(this, () => seconds++);
        game.Pass(5);
        // One signal for each second: a notifier left over from the old scene would make it more
        // than five.
        Assert.Equal(5, seconds);
    }
}
