using App.Core.Currency;
using Common.Data;
using Core.Scene;
using Driver;
using Xunit;

namespace Game.Tests;

public class ResetTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void After_a_reset_the_player_is_new_also_when_he_closes_the_window_meanwhile(bool closes)
    {
        using var game = new GameDriver();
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

        Assert.Equal(0, Money().Value);
        Money().Add(5);
        game.Restart();
        game.Play();
        Assert.Equal(5, Money().Value);
    }
}
